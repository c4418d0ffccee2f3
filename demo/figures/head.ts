/**
 * Heads, seen a little from the side. Everything looks to the left; whoever looks right is mirrored afterwards.
 *
 * Measures are head units: 0,0 is the middle of the crown, the chin is at 200, the skull 150 wide. Features are drawn as
 * if seen from the front and then laid round a cylinder that is turned, which is what makes the nose stand out.
 */
import { blurred, clipped, type Pen } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { blob, inkLine, moved, polygon, smooth, type Point, type Warp } from '../draw/curves';
import { gradient } from '../draw/light';
import type { SkinTones } from './tones';

export interface FaceLook {
  woman?: boolean;
  skin: SkinTones;
  /** Dark rim, middle, and the glow at the bottom. */
  iris: readonly [rim: string, middle: string, glow: string];
  brow: string;
  /** 1 is usual; below is narrower, above wider. */
  eyeHeight?: number;
  /** Outer corners up: positive looks sharp, negative gentle. */
  eyeTilt?: number;
  browWeight?: number;
  /** How far the inner ends of the brows are up: gentle; down is stern. */
  browLift?: number;
  /** 1 is usual; above is broader. */
  jaw?: number;
  /** How much longer the lower face is, in units. */
  length?: number;
  mole?: Point;
}

const turn = (15 * Math.PI) / 180;
const skullRadius = 75;

/** From the front view to the turned head. */
export const turned: Warp = (x, y) => [4 + x * Math.cos(turn) - Math.sqrt(Math.max(0, skullRadius ** 2 - x * x)) * Math.sin(turn), y];

/** The far cheek, the chin, and the near jaw up to the ear. */
function cheeksAndChin({ woman, jaw = 1, length = 0 }: FaceLook): Point[] {
  const line = woman
    ? '-66,70 -68,96 -64,114 -65,130 -59,150 -46,171 -30,188 -19,194 -10,194 12,184 36,166 54,145 62,122 66,90 66,70'
    : '-66,70 -68,98 -64,115 -65,130 -60,152 -49,174 -34,192 -22,199 -8,199.5 10,193 34,176 52,154 62,128 67,94 67,70';
  return moved(line, (x, y) => {
    const down = Math.max(0, (y - 110) / 90);
    return [x * (1 + (jaw - 1) * Math.sin(Math.min(1, down) * Math.PI * 0.7)), y + length * down];
  });
}

/** `shade` is drawn onto the skin: the shadow of the hair. */
export function drawHead(pen: Pen, look: FaceLook, shade: () => void): void {
  const { skin } = look;
  drawEar(pen, skin);
  const cheeks = cheeksAndChin(look);
  const head = polygon([...smooth(cheeks), ...smooth('67,70 60,34 36,8 2,0 -34,8 -60,36 -66,70')]);
  pen.fillStyle = gradient(pen, [-40, 40], [30, 200], [skin.light, [0.45, skin.base], [1, mix(skin.base, skin.dark, 0.3)]]);
  pen.fill(head);
  clipped(pen, head, () => {
    // The near cheek turns away from the moon.
    blurred(pen, 7, () => {
      pen.fillStyle = faded(skin.dark, 0.75);
      pen.fill(blob(['80,60 54,96 52,140 22,182 -14,206', '-14,206 80,210 80,60']));
    });
    blurred(pen, 3, () => inkLine(pen, '-70,84 -66,116 -68,140', 7, faded(skin.dark, 0.5)));
    shade();
  });
  inkLine(pen, cheeks, 2.4, skin.line, { start: 0.6, end: 0.5 });
}

function drawEar(pen: Pen, skin: SkinTones): void {
  const ear = blob(['60,100 72,92 82,98 82,114 75,130 66,141 58,136', '58,136 60,100']);
  pen.fillStyle = gradient(pen, [60, 100], [84, 120], [skin.dark, skin.base]);
  pen.fill(ear);
  pen.strokeStyle = skin.line;
  pen.lineWidth = 1.8;
  pen.stroke(ear);
  inkLine(pen, '76,101 70,102 68,112 71,122 66,130', 2.2, skin.deep);
}

/** Thin gold frames. */
export function drawGlasses(pen: Pen): void {
  const lenses = [-1, 1].map(side =>
    blob(['11,108 16,101 34,100 52,102 56,110 53,124 42,132 26,132 14,125 11,108'], (x, y) => turned(x * side, y)),
  );
  for (const lens of lenses) {
    clipped(pen, lens, () => {
      pen.fillStyle = faded('#ffffff', 0.16);
      for (const x of [-44, 20]) pen.fill(polygon(`${x},134 ${x + 16},98 ${x + 26},98 ${x + 10},134`, turned));
    });
  }
  const frame = (width: number, color: string): void => {
    pen.strokeStyle = color;
    pen.lineWidth = width;
    for (const lens of lenses) pen.stroke(lens);
    inkLine(pen, '-11,108 0,104 11,108', width, color, { start: 1, end: 1, warp: turned });
    inkLine(pen, [turned(56, 108), [70, 108]], width, color, { start: 1, end: 1 });
  };
  frame(3.4, '#6e4b2c');
  frame(1.8, '#f2d79c');
}

/** A half mask for a masked ball. */
export function drawMask(pen: Pen): void {
  const half = '0,104 26,88 58,84 70,92 62,122 44,138 20,138 0,126';
  const mask = polygon([...smooth(half), ...smooth(moved(half, (x, y) => [-x, y])).toReversed()], turned);
  for (const side of [-1, 1])
    mask.addPath(blob(['15,122 22,110 36,106 52,114', '52,114 44,126 28,130 15,122'], (x, y) => turned(x * side, y)));
  pen.fillStyle = gradient(pen, [-60, 84], [60, 140], ['#5c588f', '#32314a', '#1d1c33']);
  pen.fill(mask, 'evenodd');
  pen.strokeStyle = '#e9c888';
  pen.lineWidth = 2;
  pen.stroke(mask);
}
