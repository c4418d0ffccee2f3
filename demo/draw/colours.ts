/** The colours of the game, written `#rrggbb`. Use these before you mix new ones. */

/** Mixes two colours. `amount` 0 is the first one, 1 the second. */
export function mix(from: string, to: string, amount: number): string {
  const target = channels(to);
  return fromChannels(channels(from).map((value, i) => value + (target[i]! - value) * amount));
}

export const faded = (color: string, alpha: number): string => `rgba(${channels(color).join()},${alpha})`;

/** Red, green and blue of a colour, each from 0 to 255. */
export const channels = (color: string): Channels => [1, 3, 5].map(at => parseInt(color.slice(at, at + 2), 16)) as unknown as Channels;
export type Channels = readonly [red: number, green: number, blue: number];

export const fromChannels = (values: readonly number[]): string =>
  `#${values.map(value => Math.round(value).toString(16).padStart(2, '0')).join('')}`;

/** Gradients of the interface, from light to dark. */
export const tones = {
  paper: ['#fcfbff', '#eff0ff', '#dfdcf8'],
  night: ['#66629c', '#45436f', '#32314a'],
  violet: ['#c9bcff', '#9787ec', '#7563cf'],
  white: ['#ffffff', '#f1efff', '#d9d5f6'],
  gold: ['#fff0c8', '#f4cd85', '#dda257'],
  rose: ['#ffd3de', '#f58fa8', '#de6488'],
  off: ['#dddce9', '#c9c8da', '#b5b4cb'],
  goldLine: ['#fff3d2', '#d8b273', '#fbe7b8', '#b98f52'],
} as const;

/** Colours of card and item qualities, beginning with quality 1, from light to dark. */
export const qualityTones = [
  ['#dfeaff', '#8fb0e6', '#4d6aae'],
  ['#ecdfff', '#a98df0', '#5f47b4'],
  ['#fff2c9', '#f0b95f', '#b0702c'],
  ['#ffe0ec', '#f283ae', '#9a3f8e'],
  ['#e2fff6', '#74d6cf', '#3a7796'],
] as const;

export const colours = {
  text: '#34334c',
  secondText: '#8481ad',
  /** The outline of paper. No outline in the game is black. */
  paperLine: '#b4a6ee',
  moonlight: '#f1ebff',
  lamplight: '#ffbe8a',
  shadow: '#14132c',
} as const;
