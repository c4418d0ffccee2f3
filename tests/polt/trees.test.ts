import { expect, test } from 'vitest';
import { allAnswers } from '../../server/rules/choices';
import { PlotQuery } from '../../src/common/plot/PlotQuery';
import { UserPlotData } from '../../src/common/plot/UserPlotData';
import { CommonParams } from '../../src/core/CommonParams';
import { FormID } from '../../src/core/ids/FormID';
import { StringUtil } from '../../src/core/tables/StringUtil';
import { Chapter } from '../../src/drama/Chapter';
import { Image } from '../../src/engine/Image';
import { Label } from '../../src/engine/Label';
import type { Node, Point } from '../../src/engine/Node';
import { lightAnswer } from '../../src/polt/tree/lightTree';
import { PoltTreeMapMain } from '../../src/polt/tree/PoltTreeMapMain';
import { treeViews, type TreeView } from '../../src/polt/tree/ui/treeViews';
import { delayAnswer } from '../helpers/delayAnswer';
import { play, type Game } from '../play';

/** All pieces and texts of a tree. */
const nodesOf = ({ panel_1 }: TreeView): Node[] =>
  panel_1.children.flatMap(section => section.children.flatMap(node => (node.name.startsWith('box_') ? node.children : node)));
const nodes = () => nodesOf(PoltTreeMapMain.Instance.m_treeMapView!);
const plates = () => nodes().filter((node): node is Image => node instanceof Image && node.skin.endsWith('_bg.png'));
const texts = () => nodes().filter((node): node is Label => node instanceof Label);
/** The picture of the plate below a text. */
const plateOf = (text: string): string | undefined => {
  const { x, y } = texts().find(label => label.text === text)!;
  return plates().find(plate => plate.x < x && x < plate.x + plate.width && plate.y < y && y < plate.y + plate.height)?.skin;
};

async function look(chapter: number): Promise<Game> {
  const game = await play({ account: 'late' });
  Object.assign(CommonParams, { chapterRead: Math.ceil(chapter / 2), smallChapterRead: chapter });
  game.open(FormID.POLT_TREE_MAP_MAIN);
  await game.run(500);
  return game;
}

/** Most answers have one plate with a text, and two lines. These have more or fewer. */
const secondPlates = new Set(
  `10012 10010021 10010031 10010032 20010010011 20010010012 20010010022 40010010011 40010010012 40010010010011 50012 50010010010011
  50010010010012 60010012 60010010011 60010010012 60010010010010010022 70022 70010011 80010010010012 80010010010010012 90012 90010010010022
  90010010010010010011 90010010010010010012 100010010010011 100010010010012`.split(/\s+/),
);
const singleLines = new Set(
  `10010010010010010010011 10010010010010010010012 50010010010010010010011 50010010010010010010012 60010010010010010010011
  60010010010010010010012 70010012 80010010010011 80010010010010011 100010010010010010010021 100010010010010010010022
  100010010010010010010023 100010010010010010010024`.split(/\s+/),
);
const thirdLines = new Set(
  '10010021 10010031 40010010012 40010010010011 4001001001001112 50010010010011 60010010011 90010010010010010011'.split(' '),
);
/** For each chapter: how many texts follow the title of each of the seven sections, and the names of lines and points beyond the rule. */
const trees: readonly (readonly [titles: string, others?: string])[] = [
  ['1201111', 'img_point_10010021 img_point_10010031'],
  ['1110030'],
  ['1110010'],
  ['1101110', 'img_point_40010010010011 img_point_4001001001001111 img_point_4001001001001112'],
  ['1121101', 'img_point_50010010010011 img_line_50010010010011'],
  ['4010121'],
  ['2010110'],
  ['0111100'],
  ['1102010', 'img_9001001 img_9001001_ex img_9001002 img_9001002_ex'],
  [
    '0001012',
    `img_10001001001001001001 img_10001001001001001001_ex img_10001001001001001002 img_10001001001001001002_ex img_10001001001001001001001
    img_10001001001001001001001_ex img_10001001001001001001002 img_10001001001001001001002_ex img_10001001001001001001003
    img_10001001001001001001004`,
  ],
];

const answersIn = (chapter: number): string[] => allAnswers().filter(id => new RegExp(`^${chapter}00(?!0)`).test(id));

test.each(trees.map((tree, index) => [index + 1, ...tree] as const))(
  'the tree of chapter %i has all pieces',
  (chapter, titles, others = '') => {
    const answers = answersIn(chapter).flatMap(id => [
      ...['lbl', 'img_title_bg'].flatMap(kind => [`${kind}_${id}`, ...(secondPlates.has(id) ? [`${kind}_${id}_ex`] : [])]),
      ...['', ...(singleLines.has(id) ? [] : ['_ex']), ...(thirdLines.has(id) ? ['_ex_1'] : [])].map(ending => `img_${id}${ending}`),
    ]);
    const starts = Array.from(titles, (count, index) => {
      const section = `start_${chapter}00${'100'.repeat(index)}`;
      const endings = ['_ex', '_ex_1', '_ex_2', '_ex_3'].slice(0, Number(count));
      return [`detail_polt_index_${index}`, `img_${section}`, `lbl_${section}`, ...endings.map(ending => `lbl_${section}${ending}`)];
    });
    const pieces = nodesOf(new treeViews[chapter - 1]!());
    const names = pieces.flatMap(({ name }) => name || []);
    expect(names.toSorted(), 'src/polt/tree/trees.ts').toEqual(
      [...answers, ...starts.flat(), ...others.split(/\s+/).filter(Boolean)].toSorted(),
    );
    // The main line consists of lines without names. All are light, except for one in each of the chapters 5, 6 and 8.
    const darkLines = pieces.filter(piece => !piece.name && piece instanceof Image && piece.skin === 'poltTreeMap/drak_line.png');
    expect(darkLines).toHaveLength([5, 6, 8].includes(chapter) ? 1 : 0);
  },
);

test.each(trees.map((_, index) => index + 1))('chapter %i has all texts, and nothing lies on anything else', async chapter => {
  await look(chapter);
  expect(texts().filter(({ text }) => text.startsWith('lbl_'))).toEqual([]);

  const boxes = [...plates(), ...nodes().filter(({ name }) => name.startsWith('img_start_'))].map(node => {
    const { x: left, y: top } = node.localToGlobal({ x: 0, y: 0 }, PoltTreeMapMain.Instance.m_treeMapView);
    return { name: node.name, left, top, right: left + node.width, bottom: top + node.height };
  });
  const collisions = boxes.flatMap((one, i) =>
    boxes
      .slice(i + 1)
      .filter(other => one.left < other.right && other.left < one.right && one.top < other.bottom && other.top < one.bottom),
  );
  expect(collisions).toEqual([]);
  const outside = boxes.filter(({ top, bottom }) => top < 60 || bottom > 720).map(({ name }) => name);
  // The question in the fifth section of chapter 4 is there, but below the screen.
  expect(outside).toEqual(chapter === 4 ? ['', 'img_title_bg_40010010010010011', 'img_title_bg_40010010010010012'] : []);
});

test('chosen answers are highlighted, and a dead end has its own plate', async () => {
  await look(1);
  expect(['lbl_10011', 'lbl_10012_ex', 'lbl_10012'].map(key => plateOf(StringUtil.UtilText(key)))).toEqual([
    'poltTreeMap/light_title_bg.png',
    'poltTreeMap/dark_title_bg.png',
    'poltTreeMap/achievenment_bg.png',
  ]);
});

test('the tree is lit, although the game learns only while it opens that the last answer has reached the server', async () => {
  const game = await play({ account: 'late' });
  Object.assign(CommonParams, { chapterRead: 1, smallChapterRead: 1 });
  PlotQuery.queryTreePlot(1);
  await game.run(50);
  const answerArrived = delayAnswer(game, 'plot/addGoodFeel');
  UserPlotData.addGoodFeel('10012');
  const treeArrived = delayAnswer(game, 'plot/queryTreePlot');
  game.open(FormID.POLT_TREE_MAP_MAIN);
  await game.run(100);
  answerArrived();
  await game.run(100);
  treeArrived();
  await game.run(100);
  const skins = ['img_10011', 'img_10012', 'img_10010011'].map(name => nodes().find(node => node.name === name)) as Image[];
  expect(skins.map(({ skin }) => skin)).toEqual(['dark', 'light', 'light'].map(state => `poltTreeMap/${state}_zhijiao.png`));
});

test('an answer that reaches the server only after the tree was loaded lights the tree as well', async () => {
  const game = await look(1);
  const skinOf = (name: string) => (nodes().find(node => node.name === name) as Image).skin;
  const { network } = game.server;
  game.server.network = (next, request) =>
    request.path === 'plot/addGoodFeel' ? Promise.reject(new Error('cut')) : network(next, request);
  UserPlotData.addGoodFeel('10012');
  await game.run(100);
  game.open(FormID.PLOTMAINCHAPTER, 1); // called at the end of a section
  await game.run(1000);
  expect(skinOf('img_10012')).toBe('poltTreeMap/dark_zhijiao.png');
  game.server.network = network;
  await game.run(4000);
  expect(['img_10011', 'img_10012'].map(skinOf)).toEqual(['dark', 'light'].map(state => `poltTreeMap/${state}_zhijiao.png`));
});

test.each([
  ['a bend, and a line that stays a line', 1, '10012', { img_10012: 'light_zhijiao', img_10012_ex: 'liang_line' }],
  ['exchanged names of two lines', 8, '80010010010012', { img_80010010010012: 'liang_line', img_80010010010012_ex: 'light_zhijiao' }],
  ['the first pair of four answers', 9, '90010012', { img_9001001: 'liang_line', img_9001001_ex: 'liang_line', img_9001002: 'drak_line' }],
  ['the second pair of a second question', 10, '100010010010010010010023', { img_10001001001001001001004: 'liang_line' }],
  ['a point', 4, '40010010010011', { img_point_40010010010011: 'light_point', img_point_4001001001001111: 'dark_point' }],
  ['a bad end', 1, '10012', { img_title_bg_10012: 'achievenment_bg', img_title_bg_10012_ex: 'light_title_bg' }],
])('a chosen answer lights %s', async (_, chapter, id, skins) => {
  await play();
  const tree = new treeViews[chapter - 1]!();
  const skinsNow = () => Object.fromEntries(Object.keys(skins).map(name => [name, (tree.child(name, true) as Image).skin]));
  const dark = skinsNow();
  lightAnswer(tree, id, true);
  expect(skinsNow()).toEqual(Object.fromEntries(Object.entries(skins).map(([name, skin]) => [name, `poltTreeMap/${skin}.png`])));
  expect(Object.values(dark).filter(skin => /li(gh|an)/.test(skin))).toEqual([]);
});

test('the way of the first answers is light until the server reports another choice', async () => {
  await play();
  const tree = new treeViews[0]!();
  const { img_10011: line } = tree as unknown as Record<string, Image>;
  const before = line!.skin;
  lightAnswer(tree, '10011', false);
  expect([before, line!.skin]).toEqual(['poltTreeMap/light_zhijiao.png', 'poltTreeMap/dark_zhijiao.png']);
});

test('the markers for a tutorial lie on the first start button and on the first lower answer', async () => {
  await look(1);
  const { img_help_mask, img_help_next, m_treeMapView: tree } = PoltTreeMapMain.Instance;
  const distance = (frame: Node, { x, y }: Point) => Math.hypot(frame.x + frame.width / 2 - x, frame.y + frame.height / 2 - y);
  const plate = tree!.child('img_title_bg_10012_ex', true)!;
  expect(distance(img_help_mask, tree!.child('img_start_100', true)!.middleOnStage)).toBeLessThan(10);
  expect(distance(img_help_next, plate.localToGlobal({ x: 0, y: 23 }))).toBeLessThan(40);
});

test('a chapter has two trees, each with a button to the other once it is unlocked', async () => {
  const game = await look(1);
  const { btn_other, lbl_title } = PoltTreeMapMain.Instance;
  const titles = [1, 2].map(chapter => StringUtil.UtilText(`tree_map_title_${chapter}`));
  for (const title of titles.toReversed()) {
    await game.press(btn_other, 400);
    expect({ title: lbl_title.text, isLit: plates().some(({ skin }) => skin.includes('light')) }).toEqual({ title, isLit: true });
  }
  game.player.plotId = '100100';
  PoltTreeMapMain.Instance.init();
  expect(btn_other.visible).toBe(false);
});

test('a double tap leads to the other tree and not back again', async () => {
  const game = await look(1);
  const { btn_other, lbl_title } = PoltTreeMapMain.Instance;
  for (let taps = 0; taps < 2; taps++) await game.press(btn_other, 200);
  expect(lbl_title.text).toBe(StringUtil.UtilText('tree_map_title_2'));
});

test('the other tree does not stay without the choices when they could not be loaded', async () => {
  const game = await look(1);
  game.server.network = () => {
    throw new Error('cut');
  };
  await game.press(PoltTreeMapMain.Instance.btn_other);
  game.tapAt(100, 650); // beside the question
  await game.run(600);
  expect(PoltTreeMapMain.Instance.displayed).toBe(false);
});

test('a section can be read again from its start, and leads back to the tree', async () => {
  const game = await look(1);
  await game.press(
    nodes().find(({ name }) => name === 'img_start_100')!,
    4000,
  );
  expect({ chapter: Chapter.Instance.displayed, sectionDiscRead: CommonParams.sectionDiscRead }).toEqual({
    chapter: true,
    sectionDiscRead: '100',
  });
});
