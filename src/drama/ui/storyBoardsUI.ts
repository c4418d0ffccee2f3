/** The comic pages with the positions of their panels. */
import { everywhere, inTheMiddle, middle, View } from '../../engine/view';
import { StoryBoard } from '../boards/StoryBoard';

const page = { width: 1560, height: 720, ...inTheMiddle } as const;
const black = { type: 'Label', bgColor: '#000000', ...everywhere } as const;

interface Area {
  x: number;
  y: number;
  width?: number;
  height?: number;
}
/** A panel by its centre. It is transparent and has no picture yet. */
const panel = <const Name extends string>(name: Name, { x, y, width = 1560, height = 720 }: Area) =>
  ({ type: 'Image', name, x, y, width, height, ...middle, alpha: 0 }) as const;
/** A dark sheet over a panel, to dim the panel once the player has seen it. */
const shade = <const Name extends string>(name: Name, area: Area) => ({ ...panel(name, area), skin: 'commonUI/9_title.png', sizeGrid: '2,2,2,2' }) as const;

const full = { x: 780, y: 360 };
const row = { ...middle, width: 1280, scale: 0.8, visible: false } as const;

export class story_board_1UI extends View(
  'ui.story_board.story_board_1UI',
  {
    ...page,
    children: [
      { type: 'Image', name: 'img_fj_1', ...row, x: 1048, y: 160, height: 349 },
      { type: 'Image', name: 'img_fj_2', ...row, x: 512, y: 464, height: 347 },
      { type: 'Image', name: 'img_heimu', skin: 'res/image/story_board/heimu.png', x: 780, y: 160, width: 1560, height: 310, ...middle, visible: false },
    ],
  },
  StoryBoard,
) {}

export class story_board_2UI extends View(
  'ui.story_board.story_board_2UI',
  {
    ...page,
    children: [
      black,
      panel('img_bg', full),
      { type: 'Image', name: 'img_mask_2', width: 1560, height: 720, visible: false },
      { type: 'Image', name: 'img_mask_1', width: 1560, height: 720 },
    ],
  },
  StoryBoard,
) {}

export class story_board_3UI extends View(
  'ui.story_board.story_board_3UI',
  { ...page, children: [{ type: 'Image', name: 'img_bg', ...inTheMiddle, alpha: 0 }] },
  StoryBoard,
) {}

const strip = { y: 360, width: 420 };
export class story_board_4UI extends View(
  'ui.story_board.story_board_4UI',
  {
    ...page,
    children: [
      panel('img_story_board_1', { ...strip, x: 1205 }),
      panel('img_story_board_2', { ...strip, x: 355 }),
      panel('img_story_board_3', { ...strip, x: 780 }),
    ],
  },
  StoryBoard,
) {}

export class story_board_5UI extends View(
  'ui.story_board.story_board_5UI',
  {
    ...page,
    children: [panel('img_story_board_1', full), panel('img_story_board_2', full), panel('img_story_board_ex_1', full), panel('img_story_board_ex_2', full)],
  },
  StoryBoard,
) {}

const bands = [panel('img_story_board_1', { x: 780, y: 179, height: 388 }), panel('img_story_board_2', { x: 720, y: 554, height: 408 })] as const;
export class story_board_6UI extends View('ui.story_board.story_board_6UI', { ...page, children: bands }, StoryBoard) {}
export class story_board_10UI extends View('ui.story_board.story_board_10UI', { ...page, children: bands }, StoryBoard) {}

export class story_board_7UI extends View(
  'ui.story_board.story_board_7UI',
  {
    ...page,
    children: [
      { ...panel('img_story_board_1', { x: 780, y: -360 }), alpha: 1 },
      { ...panel('img_story_board_2', { x: 780, y: 1080 }), alpha: 1 },
    ],
  },
  StoryBoard,
) {}

const thirds = [
  { x: 287, y: 360, width: 577 },
  { x: 790, y: 360, width: 491 },
  { x: 1280, y: 360, width: 563 },
] as const;
export class story_board_8UI extends View(
  'ui.story_board.story_board_8UI',
  {
    ...page,
    children: [
      panel('img_story_board_1', thirds[0]),
      panel('img_story_board_2', thirds[1]),
      panel('img_story_board_3', thirds[2]),
      shade('img_mask_1', thirds[0]),
      shade('img_mask_2', thirds[1]),
      shade('img_mask_3', thirds[2]),
    ],
  },
  StoryBoard,
) {}

const talk = { type: 'Image', width: 1000, height: 1000 } as const;
const cut = { type: 'Image', skin: 'res/image/story_board/call_mask.png', width: 832, height: 720, scale: 1.4, isMask: true } as const;
export class story_board_9UI extends View(
  'ui.story_board.story_board_9UI',
  {
    ...page,
    children: [
      black,
      { ...talk, name: 'img_story_board_1', x: -198, y: -280, children: [{ ...cut, name: 'img_mask_1', x: -161, y: 0 }] },
      { ...talk, name: 'img_story_board_2', x: 740, y: 0, children: [{ ...cut, name: 'img_mask_2', x: 1164, y: 1000, rotation: 180 }] },
    ],
  },
  StoryBoard,
) {}

export class look_for_catUI extends View(
  'ui.story_board.look_for_catUI',
  {
    ...page,
    children: [
      { type: 'Image', name: 'img_1', width: 1222, height: 677, alpha: 0 },
      { type: 'Image', name: 'img_2', width: 774, height: 720, anchorX: 1, x: 1560, alpha: 0 },
      { type: 'Image', name: 'img_3', width: 1183, height: 508, anchorY: 1, y: 720, alpha: 0 },
    ],
  },
  StoryBoard,
) {}
