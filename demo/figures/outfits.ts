/** What people wear, from the skin outwards. */
import type { Sleeve } from './arms';
import {
  bow,
  headphones,
  hoodie,
  jacket,
  legs,
  moonPrint,
  pendant,
  shirt,
  skirt,
  starPin,
  tee,
  tie,
  trousers,
  turtleneck,
  waistcoat,
  type Garment,
} from './garments';
import { cloths, type Tones } from './tones';

export interface Outfit {
  sleeve: Sleeve;
  wear: readonly Garment[];
}

const slate: Tones = { ...cloths.night, base: '#5b5a92' };
const jeans: Tones = { ...cloths.night, base: '#4d5a8c' };

export const outfits = {
  threePiece: {
    sleeve: { tones: cloths.night, cuff: cloths.white },
    wear: [
      trousers(cloths.night),
      shirt(cloths.white),
      tie(cloths.violet),
      waistcoat(slate),
      jacket(cloths.night, { buttons: cloths.gold }),
      starPin,
    ],
  },
  trench: {
    sleeve: { tones: cloths.sand, cuff: cloths.sand },
    wear: [
      trousers(cloths.ink),
      shirt(cloths.white),
      tie(cloths.wine),
      waistcoat(cloths.ink),
      jacket(cloths.sand, { hem: 960, open: [66, 40, 58], front: 'broad', buttons: cloths.ink }),
    ],
  },
  cardigan: {
    sleeve: { tones: cloths.sky, cuff: cloths.sky },
    wear: [
      trousers(jeans),
      tee(cloths.white, moonPrint),
      jacket(cloths.sky, { hem: 780, open: [62, 52, 62], front: 'knitted', buttons: cloths.white }),
      headphones(cloths.violet),
    ],
  },
  hoodie: { sleeve: { tones: cloths.violet, cuff: cloths.violet }, wear: [trousers(cloths.ink), hoodie(cloths.violet)] },
  doctor: {
    sleeve: { tones: cloths.white },
    wear: [trousers(cloths.night), turtleneck(slate), pendant('moon'), jacket(cloths.white, { hem: 940, open: [62, 38, 50] })],
  },
  leather: {
    sleeve: { tones: cloths.ink, cuff: cloths.ink },
    wear: [
      shirt(cloths.wine, { open: true }),
      trousers(cloths.ink),
      pendant('spark', 336),
      jacket(cloths.ink, { hem: 740, open: [64, 46, 54], front: 'broad' }),
    ],
  },
  blouse: {
    sleeve: { tones: cloths.white, cuff: cloths.violet, short: true },
    wear: [legs({ ...cloths.night, base: '#4a4878' }), shirt(cloths.white), skirt(cloths.violet), bow(cloths.violet)],
  },
} satisfies Record<string, Outfit>;

export type OutfitName = keyof typeof outfits;
