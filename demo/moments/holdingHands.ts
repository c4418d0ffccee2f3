/** Hands that hold a hand: a physician's, a husband's, and one that gives away a watch. */
import { withSavedPen, type Pen } from '../draw/canvas';
import { faded } from '../draw/colours';
import { blob, circle, inkLine, polygon, roundRect, type Point } from '../draw/curves';
import { lay, layer, sheet } from '../draw/layers';
import { glow, gradient } from '../draw/light';
import { heroes, heroines } from '../figures/people';
import { solid, wood } from '../figures/props';
import { cloths } from '../figures/tones';
import { townspeople } from '../figures/townspeople';
import { closeHand, drawPalmLines, inHand, placeBehind } from './closeUps';
import { drawFinger, handPoses, type Finger, type HandPose } from './hands';

/**
 * Paints scenes in which hands hold a hand or pass something on. Her open hand with its scar comes
 * from one shared helper, which both the physician's scene and the one with the watch call. Depth
 * comes from the order of drawing alone, so a hand that should lie on top is drawn later. The
 * watch and the pens are drawn about their own 0,0, and the scene moves the pen to their place
 * first. The men are picked by their position in `heroes`.
 */
const [lin, , gu] = heroes;
const [her] = heroines;
const restingThumb: Finger = { line: '-6,-20 -32,-66 -38,-108 -26,-146', width: 17.5, nail: true };

/** Draws her open hand with the old scar across the palm. */
const drawHerPalm = (pen: Pen, at: Point, turn: number, size: number, pose: HandPose = handPoses.palm): void =>
  closeHand(pen, {
    ...{ at, turn, size, isMirrored: true, pose, skin: her.face.skin, slender: 0.92 },
    wears: { cuff: cloths.white, coat: cloths.white },
    // The scar goes over the palm lines, as a pale core on a wider reddish stroke. It is drawn on
    // the hand's own pen, so its coordinates belong to the hand and not to the picture.
    more: own => {
      drawPalmLines(own, her.face.skin);
      for (const [wide, color] of [
        [4.4, faded('#c9707c', 0.75)],
        [1.8, '#fff4f0'],
      ] as const)
        inkLine(own, '16,-88 2,-66 -8,-40 -10,-22', wide, color);
    },
  });

/** The physician holds her open hand, with the thumb on the palm. */
export function herHandInHis(pen: Pen, where: string, pose?: HandPose): void {
  placeBehind(pen, where, { blur: 14, dark: 0.46 });
  glow(pen, [700, 420], 620, '#b9c4ff', 0.4);
  // His hand and the second drawing of his thumb share this placement. If they differed, the thumb
  // that lies on her palm would no longer cover the one that belongs to his hand.
  const his = { at: [1080, 408], turn: -95.7, size: 2.7, isMirrored: true } as const;
  closeHand(pen, {
    ...{ ...his, pose: { ...handPoses.holding, thumb: restingThumb }, skin: gu.face.skin },
    wears: { cuff: cloths.white, coat: cloths.white, wide: 1.1 },
  });
  // Her hand goes between the two drawings of his: it covers his palm and his first thumb, and the
  // thumb is then drawn again on top. A missing `pose` falls back to the open palm.
  drawHerPalm(pen, [700, 528], -5.7, 2.5, pose);
  inHand(pen, his, () =>
    lay(
      pen,
      sheet(pen, thumb => drawFinger(thumb, restingThumb, gu.face.skin)),
    ),
  );
}

/** Draws an open pocket watch at five past eleven. 0,0 is the middle of its face. */
function pocketWatch(pen: Pen): void {
  const lid = circle(-10, -196, 100);
  solid(pen, lid, cloths.gold, [
    [-90, -280],
    [80, -110],
  ]);
  pen.fillStyle = gradient(pen, [-80, -270], [60, -120], ['#a87a40', '#f3d9a0', '#d8a860']);
  pen.fill(circle(-10, -196, 86));
  // A small folded note in the lid.
  solid(pen, polygon('-74,-186 18,-214 30,-172 -62,-144'), cloths.cream, undefined, 1.4);
  inkLine(pen, '-50,-170 -26,-178 -6,-183', 3, faded('#4a4270', 0.8), { start: 1, end: 0.6 });
  solid(pen, roundRect(-26, -106, 40, 18, 6), cloths.gold, undefined, 1.6);
  solid(pen, roundRect(92, -14, 26, 28, 6), cloths.gold, undefined, 2);
  pen.lineWidth = 6;
  pen.strokeStyle = cloths.gold.dark;
  pen.stroke(circle(130, 0, 17));
  // The case follows the hinge and the crown and covers their inner ends. The crown, for example,
  // starts at x 92, but the case reaches to 106, so the two look joined.
  solid(pen, circle(0, 0, 106), cloths.gold, [
    [-90, -90],
    [90, 90],
  ]);
  pen.fillStyle = gradient(pen, [-70, -70], [70, 80], ['#ffffff', '#fff8ea', '#e6dcd8']);
  pen.fill(circle(0, 0, 88));
  for (let i = 0; i < 60; i++) {
    // 0.10472 is a sixtieth of a full turn in radians. Sine for x and minus cosine for y put step
    // 0 at the top and run clockwise, so step 15 points right, to 1,0.
    const [x, y] = [Math.sin(i * 0.10472), -Math.cos(i * 0.10472)];
    // Marks end at 83. Those of the hours start further in, at 68 instead of 78, and are thicker,
    // and each quarter is the thickest at 6.
    const from = i % 5 ? 78 : 68;
    inkLine(pen, `${x * from},${y * from} ${x * 83},${y * 83}`, i % 5 ? 1.4 : i % 15 ? 4 : 6, '#4a4270', { start: 1, end: 1 });
  }
  const hand = (minutes: number, long: number, wide: number): void => {
    const turn = minutes * 0.10472;
    inkLine(pen, `0,0 ${Math.sin(turn) * long},${-Math.cos(turn) * long}`, wide, '#34325f', { start: 1, end: 0.4 });
  };
  // The hour hand uses the same scale of 60 steps: eleven hours are 11 * 5 = 55, and five minutes
  // more add 5 / 60 * 5, about 0.4.
  hand(55.4, 44, 9);
  hand(5, 68, 6);
  pen.fillStyle = cloths.gold.base;
  pen.fill(circle(0, 0, 6));
  inkLine(pen, '-66,-44 -40,-68 -8,-78', 9, faded('#ffffff', 0.85));
}

/** He has laid his watch into her hand, and still holds the end of its chain. */
export function watchInPalm(pen: Pen): void {
  placeBehind(pen, 'street_night_clear', { dark: 0.34 });
  glow(pen, [700, 260], 560, '#ffd9a0', 0.45);
  drawHerPalm(pen, [640, 540], -3, 2.5);
  // The chain starts at the ring of the watch. The ring's middle, 130,0, is scaled by 0.98, turned
  // by -0.12 and moved to 640,372, which gives about 767,357. Whoever moves the watch must move
  // these first points too.
  const chain: Point[] = [
    [772, 358],
    [792, 366],
    [850, 392],
    [930, 376],
    [1000, 300],
    [1052, 236],
  ];
  layer(pen, { halo: { color: faded('#0f0d2c', 0.6), blur: 18 } }, own => {
    inkLine(own, chain, 9, cloths.gold.line, { start: 1, end: 1 });
    inkLine(own, chain, 5, cloths.gold.base, { start: 1, end: 1 });
    withSavedPen(own, () => {
      own.translate(640, 372);
      own.rotate(-0.12);
      own.scale(0.98, 0.98);
      pocketWatch(own);
    });
  });
  closeHand(pen, {
    ...{ at: [1260, 150], turn: -112, size: 2, pose: handPoses.holding, skin: lin.face.skin, slender: 0.96 },
    wears: { cuff: cloths.white, coat: cloths.night },
  });
}

/** Draws pens in their pot. 0,0 is the foot of the pot. */
export function penPot(pen: Pen): void {
  for (const [x, lean, color, high] of [
    [-34, -26, '#c8424e', 250],
    [-8, -6, '#42426e', 286],
    [16, 14, '#e9c888', 262],
    [36, 34, '#7688ba', 240],
  ] as const) {
    // A pen starts at y -90, below the rim of the pot at about -150, and the pot is drawn later
    // and hides that end. The wider dark stroke below the coloured one leaves an outline of 2.5 on
    // each side.
    inkLine(pen, `${x},-90 ${x + lean},-${high}`, 19, '#241f44', { start: 1, end: 1 });
    inkLine(pen, `${x},-90 ${x + lean},-${high}`, 14, color, { start: 1, end: 1 });
    inkLine(pen, `${x - 3},-100 ${x + lean - 3},-${high - 8}`, 3, faded('#ffffff', 0.55), { start: 1, end: 1 });
  }
  solid(pen, blob(['-72,-150 0,-140 72,-150', '72,-150 64,0', '64,0 0,12 -64,0', '-64,0 -72,-150']), cloths.sky, [
    [-70, -150],
    [70, 10],
  ]);
  inkLine(pen, '-52,-128 -48,-70 -44,-20', 8, faded('#ffffff', 0.7));
}

/** An old man's hand covers his wife's on the counter of the clinic, and the pens no longer shake. */
export function stillHands(pen: Pen): void {
  placeBehind(pen, 'clinic_night_clear', { blur: 11, dark: 0.3 });
  glow(pen, [1180, 160], 560, '#fff0cf', 0.5);
  pen.fillStyle = gradient(pen, [0, 300], [0, 720], [wood.light, wood.base, wood.dark]);
  pen.fillRect(0, 310, 1560, 410);
  pen.fillStyle = faded('#fff6e4', 0.6);
  pen.fillRect(0, 310, 1560, 4);
  // The gaps between the lines of the grain grow from 68 to 90 to 110, so the counter seems to
  // come nearer towards the lower edge.
  for (const y of [372, 440, 530, 640])
    inkLine(pen, `-20,${y} 700,${y + 10} 1580,${y - 4}`, 4, faded(wood.dark, 0.35), { start: 1, end: 1 });
  layer(pen, { halo: { color: faded('#0f0d2c', 0.5), blur: 22 } }, own => {
    own.translate(1240, 392);
    penPot(own);
  });
  closeHand(pen, {
    ...{
      at: [470, 400],
      turn: 80,
      size: 2,
      pose: handPoses.resting,
      skin: townspeople.xulaoshi.face.skin,
      slender: 0.88,
      isMirrored: true,
    },
    wears: { cuff: cloths.violet, coat: cloths.violet, wide: 0.86 },
    isOld: true,
  });
  // His hand must follow hers, because it covers it.
  closeHand(pen, {
    ...{ at: [1000, 470], turn: -66, size: 2.35, pose: handPoses.holding, skin: townspeople.liangxiansheng.face.skin },
    wears: { cuff: cloths.white, coat: cloths.violet },
    isOld: true,
  });
}
