/** What people wear, from the skin outwards. */
import type { Sleeve } from './arms';
import {
  apron,
  bow,
  headphones,
  jacket,
  legs,
  moonPrint,
  pendant,
  scarf,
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

const denim: Tones = { ...cloths.night, base: '#4d5a8c' };
const navy: Tones = { light: '#8fa0dc', base: '#323e70', dark: '#1a2142', line: '#10142c' };

export const outfits = {
  // 林知远
  nightSuit: {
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
  rainCoat: {
    sleeve: { tones: cloths.sand, cuff: cloths.sand },
    wear: [
      trousers(cloths.ink),
      shirt(cloths.white),
      tie(cloths.wine),
      waistcoat(cloths.ink),
      jacket(cloths.sand, { hem: 960, open: [66, 40, 58], front: 'broad', buttons: cloths.ink }),
    ],
  },
  weekendSweater: {
    sleeve: { tones: cloths.cream, cuff: cloths.cream },
    wear: [trousers(slate), turtleneck(cloths.cream), pendant('moon', 420)],
  },

  lastLamp: {
    sleeve: { tones: cloths.white, cuff: cloths.white },
    wear: [pendant('moon', 340), shirt(cloths.white, { open: true }), trousers(cloths.ink), waistcoat(cloths.wine)],
  },

  // 陆小川
  sunnyCardigan: {
    sleeve: { tones: cloths.sky, cuff: cloths.sky },
    wear: [
      trousers(denim),
      tee(cloths.white, moonPrint),
      jacket(cloths.sky, { hem: 780, open: [62, 52, 62], front: 'knitted', buttons: cloths.white }),
      headphones(cloths.violet),
    ],
  },
  stageJacket: {
    sleeve: { tones: cloths.wine, cuff: cloths.gold },
    wear: [
      trousers(cloths.ink),
      tee(cloths.ink),
      pendant('spark', 420),
      jacket(cloths.wine, { hem: 720, open: [66, 48, 56], lapels: cloths.gold, buttons: cloths.gold }),
      starPin,
    ],
  },
  seasideShirt: {
    sleeve: { tones: cloths.sky, bare: 'rolled' },
    wear: [pendant('moon', 334), shirt(cloths.sky, { open: true }), trousers(cloths.cream)],
  },

  encore: {
    sleeve: { tones: cloths.ink, bare: 'rolled' },
    wear: [pendant('spark', 336), shirt(cloths.ink, { open: true }), trousers(cloths.ink)],
  },

  // 顾清晏
  whiteCoat: {
    sleeve: { tones: cloths.white },
    wear: [trousers(cloths.night), turtleneck(slate), pendant('moon'), jacket(cloths.white, { hem: 940, open: [62, 38, 50] })],
  },
  studyLamp: {
    sleeve: { tones: cloths.white, cuff: cloths.white },
    wear: [trousers(cloths.ink), shirt(cloths.white), tie(cloths.moss), waistcoat(cloths.moss)],
  },
  firstSnow: {
    sleeve: { tones: cloths.night },
    wear: [
      trousers(cloths.ink),
      turtleneck(cloths.white),
      jacket(cloths.night, { hem: 950, open: [58, 26, 40], front: 'broad', buttons: cloths.ink }),
      scarf(cloths.rose),
    ],
  },

  afterHours: {
    sleeve: { tones: cloths.violet, cuff: cloths.violet },
    wear: [pendant('moon', 340), shirt(cloths.violet, { open: true }), trousers(cloths.night)],
  },

  // 秦朔
  blackLeather: {
    sleeve: { tones: cloths.ink, cuff: cloths.ink },
    wear: [
      pendant('spark', 336),
      shirt(cloths.wine, { open: true }),
      trousers(cloths.ink),
      jacket(cloths.ink, { hem: 740, open: [64, 46, 54], front: 'broad' }),
    ],
  },
  uniform: {
    sleeve: { tones: navy, cuff: cloths.gold },
    wear: [
      trousers(navy),
      shirt(cloths.sky),
      tie(cloths.ink),
      jacket(navy, { hem: 770, open: [56, 8, 14], buttons: cloths.gold }),
      starPin,
    ],
  },
  kitchen: { sleeve: { tones: cloths.ink, bare: 'rolled' }, wear: [trousers(denim), tee(cloths.ink), apron(cloths.rose)] },

  offDuty: {
    sleeve: { tones: cloths.white, bare: 'rolled' },
    wear: [pendant('spark', 336), shirt(cloths.white, { open: true }), trousers(cloths.ink), waistcoat(cloths.ink)],
  },

  // 阮棠
  blouse: {
    sleeve: { tones: cloths.white, cuff: cloths.violet, bare: 'puffed' },
    wear: [legs(slate), shirt(cloths.white), skirt(cloths.violet), bow(cloths.violet)],
  },
  autumnKnit: {
    sleeve: { tones: cloths.rose, cuff: cloths.rose },
    wear: [
      legs(cloths.ink),
      turtleneck(cloths.cream),
      skirt(cloths.wine),
      jacket(cloths.rose, { hem: 640, open: [60, 46, 60], front: 'knitted', buttons: cloths.white }),
    ],
  },
  caseCoat: {
    sleeve: { tones: cloths.sand, cuff: cloths.sand },
    wear: [
      legs(cloths.ink),
      shirt(cloths.white),
      bow(cloths.wine),
      skirt(cloths.night),
      jacket(cloths.sand, { hem: 860, open: [62, 40, 70], front: 'broad', buttons: cloths.ink }),
    ],
  },
} satisfies Record<string, Outfit>;

export type OutfitName = keyof typeof outfits;
