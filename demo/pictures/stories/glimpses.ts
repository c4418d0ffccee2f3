/** Stills for the maps of the stories: a place in its hour, and who is there. A blurred twin keeps the secret until the section is read. */
import { newPen, picture, shadowed, type Picture } from '../../draw/canvas';
import { faded } from '../../draw/colours';
import { glow, gradient } from '../../draw/light';
import { once } from '../../draw/once';
import { seededRandom } from '../../draw/random';
import { sittingCat } from '../../figures/cat';
import type { MoodName } from '../../figures/face';
import type { Light } from '../../figures/light';
import { posed } from '../../figures/posed';
import { drawPuppet } from '../../figures/puppet';
import { cast } from './people';
import { lightOf, scene } from './scenes';

const [width, height] = [216, 100];

/** Half as large as the stage: more is never seen. */
const seen = once((name: string) => picture(780, 360, pen => pen.drawImage(scene(name)!(), 0, 0, 780, 360)));

/** On the left or on the right, and looking to the other side. */
function person(name: string, mood: string, side: -1 | 0 | 1, light: Light): Picture {
  const who = cast[name]!;
  const top = who.face.woman ? 96 : 44;
  return posed(who, { width: 300, height: 200, tall: 350, top, mood: mood as MoodName, yaw: side * 24 || 14, light });
}

const cat = once(() =>
  picture(300, 200, pen => {
    pen.translate(150, 206);
    pen.scale(0.78, 0.78);
    drawPuppet(pen, sittingCat, { shown: { shadow: '' } });
  }),
);

export function glimpse({ scene: place, who }: { scene: string; who: readonly (readonly [string, string])[] }, seed: number): Picture {
  const random = seededRandom(seed + 1);
  const large = newPen(width * 2, height * 2);
  const across = 430 + random() * 130;
  const tall = (across * height) / width;
  large.drawImage(seen(place), random() * (780 - across), 110 - tall * 0.2, across, tall, 0, 0, width * 2, height * 2);
  who.forEach(([name, mood], i) => {
    const side = who.length < 2 ? 0 : i ? 1 : -1;
    const x = width + side * 88 + (side ? 0 : (random() - 0.5) * 170);
    const light = lightOf(place, (x / width) * 780);
    shadowed(large, { color: faded('#14132c', 0.6), blur: 14 }, () =>
      large.drawImage(name === 'cat' ? cat() : person(name, mood, side, light), x - 150, 0),
    );
  });
  const { side, edge } = lightOf(place, 780);
  glow(large, [width * (1 + 0.7 * side), 0], width * 1.3, edge, 0.24);
  large.fillStyle = gradient(large, [0, height * 1.3], [0, height * 2], [faded('#1b1a3c', 0), faded('#1b1a3c', 0.4)]);
  large.fillRect(0, height * 1.3, width * 2, height);
  return picture(width, height, pen => pen.drawImage(large.canvas, 0, 0, width, height));
}
