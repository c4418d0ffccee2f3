/** The window of the agency after dark: the street has gone from the panes, and they show the heroine and the doctor, who stand in front. */
import { newPen, shadowed, type Pen, type Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { roundRect, shape } from '../draw/curves';
import { layer, outOfFocus } from '../draw/layers';
import { glow, gradient } from '../draw/light';
import { stand } from '../figures/lit';
import { heroes, heroines } from '../figures/people';
import { lightOf, scene } from '../pictures/stories/scenes';

const [width, height] = [1560, 720];
const room = 'office_night_clear';
const doctor = heroes[2];
const [her] = heroines;
/** The inner edges of the frame, and the width of its bars. */
const [left, right, top, bar] = [190, 1370, 26, 34];

/** Draws both as the panes show them. He sleeps on his feet, or looks out. */
export function darkWindow(pen: Pen, heSleeps: boolean): void {
  pen.fillStyle = gradient(pen, [0, 0], [0, height], ['#10143a', '#1b2252', '#2a2f66']);
  pen.fillRect(0, 0, width, height);
  layer(pen, { alpha: 0.72 }, own => own.drawImage(reflection(heSleeps), 0, 0));
  shine(pen);
  frame(pen);
}

function reflection(heSleeps: boolean): Picture {
  const pen = newPen(width, height);
  // Behind them are the shelves, which stand in the left half of the room.
  pen.globalAlpha = 0.45;
  pen.drawImage(outOfFocus(scene(room)!(), 6), 0, 40, 520, 240, 0, 0, width, height);
  pen.globalAlpha = 1;
  stand(pen, her, { at: [500, -40], scale: 1, light: lightOf(room, 500), posture: 'standing', yaw: 16 });
  stand(pen, doctor, {
    ...{ at: [1070, -14], scale: 1, light: lightOf(room, 1060), posture: 'armsCrossed', outfit: 'studyLamp' },
    ...(heSleeps ? { mood: 'helpless', yaw: -6, pitch: -8 } : { yaw: -10 }),
  });
  return pen.canvas;
}

/** Draws the cold light on the panes. */
function shine(pen: Pen): void {
  layer(pen, { mode: 'screen', alpha: 0.3, blur: 4 }, own => {
    for (const [x, wide] of [
      [250, 90],
      [390, 26],
      [860, 110],
    ] as const) {
      own.fillStyle = gradient(own, [x, 0], [x + wide, 0], [faded('#9fb4ff', 0.1), faded('#dfe8ff', 0.6), faded('#9fb4ff', 0.1)]);
      own.fill(shape(`M ${x + 200},0 L ${x + 200 + wide},0 L ${x + wide - 80},${height} L ${x - 80},${height} Z`));
    }
  });
  glow(pen, [780, 110], 300, '#ffdca0', 0.16);
}

function frame(pen: Pen): void {
  const wood = ['#a8705c', '#7d4c4c', '#55323f'];
  shadowed(pen, { color: faded('#080818', 0.7), blur: 22, down: 6 }, () => {
    for (const [x, y, wide, high] of [
      [left - bar, 0, bar, height],
      [right, 0, bar, height],
      [left - bar, 0, right - left + 2 * bar, top],
      [width / 2 - bar / 2, 0, bar, height],
    ] as const) {
      pen.fillStyle = gradient(pen, [x, y], wide > high ? [x, y + high] : [x + wide, y], wood);
      pen.fill(roundRect(x, y, wide, high, 3));
    }
  });
  // The red curtains are drawn aside.
  for (const side of [0, 1])
    for (let fold = 0; fold < 4; fold++) {
      const x = side ? width - 44 * (fold + 1) : 44 * fold;
      pen.fillStyle = gradient(pen, [x, 0], [x + 44, 0], ['#5e1c3c', '#a83e58', '#7c2848', '#4a1634']);
      pen.fillRect(x, 0, 45, height);
    }
}
