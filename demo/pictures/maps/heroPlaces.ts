import type { Place } from '../scenes';

/** By the heroes' numbers: where their own stories play, the first one most often, and the colour of their light. */
export const placesOfHeroes: readonly { places: readonly Place[]; light: string }[] = [
  { places: ['balcony', 'office', 'library', 'street', 'harbour'], light: '#5c78dc' },
  { places: ['rooftop', 'street', 'cafe', 'platform', 'bar'], light: '#f0a050' },
  { places: ['hospital', 'library', 'park', 'clockTower', 'balcony'], light: '#b3a4ff' },
  { places: ['kitchen', 'bar', 'questioning', 'harbour', 'park'], light: '#e0506e' },
];
