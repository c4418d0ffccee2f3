/** The colours of skin, hair and cloth. Each has a light, a middle and a dark shade and one for outlines, so that they fit together. */
export interface Tones {
  /**
   * In the cloths `night`, `slate` and `denim` this shade, `dark` and `line` are identical and
   * only `base` differs, so a change to one of the three has to be repeated in the others to keep
   * them matched.
   */
  light: string;
  base: string;
  /**
   * Hair uses this shade twice: as part of its own tones and, in the townspeople, as the colour of
   * the brows.
   */
  dark: string;
  /** The colour for outlines: a very dark shade, never black. */
  line: string;
}

export interface SkinTones extends Tones {
  /** The colour for deep shadows, as below the chin. */
  deep: string;
  blush: string;
}

/**
 * `satisfies` checks that both entries have all six colours, yet keeps the exact keys, so
 * `skins.fair` is known to exist.
 */
export const skins = {
  fair: { light: '#fff7f0', base: '#ffe9dd', dark: '#f4c4ba', deep: '#dc969c', line: '#8a4f5c', blush: '#ff9696' },
  tan: { light: '#ffe9d6', base: '#f7d3bb', dark: '#dfa391', deep: '#c07a72', line: '#7a4048', blush: '#f07f76' },
} satisfies Record<string, SkinTones>;

/**
 * The keys serve as a type for the rows of townspeople, so renaming one breaks those rows at
 * compile time. Annotating the constant as a `Record` instead would let any string pass there.
 */
export const hairs = {
  ink: { light: '#8f9fe6', base: '#343a66', dark: '#1b1c36', line: '#12122a' },
  honey: { light: '#ffe2ac', base: '#cd8a55', dark: '#8e4d34', line: '#5c2c24' },
  silver: { light: '#ffffff', base: '#d3d2ee', dark: '#9995c6', line: '#5f5a8c' },
  wine: { light: '#f59c95', base: '#8f3049', dark: '#541a35', line: '#3a1028' },
  cocoa: { light: '#f3c6a4', base: '#8d5a55', dark: '#5a333d', line: '#3e2030' },
  pepper: { light: '#e2e1f2', base: '#86849f', dark: '#55536f', line: '#33314a' },
} satisfies Record<string, Tones>;

/**
 * Names are separate from those of the hairs: `ink` and `wine` occur in both tables with different
 * colours.
 */
export const cloths = {
  night: { light: '#9a99d8', base: '#42426e', dark: '#1f1f3a', line: '#15152a' },
  slate: { light: '#9a99d8', base: '#5b5a92', dark: '#1f1f3a', line: '#15152a' },
  denim: { light: '#9a99d8', base: '#4d5a8c', dark: '#1f1f3a', line: '#15152a' },
  ink: { light: '#7d7da8', base: '#31314a', dark: '#171726', line: '#0e0e1a' },
  violet: { light: '#d3c8ff', base: '#8a81c8', dark: '#4d4585', line: '#2f2a55' },
  white: { light: '#ffffff', base: '#f1f0fc', dark: '#b3aed9', line: '#5b5786' },
  cream: { light: '#ffffff', base: '#f6e9df', dark: '#cdaea4', line: '#7a5a5c' },
  sand: { light: '#fff0da', base: '#d9bd9c', dark: '#9a7a62', line: '#5c4438' },
  wine: { light: '#e08795', base: '#823049', dark: '#421733', line: '#2a0e22' },
  sky: { light: '#eaf3ff', base: '#a6bde8', dark: '#6079b3', line: '#3a4674' },
  rose: { light: '#fff0f4', base: '#efb9cb', dark: '#b8718f', line: '#6e3a55' },
  moss: { light: '#cfe0cf', base: '#7b9686', dark: '#445c56', line: '#26383a' },
  grey: { light: '#dcdde8', base: '#8d90a6', dark: '#4e5069', line: '#2c2e42' },
  brown: { light: '#e2bda0', base: '#8a6250', dark: '#4b3238', line: '#2e1e26' },
  oilcloth: { light: '#fff6c8', base: '#f2c94c', dark: '#b98428', line: '#6d4618' },
  gold: { light: '#fff6d8', base: '#e9c888', dark: '#a87a40', line: '#6e4b2c' },
} satisfies Record<string, Tones>;
