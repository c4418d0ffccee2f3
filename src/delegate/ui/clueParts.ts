/** Scene tree parts of the screens on which a case is read. */
import { inTheMiddle, middle, scene } from '../../engine/view';

/** The background: the table of the agency, sharp, or blurred for screens on which a case note lies over it. */
export const table = scene({ type: 'Image', name: 'img_bg', skin: 'bg/clue_bg.jpg', width: 1560, height: 720, ...inTheMiddle });
export const background = scene({ ...table, skin: 'bg/clue_bg_new.jpg' });

/** The box with the content of a case note, and its paper, which is larger than the box. */
export const sheet = { type: 'Box', name: 'main', width: 720, height: 460, ...inTheMiddle } as const;
export const paper = scene({ type: 'Image', skin: 'bg/case_note.png', x: -30, y: -40 });

export const closeButton = scene({
  type: 'Button',
  runtime: 'runTime/ButtonRunTime',
  name: 'btn_back',
  skin: 'commonUI/btn_calcle_1.png',
  ...middle,
  x: 700,
  y: 16,
});

/** Space around a text for its blur. */
const BLUR = 20;

/** A panel that scrolls a text. */
export const reading = (x: number, y: number, width: number, height: number, fontSize = 24) =>
  ({
    type: 'Panel',
    name: 'panel_info',
    x: x - BLUR,
    y: y - BLUR,
    width: width + 2 * BLUR,
    height: height + 2 * BLUR,
    scroll: 'y',
    children: [{ type: 'Label', name: 'lbl_clue_info', x: BLUR, y: BLUR, width, fontSize, color: '#4b4870', leading: 11, wordWrap: true }],
  }) as const;

export const fullClueNote = [
  { type: 'Label', text: '*', fontSize: 20, color: '#d8386a', x: 88, y: 400 },
  { type: 'Label', text: '评分满2星，可获得完整线索', fontSize: 20, color: '#8481ad', x: 102, y: 398 },
] as const;
