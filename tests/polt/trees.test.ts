import { expect, test } from 'vitest';
import { allAnswers } from '../../server/rules/choices';
import { CommonParams } from '../../src/core/CommonParams';
import { FormID } from '../../src/core/ids/FormID';
import { StringUtil } from '../../src/core/tables/StringUtil';
import { Chapter } from '../../src/drama/Chapter';
import { Image } from '../../src/engine/Image';
import { Label } from '../../src/engine/Label';
import { PoltTreeMapMain } from '../../src/polt/tree/PoltTreeMapMain';
import { play, type Game } from '../play';

const sections = () => PoltTreeMapMain.Instance.tree_panel.childAt(0)!.children;
const nodes = () => sections().flatMap(section => section.children.flatMap(node => (node.name.startsWith('box_') ? node.children : node)));
const plates = () => nodes().filter((node): node is Image => node instanceof Image && node.skin.endsWith('_bg.png'));
const texts = () => nodes().filter((node): node is Label => node instanceof Label);
/** The picture of the plate below a text. */
const plateOf = (text: string): string | undefined => {
  const { x, y } = texts().find(label => label.text === text)!;
  return plates().find(plate => plate.x < x && x < plate.x + plate.width && Math.abs(plate.y + 23 - y) < 5)?.skin;
};

async function look(chapter: number): Promise<Game> {
  const game = await play({ account: 'late' });
  Object.assign(CommonParams, { chapterRead: Math.ceil(chapter / 2), smallChapterRead: chapter });
  game.open(FormID.POLT_TREE_MAP_MAIN);
  await game.run(500);
  return game;
}

test.each([1, 2, 3, 4, 5, 6, 7, 8, 9, 10])('every choice of chapter %i has its place, and nothing lies on anything else', async chapter => {
  await look(chapter);
  const answers = allAnswers().filter(id => id.startsWith(`${chapter}00`) && (chapter > 1 || !id.startsWith('1000')));
  const drawn = nodes().flatMap(({ name }) => /^img_title_bg_(\d+)$/.exec(name)?.[1] ?? []);
  expect(drawn.toSorted()).toEqual(answers.toSorted());
  expect(texts().filter(({ text }) => text.startsWith('lbl_'))).toEqual([]);

  const boxes = [...plates(), ...nodes().filter(({ name }) => name.startsWith('img_start_'))].map(
    ({ x, y, width, height, pivotX, pivotY, parent, name }) => {
      const [left, top] = [parent!.x + x - pivotX, parent!.y + y - pivotY];
      return { name, left, top, right: left + width, bottom: top + height };
    },
  );
  const collisions = boxes.flatMap((one, i) =>
    boxes
      .slice(i + 1)
      .filter(other => one.left < other.right && other.left < one.right && one.top < other.bottom && other.top < one.bottom),
  );
  expect(collisions).toEqual([]);
  expect(boxes.filter(({ top, bottom }) => top < 60 || (top < 720 && bottom > 720))).toEqual([]);
});

test('chosen answers are highlighted, and a dead end has its own plate', async () => {
  await look(1);
  expect(['lbl_10011', 'lbl_10012_ex', 'lbl_10012'].map(key => plateOf(StringUtil.UtilText(key)))).toEqual([
    'poltTreeMap/light_title_bg.png',
    'poltTreeMap/dark_title_bg.png',
    'poltTreeMap/achievenment_bg.png',
  ]);
});

test('a chapter has two trees, each with a button to the other once it is unlocked', async () => {
  const game = await look(1);
  const { btn_other, lbl_title } = PoltTreeMapMain.Instance;
  const titles = [1, 2].map(chapter => StringUtil.UtilText(`tree_map_title_${chapter}`));
  for (const title of titles.toReversed()) {
    await game.press(btn_other, 300);
    expect({ title: lbl_title.text, isLit: plates().some(({ skin }) => skin.includes('light')) }).toEqual({ title, isLit: true });
  }
  game.player.plotId = '100100';
  PoltTreeMapMain.Instance.init();
  expect(btn_other.visible).toBe(false);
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
