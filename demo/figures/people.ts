/** Everybody who has a face in the demo story. */
import type { HandName } from './arms';
import type { FaceLook } from './head';
import type { HairstyleName } from './hairstyles';
import type { OutfitName } from './outfits';
import { hairs, skins, type Tones } from './tones';

export interface Person {
  face: FaceLook;
  hairstyle: HairstyleName;
  hair: Tones;
  glasses?: boolean;
  /** How the far arm is held, if it doesn't hang: the turns of both its joints and what the hand does. */
  stance?: readonly [arm: number, forearm: number, hand: HandName];
  /** In the order of their numbers in the game. The first is the usual one, and a hero's fourth is for grown-up evenings. */
  outfits: readonly OutfitName[];
  /** Which way they look; everybody is drawn to the left and mirrored if need be. */
  looks: 'left' | 'right';
}

/** Heads a small detective agency and never raises his voice. */
const linZhiyuan: Person = {
  face: { skin: skins.fair, iris: ['#2a2f5e', '#4d63b0', '#a9d0ff'], brow: '#2a2b4a', length: 6, eyeHeight: 0.95 },
  hairstyle: 'comma',
  hair: hairs.ink,
  outfits: ['nightSuit', 'rainCoat', 'weekendSweater', 'lastLamp'],
  looks: 'left',
};

/** Plays in the record shop's back room until the neighbours knock. */
const luXiaochuan: Person = {
  face: {
    skin: skins.fair,
    iris: ['#5e3a22', '#b8763a', '#ffd98a'],
    brow: '#7a4730',
    browLift: 4,
    eyeTilt: -0.02,
    eyeHeight: 1.14,
    mole: [40, 148],
  },
  hairstyle: 'tousled',
  hair: hairs.honey,
  outfits: ['sunnyCardigan', 'stageJacket', 'seasideShirt', 'encore'],
  stance: [10, -166, 'relaxed'],
  looks: 'right',
};

/** Keeps the night clinic open, and everybody at arm's length. */
const guQingyan: Person = {
  face: {
    skin: skins.fair,
    iris: ['#3d2f6e', '#7a63c0', '#d9c8ff'],
    brow: '#7d77a8',
    length: 9,
    jaw: 0.93,
    eyeHeight: 0.86,
    eyeTilt: 0.13,
    browWeight: 0.75,
  },
  hairstyle: 'longTied',
  hair: hairs.silver,
  outfits: ['whiteCoat', 'studyLamp', 'firstSnow', 'afterHours'],
  glasses: true,
  stance: [4, -100, 'relaxed'],
  looks: 'left',
};

/** Serious crimes, and a weakness for strays. */
const qinShuo: Person = {
  face: {
    skin: skins.tan,
    iris: ['#5e1f2c', '#b0434a', '#ffb08a'],
    brow: '#5a1f30',
    length: 5,
    jaw: 1.07,
    eyeHeight: 0.84,
    eyeTilt: 0.16,
    browWeight: 1.25,
  },
  hairstyle: 'rough',
  hair: hairs.wine,
  outfits: ['blackLeather', 'uniform', 'kitchen', 'offDuty'],
  looks: 'right',
};

/** A student who inherits a case instead of a house. Players choose between three ways she may look. */
const ruanTang: Person = {
  face: { woman: true, skin: skins.fair, iris: ['#4a2f5e', '#9a5da0', '#ffc9e6'], brow: '#7a4c4c', browLift: 2.5 },
  hairstyle: 'waves',
  hair: hairs.cocoa,
  outfits: ['blouse', 'autumnKnit', 'caseCoat'],
  looks: 'left',
};
const withBob: Person = {
  ...ruanTang,
  face: { ...ruanTang.face, iris: ['#23365e', '#4f7fb0', '#b9f0ff'], brow: '#34365a' },
  hairstyle: 'bob',
  hair: hairs.ink,
  outfits: ['autumnKnit', 'blouse', 'caseCoat'],
};
const withPonytail: Person = {
  ...ruanTang,
  face: { ...ruanTang.face, iris: ['#2f5440', '#5f9a70', '#e0ffc0'], brow: '#8a5a3a' },
  hairstyle: 'ponytail',
  hair: hairs.honey,
  outfits: ['caseCoat', 'blouse', 'autumnKnit'],
};

/** In the order of their numbers in the game. */
export const heroes = [linZhiyuan, luXiaochuan, guQingyan, qinShuo] as const;
export const heroines = [ruanTang, withBob, withPonytail] as const;
