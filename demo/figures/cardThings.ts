/** Things in front of the hero on some cards, in points of a card (720 by 1280). */
import { shadowed, withSavedPen, type Pen } from '../draw/canvas';
import { faded, mix } from '../draw/colours';
import { blob, circle, ellipse, inkLine, polygon, roundRect, type Line, type Point } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { lay, sheet, tint } from '../draw/layers';
import { glow, gradient } from '../draw/light';
import { write } from '../pictures/recipes/letters';
import { drawCatBowl } from '../things/catBowl';
import { sittingCat } from './cat';
import { solid, wood } from './props';
import { drawPuppet } from './puppet';
import { cloths, type Tones } from './tones';

const chrome: Tones = { light: '#ffffff', base: '#b8bdd6', dark: '#5c6182', line: '#2c2f48' };
const rubber: Tones = { light: '#4a4a68', base: '#26263c', dark: '#121222', line: '#0a0a16' };

/** Draws a table top across the whole card. */
function tableTop(pen: Pen, top: number): void {
  solid(pen, roundRect(-20, top, 760, 400, 0), wood, [
    [0, top],
    [200, top + 420],
  ]);
  pen.fillStyle = faded(wood.dark, 0.35);
  pen.fillRect(0, top + 34, 720, 5);
  for (let i = 0; i < 4; i++)
    inkLine(pen, `0,${top + 9 + i * 6} 360,${top + 6 + i * 7} 720,${top + 10 + i * 6}`, 1.8, faded(wood.dark, 0.28));
}

/** One cat, black with coal dust, and the bowls of the three that the hero believes in. */
export function bowlsForThreeCats(pen: Pen): void {
  tableTop(pen, 1064);
  const cat = sheet(pen, own => {
    own.translate(136, 1100);
    own.scale(1.25, 1.25);
    drawPuppet(own, sittingCat);
  });
  tint(cat, 'multiply', own => {
    own.fillStyle = '#3a3654';
    own.fillRect(0, 0, 720, 1280);
  });
  lay(pen, cat, { halo: { color: faded('#181636', 0.5), blur: 16 } });
  for (const [x, name] of [
    [136, '煤球'],
    [360, '汤圆'],
    [584, '老赖'],
  ] as const) {
    withSavedPen(pen, () => {
      pen.translate(x - 95, 1060);
      drawCatBowl(pen);
    });
    write(pen, name, x, 1208, { size: 42, color: '#ffffff', font: fonts.serifBold });
  }
}

/** Sheet music that leans against a sugar bowl. */
export function scoreOnTable(pen: Pen): void {
  tableTop(pen, 1010);
  solid(pen, blob(['470,930 560,930', '560,930 572,1000 556,1046', '556,1046 474,1046', '474,1046 458,1000 470,930']), {
    ...chrome,
    light: '#ffffff',
    base: '#e6e2f6',
    dark: '#a9a2d6',
  });
  solid(pen, ellipse(515, 928, 48, 13), chrome);
  shadowed(pen, { color: faded('#2a1a30', 0.5), blur: 18, down: 8 }, () =>
    withSavedPen(pen, () => {
      pen.translate(356, 914);
      pen.rotate(-0.06);
      solid(pen, polygon('-120,-150 120,-150 130,140 -130,140'), { light: '#fffaf0', base: '#f4e2c8', dark: '#cfa98c', line: '#8a6a5c' });
      for (let line = 0; line < 4; line++) {
        const y = -112 + line * 62;
        for (let i = 0; i < 5; i++) inkLine(pen, `-104,${y + i * 7} 104,${y + i * 7}`, 1.4, '#8a7280', { start: 1, end: 1 });
        for (let note = 0; note < 7; note++) {
          const [x, up] = [-84 + note * 27, ((note * 5 + line * 3) % 6) * 4.6];
          pen.fillStyle = '#3c2c44';
          pen.fill(ellipse(x, y + 26 - up, 5.6, 4.2, -0.35));
          pen.fillRect(x + 4.2, y + 2 - up, 1.8, 24);
        }
      }
      pen.strokeStyle = faded('#c8405a', 0.75);
      pen.lineWidth = 4;
      pen.stroke(circle(78, 104, 24));
    }),
  );
}

/** An old motorbike from the side. */
export function motorbike(pen: Pen): void {
  const pipe = (line: Line, width: number, tones: Tones = chrome): void => {
    for (const [more, color] of [
      [5, tones.line],
      [0, tones.base],
      [-width * 0.62, tones.light],
    ] as const)
      inkLine(pen, line, width + more, color, { start: 1, end: 1 });
  };
  const wheel = ([x, y]: Point): void => {
    pen.lineWidth = 36;
    pen.strokeStyle = gradient(pen, [x - 110, y - 110], [x + 110, y + 110], [rubber.light, rubber.base, rubber.dark]);
    pen.stroke(circle(x, y, 100));
    pen.lineWidth = 7;
    pen.strokeStyle = chrome.base;
    pen.stroke(circle(x, y, 80));
    pen.lineWidth = 2;
    for (let i = 0; i < 14; i++) {
      const angle = (i * Math.PI) / 7;
      pen.stroke(
        polygon([
          [x, y],
          [x + Math.cos(angle) * 80, y + Math.sin(angle) * 80],
        ]),
      );
    }
    solid(pen, circle(x, y, 17), chrome);
  };
  withSavedPen(pen, () => {
    pen.translate(0, 26);
    wheel([134, 1120]);
    wheel([592, 1120]);
    pipe('134,1120 230,1040 300,1010', 12, rubber);
    pipe('592,1120 560,1000 528,900', 15);
    solid(pen, blob(['286,1010 420,1000', '420,1000 440,1080 410,1146', '410,1146 300,1146', '300,1146 272,1080 286,1010']), chrome, [
      [280, 1000],
      [430, 1150],
    ]);
    for (let y = 1024; y < 1090; y += 13)
      inkLine(pen, `292,${y} 352,${y - 2} 420,${y}`, 5, mix(chrome.dark, chrome.line, 0.5), { start: 1, end: 1 });
    pipe('400,1120 330,1166 120,1172 40,1150', 17);
    solid(pen, blob(['40,1004 90,962 180,958 270,980', '270,980 280,1004 250,1020', '250,1020 140,1012 40,1004']), rubber, [
      [40, 950],
      [280, 1020],
    ]);
    solid(pen, blob(['264,996 290,930 380,908 480,928 524,966', '524,966 500,1004 400,1014 264,996']), cloths.wine, [
      [280, 900],
      [480, 1020],
    ]);
    inkLine(pen, '300,968 390,944 490,962', 8, cloths.gold.base, { start: 0.4, end: 0.4 });
    pipe('528,900 498,868 440,862', 11);
    pipe('452,862 424,862 404,868', 17, rubber);
    solid(pen, ellipse(566, 928, 40, 44), chrome, [
      [530, 890],
      [600, 970],
    ]);
    pen.fillStyle = '#fff3cf';
    pen.fill(ellipse(584, 928, 25, 37));
  });
  glow(pen, [590, 954], 260, '#ffb56e', 0.75);
  glow(pen, [590, 954], 90, '#fff0c8', 0.9);
}
