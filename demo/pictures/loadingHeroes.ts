/** While something is loaded, the current hero is seen: four moments with each. `image.json` has their ids. */
import { newPen, shadowed, type Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { gradient } from '../draw/light';
import { sittingCat } from '../figures/cat';
import { drawAir, drawHero, type Moment } from '../figures/moments';
import { drawPuppet } from '../figures/puppet';
import type { Recipe, Recipes } from '../pack/recipe';
import { place, type Place } from './scenes';

/**
 * Paints full-size loading pictures in which a hero stands in a blurred place. The table scenes
 * gives each picture its hero, place, outfit and mood, and draw() turns one entry into a canvas:
 * first the place, then the hero, the cat if there is one, the air, and a dark fade at the bottom.
 * The keys of the table become file names. The export wraps each drawing in a function, so nothing
 * is painted until a recipe is run.
 */
interface Scene extends Moment {
  place: Place;
  /** 1 shows him down to the hip. */
  near?: number;
  /** The cat sits beside him. */
  cat?: true;
}

/**
 * The numbers go to drawHero as they are, and draw() also uses whether they are odd to choose the
 * side of the picture.
 */
const [linZhiyuan, luXiaochuan, guQingyan, qinShuo] = [1, 2, 3, 4];

/**
 * The order matters for the weather: an entry's position, counted from 1, is the seed for drawAir,
 * so a new entry in the middle changes the seeds of those after it.
 */
const scenes: Record<string, Scene> = {
  linzuofan: { hero: linZhiyuan, place: 'room', outfit: 'weekendSweater', mood: 'smile' },
  lin_show: { hero: linZhiyuan, place: 'moonHill', outfit: 'nightSuit', mood: 'calm', near: 1.15 },
  linkanshu: { hero: linZhiyuan, place: 'library', outfit: 'weekendSweater', mood: 'thinking', gesture: 'thinking' },
  tangangqin: { hero: linZhiyuan, place: 'rooftop', outfit: 'rainCoat', mood: 'shy', near: 1.3 },

  ambrelchuchang: { hero: luXiaochuan, place: 'street', outfit: 'stageJacket', mood: 'cheeky', near: 1.15 },
  ambrelkanshu: { hero: luXiaochuan, place: 'library', outfit: 'sunnyCardigan', mood: 'thinking' },
  ambrelyebeizi: { hero: luXiaochuan, place: 'harbour', outfit: 'seasideShirt', mood: 'happy', gesture: 'greeting' },
  luchufang: { hero: luXiaochuan, place: 'balcony', outfit: 'sunnyCardigan', mood: 'smile', air: 'petals', near: 1.3 },

  dangchangzhuahuo: { hero: guQingyan, place: 'office', outfit: 'whiteCoat', mood: 'surprised', near: 1.15 },
  gu_show: { hero: guQingyan, place: 'street', outfit: 'firstSnow', mood: 'calm', air: 'snow' },
  coriathchuchang3: { hero: guQingyan, place: 'clockTower', outfit: 'firstSnow', mood: 'smile', air: 'snow', near: 1.3 },
  gukanshu: { hero: guQingyan, place: 'library', outfit: 'studyLamp', mood: 'thinking', gesture: 'thinking' },

  delmunechuchang: { hero: qinShuo, place: 'street', outfit: 'blackLeather', mood: 'determined', air: 'rain', near: 1.15 },
  delmuneweixiao: { hero: qinShuo, place: 'rooftop', outfit: 'blackLeather', mood: 'smile', near: 1.3 },
  dmcat: { hero: qinShuo, place: 'balcony', outfit: 'kitchen', mood: 'happy', cat: true },
  delmunekanshu: { hero: qinShuo, place: 'office', outfit: 'uniform', mood: 'calm' },
};

const [width, height] = [1560, 720];

/** He stands on the side from which he looks into the picture. The bar and the cat run below. */
function draw({ place: name, near = 1, cat, air, ...moment }: Scene, seed: number): Picture {
  const pen = newPen(width, height);
  pen.drawImage(place(name, { blur: 2.4 }), 0, 0);
  const looksLeft = moment.hero % 2 === 1;
  const x = looksLeft ? 1060 : 500;
  // A larger hero starts higher. With near 1.3 the y is 40 - 36 = 4 and the scale 1.365; without
  // near they are 40 and 1.05.
  drawHero(pen, moment, { at: [x, 40 - (near - 1) * 120], scale: 1.05 * near });
  if (cat) {
    pen.save();
    // The cat sits on the inner side of the hero: at 620 when he stands at 1060, at 930 when he
    // stands at 500.
    pen.translate(looksLeft ? 620 : 930, 672);
    pen.scale(1.2, 1.2);
    shadowed(pen, { color: faded('#181636', 0.6), blur: 14 }, () => drawPuppet(pen, sittingCat, { shown: { eyes: 'happy' } }));
    pen.restore();
  }
  drawAir(pen, air, seed);
  // The fade starts at y 475.2 with no opacity at all, so filling the whole canvas leaves the part
  // above it unchanged.
  pen.fillStyle = gradient(pen, [0, height * 0.66], [0, height], [faded('#1b1a38', 0), faded('#1b1a38', 0.8)]);
  pen.fillRect(0, 0, width, height);
  return pen.canvas;
}

export default Object.fromEntries(
  Object.entries(scenes).map(([id, scene], i): [string, Recipe] => [`res/image/loading/${id}.jpg`, () => draw(scene, i + 1)]),
) satisfies Recipes;
