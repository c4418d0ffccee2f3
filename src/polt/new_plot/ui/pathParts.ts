import { everywhere, middle, type NodeDef, scene } from '../../../engine/view';

/** Scene tree parts of the two chapter paths. Stops and lines have tags, by which `ChapterPath` finds them. */

type Place = readonly [x: number, y: number];
/** The rectangle that a line fills. */
type Rectangle = readonly [x: number, y: number, width: number, height: number];

const SY = { font: 'sy', color: '#eff0ff', stroke: 2, strokeColor: '#14132c' } as const;
const skin = (name: string): string => `plotUI/new_plot/${name}.png`;

/** The arrow in a ring and the mark "new", which show at the current stop. */
const marks = ([x, y]: Place, newMark: NodeDef): NodeDef[] => [
  newMark,
  {
    type: 'Image',
    tag: 'img_arrow',
    skin: skin('yuanquan_di'),
    x,
    y,
    scale: 0.8,
    visible: false,
    children: [{ type: 'Image', skin: skin('yuanqian_arrow'), x: 5, y: -32 }],
  },
];

const newMark = (x: number, y: number, picture = 'new_plot', size?: { width: number; height: number }): NodeDef => ({
  type: 'Image',
  tag: 'img_new',
  skin: skin(picture),
  x,
  y,
  visible: false,
  ...size,
});

const star = (number: number, x: number, y: number): NodeDef => ({
  type: 'Image',
  tag: `img_star_${number}`,
  skin: skin('star'),
  pivotX: 10,
  pivotY: 10,
  x,
  y,
  visible: false,
});

const lights = (x: number, y: number, scaleX = 2, scaleY = 2): NodeDef => ({ type: 'FrameAnimation', tag: 'anim', x, y, scaleX, scaleY, visible: false });

export const prologueParts: readonly NodeDef[] = [
  lights(-54, -3, 2.68, 1.15),
  { type: 'Image', tag: 'img_bg', x: -2, y: 23, width: 298, height: 62 },
  { type: 'Image', skin: skin('xuzhang_kuang'), x: -11, y: 14 },
  { type: 'Label', tag: 'lbl_chapter', visible: false },
  ...marks([246, 70], newMark(-16, 6)),
];

/** A section of the story, with its picture in a frame. */
export const sectionStop = (number: number, x: number, y: number): NodeDef => ({
  type: 'Box',
  tag: `box_plot_${number}`,
  visible: false,
  x,
  y,
  width: 231,
  height: 126,
  children: [
    lights(-28, -31),
    { type: 'Image', tag: 'img_bg', x: 13, y: 18, width: 216, height: 100 },
    { type: 'Image', skin: skin('plot_kuang'), x: 4, y: 9 },
    { type: 'Label', tag: 'lbl_chapter', ...SY, fontSize: 22, x: 43, y: 92, width: 137, align: 'right' },
    star(2, 213, 107),
    { type: 'Image', tag: 'img_lock', skin: skin('img_lock'), x: 184, y: 88, visible: false },
    ...marks([193, 103], newMark(-6, 2)),
  ],
});

export const fightStop = (number: number, x: number, y: number): NodeDef => ({
  type: 'Box',
  tag: `box_plot_${number}`,
  visible: false,
  x,
  y,
  width: 154,
  height: 112,
  children: [
    lights(-53, -48),
    { type: 'Image', tag: 'item_bg', skin: skin('fight_bg') },
    { type: 'Image', tag: 'img_icon', skin: skin('fight_icon'), x: 41, y: 7 },
    { type: 'Image', tag: 'img_lock', skin: skin('fight_lock'), x: 46, y: 16, visible: false },
    { type: 'Image', skin: skin('fight_title'), x: 30, y: 67.5 },
    { type: 'Label', tag: 'lbl_chapter', ...SY, fontSize: 25, x: -1, y: -29, width: 80 },
    star(2, 95, -2),
    star(1, 116, -2),
    star(0, 137, -2),
    ...marks([60, 48], newMark(-1, -5, 'new_plot', { width: 47, height: 34 })),
  ],
});

/** The last fight of a chapter, with a larger picture than other fights. */
export const bossStop = (number: number, x: number, y: number): NodeDef => ({
  type: 'Box',
  tag: `box_plot_${number}`,
  visible: false,
  x,
  y,
  width: 156,
  height: 141,
  children: [
    lights(-89, -90),
    { type: 'Image', tag: 'item_bg', skin: skin('boss_item_mohu'), width: 156, height: 141 },
    { type: 'Label', tag: 'lbl_chapter', ...SY, fontSize: 25, x: 18, y: -34, width: 120, align: 'center' },
    star(2, 58, 140),
    star(1, 81, 140),
    star(0, 103, 140),
    ...marks([64.5, 61.5], newMark(0, 0, 'boss_new', { width: 156, height: 141 })),
  ],
});

/** A line between two stops: level, bent, or bent and turned round. */
export type Way = 'level' | 'bent' | 'back';

export const way = (number: number, kind: Way, [x, y, width, height]: Rectangle): NodeDef => ({
  type: 'Image',
  tag: `img_line_${number}`,
  ...(kind === 'level' ? { skin: skin('xian_1'), sizeGrid: '8,0,8,0' } : { skin: skin('xian_3'), sizeGrid: '5,18,18,5' }),
  ...(kind === 'back' ? { rotation: 180, x: x + width, y: y + height } : { x, y }),
  width,
  height,
  visible: false,
});

/** The light that runs along the line to the current stop. */
export const runningLight = (number: number, x: number, y: number, [scaleX, scaleY]: Place = [2, 2]): NodeDef => ({
  type: 'FrameAnimation',
  tag: `anim_${number}`,
  x,
  y,
  scaleX,
  scaleY,
  visible: false,
});

/** The arrow below the last stop that opens the next chapter. */
export const nextChapter = (y: number) =>
  scene({
    type: 'Image',
    name: 'img_next_chapter',
    skin: 'commonUI/arrow_polt.png',
    ...middle,
    centerX: 0,
    y,
    rotation: 90,
    hitArea: [-20, -28, 100, 100],
    visible: false,
  });

const chapterRow = scene({
  type: 'Box',
  width: 214,
  height: 79,
  children: [
    { type: 'Image', name: 'img_light_bg', skin: 'plotUI/new_plot/section_item_bg.png' },
    { type: 'Image', name: 'icon_star', skin: 'plotUI/new_plot/polt_icon.png', x: 10, y: 12 },
    { type: 'Label', name: 'sectionName', font: 'sy', fontSize: 24, x: 50, y: 11, width: 94, height: 39, valign: 'middle', overflow: 'shrink' },
    { type: 'Image', name: 'red_img', skin: 'commonUI/red_tip.png', x: -2, y: -12 },
  ],
});

/** The bookmark at the right edge opens the list of chapters. A tap on the area beside the list closes it. */
export const bookmark = scene({ type: 'Image', name: 'img_polt_choose', skin: 'plotUI/new_plot/plot_catalog.png', right: 0, y: 120 });
export const besideChapters = scene({ type: 'Label', name: 'lbl_chapter_click_mask', ...everywhere, mouseEnabled: true, visible: false });
export const chapters = scene({
  type: 'List',
  name: 'list_chapter',
  right: 0,
  y: 110,
  width: 143,
  height: 611,
  repeatX: 1,
  mouseThrough: true,
  visible: false,
  cell: chapterRow,
});

/** For each kind of line: the size for which the pictures of its light are drawn, and the distance from the light's corner to the line's. */
const drawnFor: Readonly<Record<Way, { size: Place; inset: Place }>> = {
  level: { size: [403, 80], inset: [5, 38] },
  bent: { size: [227, 139], inset: [37, 26] },
  back: { size: [234, 138], inset: [66, 46] },
};

/** The light of a line, as large as the line. */
export function lightAlong(number: number, kind: Way, [x, y, width, height]: Rectangle): NodeDef {
  const { size, inset } = drawnFor[kind];
  const [wide, high] = [width / size[0], height / size[1]];
  return runningLight(number, x - inset[0] * wide, y - inset[1] * high, [2 * wide, 2 * high]);
}
