/**
 * The cards: a moment with one hero in a place. A card is a row here and its name is a text ("card_name_1"); the frame round
 * it, its quality and its stars belong to the screens.
 */
import { newPen, type Pen, type Picture } from '../draw/canvas';
import { faded } from '../draw/colours';
import { glow, gradient } from '../draw/light';
import { place, type Place } from '../pictures/scenes';
import { drawAir, drawHero, type Moment } from './moments';
import { once } from '../draw/once';

/**
 * A row splits in two on its way through drawCard: place, near and view set up the background and
 * the framing, while the fields inherited from Moment travel on together to drawHero. Leaving out
 * near gives 1 and leaving out view gives 0.5, the middle of the place.
 */
export interface Card extends Moment {
  place: Place;
  /** 1 shows him down to the knees, 2 is a close-up. */
  near?: number;
  /** What part of the place lies behind him, 0 is its left end. */
  view?: number;
}

/**
 * Position decides the number: the first name becomes 1 and the last 4, and the rows store that
 * number as hero. A name put in between would shift the ones after it.
 */
const [linZhiyuan, luXiaochuan, guQingyan, qinShuo] = [1, 2, 3, 4];

/**
 * The key is the card's id, and the ids have gaps: 31 to 44, 49 and 52 have no row. The type still
 * promises a Card for any number, so a caller has to ask for an id that exists.
 */
export const cards: Readonly<Record<number, Card>> = {
  1: { hero: linZhiyuan, place: 'moonHill', outfit: 'nightSuit', mood: 'smile', view: 0.45 },
  2: { hero: linZhiyuan, place: 'street', outfit: 'rainCoat', mood: 'calm', air: 'rain', near: 1.2 },
  3: { hero: linZhiyuan, place: 'office', outfit: 'nightSuit', mood: 'thinking', gesture: 'thinking', near: 1.3 },
  4: { hero: linZhiyuan, place: 'library', outfit: 'weekendSweater', mood: 'thinking', near: 1.1 },
  5: { hero: linZhiyuan, place: 'room', outfit: 'weekendSweater', mood: 'helpless', near: 1.7 },
  6: { hero: linZhiyuan, place: 'office', outfit: 'nightSuit', mood: 'shy', gesture: 'heart', near: 1.4, view: 0.2 },
  7: { hero: linZhiyuan, place: 'balcony', outfit: 'rainCoat', mood: 'smile', near: 1.9, view: 0.7 },
  8: { hero: luXiaochuan, place: 'balcony', outfit: 'sunnyCardigan', mood: 'happy', air: 'petals', view: 0.35 },
  9: { hero: luXiaochuan, place: 'rooftop', outfit: 'stageJacket', mood: 'determined', near: 1.2 },
  10: { hero: luXiaochuan, place: 'street', outfit: 'sunnyCardigan', mood: 'cheeky', near: 1.5 },
  11: { hero: luXiaochuan, place: 'room', outfit: 'stageJacket', mood: 'calm', near: 1.7 },
  12: { hero: luXiaochuan, place: 'street', outfit: 'sunnyCardigan', mood: 'smile', near: 1.9, view: 0.7 },
  13: { hero: luXiaochuan, place: 'harbour', outfit: 'seasideShirt', mood: 'happy', gesture: 'greeting' },
  14: { hero: guQingyan, place: 'office', outfit: 'studyLamp', mood: 'calm', view: 0.3 },
  15: { hero: guQingyan, place: 'library', outfit: 'studyLamp', mood: 'smile', near: 1.3 },
  16: { hero: guQingyan, place: 'street', outfit: 'firstSnow', mood: 'calm', air: 'snow', near: 1.5 },
  17: { hero: guQingyan, place: 'office', outfit: 'whiteCoat', mood: 'thinking', gesture: 'thinking', near: 1.2 },
  18: { hero: guQingyan, place: 'library', outfit: 'studyLamp', mood: 'shy', near: 1.9, view: 0.2 },
  19: { hero: guQingyan, place: 'moonHill', outfit: 'firstSnow', mood: 'sad', air: 'snow', near: 1.2 },
  20: { hero: qinShuo, place: 'street', outfit: 'blackLeather', mood: 'calm', air: 'rain' },
  21: { hero: qinShuo, place: 'harbour', outfit: 'blackLeather', mood: 'happy', near: 1.6 },
  22: { hero: qinShuo, place: 'room', outfit: 'kitchen', mood: 'smile', gesture: 'greeting' },
  23: { hero: qinShuo, place: 'rooftop', outfit: 'blackLeather', mood: 'determined', near: 1.3 },
  24: { hero: qinShuo, place: 'office', outfit: 'uniform', mood: 'calm', near: 1.1 },
  25: { hero: qinShuo, place: 'clockTower', outfit: 'uniform', mood: 'proud', near: 1.5 },
  26: { hero: linZhiyuan, place: 'clockTower', outfit: 'nightSuit', mood: 'smile', gesture: 'heart', near: 1.2 },
  27: { hero: luXiaochuan, place: 'harbour', outfit: 'seasideShirt', mood: 'smile', near: 1.6, view: 0.25 },
  28: { hero: guQingyan, place: 'library', outfit: 'whiteCoat', mood: 'smile', near: 1.6, view: 0.7 },
  29: { hero: qinShuo, place: 'rooftop', outfit: 'blackLeather', mood: 'shy', gesture: 'heart', near: 1.5 },
  30: { hero: linZhiyuan, place: 'moonHill', outfit: 'rainCoat', mood: 'smile', near: 1.8, view: 0.2 },
  // Nobody draws these; they wait in the phone as wallpapers.
  45: { hero: linZhiyuan, place: 'rooftop', outfit: 'weekendSweater', mood: 'smile', near: 1.3 },
  46: { hero: luXiaochuan, place: 'moonHill', outfit: 'stageJacket', mood: 'happy', near: 1.3 },
  47: { hero: linZhiyuan, place: 'balcony', outfit: 'nightSuit', mood: 'calm', near: 1.1, view: 0.4 },
  48: { hero: qinShuo, place: 'balcony', outfit: 'kitchen', mood: 'happy', near: 1.4 },
  50: { hero: guQingyan, place: 'clockTower', outfit: 'firstSnow', mood: 'smile', air: 'snow', near: 1.4 },
  51: { hero: guQingyan, place: 'room', outfit: 'whiteCoat', mood: 'smile', near: 1.5 },
  53: { hero: qinShuo, place: 'clockTower', outfit: 'blackLeather', mood: 'smile', near: 1.7 },
  54: { hero: luXiaochuan, place: 'library', outfit: 'sunnyCardigan', mood: 'thinking', near: 1.4 },
};

/** Cards stand upright; a phone shows them as wallpaper. */
const [width, height] = [720, 1280];

/**
 * Paints from back to front on a fresh canvas: place, hero, air, then a shade over the lot. An id
 * without a row throws at the destructuring, because the exclamation mark only quiets the type
 * checker.
 */
export function drawCard(id: number): Picture {
  const { place: name, near = 1, view = 0.5, ...moment } = cards[id]!;
  const pen = newPen(width, height);
  drawBehind(pen, name, view);
  // A larger near enlarges him and also moves his anchor up and to the right. At near 1 it is
  // 360,140 with scale 1.22; at near 1.5 it is 375,115 with scale 1.83.
  drawHero(pen, moment, { at: [width / 2 + (near - 1) * 30, 190 - near * 50], scale: 1.22 * near });
  drawAir(pen, moment.air, id);
  // The shade starts at y 896 and reaches 0.72 at the bottom edge, 1280. Above 896 the gradient
  // continues its first, fully transparent colour, so filling the whole card leaves the upper part
  // unchanged.
  pen.fillStyle = gradient(pen, [0, height * 0.7], [0, height], [faded('#222042', 0), faded('#222042', 0.72)]);
  pen.fillRect(0, 0, width, height);
  return pen.canvas;
}

/** Cards share their places. */
const placeOf = once((name: Place) => place(name, { blur: 2, scale: 0.6 }));

function drawBehind(pen: Pen, name: Place, view: number): void {
  const picture = placeOf(name);
  // The slice has the card's own proportions, so nothing is stretched. A picture 1000 high gives a
  // slice 562.5 wide; were it 2000 wide, 1437.5 would be left over, and view 0.2 would start the
  // slice at 287.5. View has to stay within 0 and 1 to keep the slice inside the picture.
  const cut = (picture.height * width) / height;
  pen.drawImage(picture, (picture.width - cut) * view, 0, cut, picture.height, 0, 0, width, height);
  // Painted before the hero, so the light falls on the place and not on him.
  glow(pen, [width * 0.28, height * 0.16], 520, '#b9b0ff', 0.5);
}
