/*
 * Lays two kinds of noise over a voice that is already calculated, changing the given array and
 * returning it. The air comes first and swells with the voice; the consonants follow, so their
 * noise does not raise the air.
 */
import { memoized } from '../../draw/memoized';
import { add } from '../mix';
import { bandPass, burst, lowPass, noise, withEnvelope } from '../synthesis/noise';
import type { Syllable } from './line';
import type { Mood, Voice } from './people';
import { highest, rate } from './rate';

/** Adds the breath of a voice, and the noise of sharp consonants. */
export function breathe(sound: Float32Array, syllables: readonly Syllable[], voice: Voice, mood: Mood): Float32Array {
  const air = breath(voice.throat);
  const share = voice.air * mood.air * 0.9;
  let follow = 0;
  for (let i = 0; i < sound.length; i++) {
    // A smoothed loudness that closes 0.8% of the gap each sample. It is read before the air is
    // added, so the air does not feed itself.
    follow += (Math.abs(sound[i]!) - follow) * 0.008;
    sound[i]! += air[i % air.length]! * follow * share;
  }
  for (const { at, force, begins, place } of syllables) {
    if (begins === 'voiced') continue;
    const { long, loud } = consonants[begins];
    // 70% of the noise comes before the syllable, 0.063 s for a hissing one, but never before the
    // sound begins.
    const start = Math.max(0, Math.floor((at - long * 0.7) * rate));
    add(sound, consonant(begins, place), { at: start, gain: loud * force * (0.4 + voice.crisp), loops: false });
  }
  return sound;
}

const consonants = { hissing: { long: 0.09, loud: 0.045 }, hard: { long: 0.022, loud: 0.09 } };

/** The few noises of all lines, made once. */
const breath = memoized((throat: number) => halved(bandPass(noise(4, 11), 1900 / throat, 0.6)));
const consonant = memoized((begins: keyof typeof consonants, place: number) => {
  const { long } = consonants[begins];
  return halved(withEnvelope(bandPass(noise(long, place), place, 0.9), burst(long, long * 0.3)));
});
/**
 * The low-pass must come first, or dropping every second sample would fold high noise down into
 * the voice.
 */
const halved = (sound: Float32Array): Float32Array => lowPass(sound, highest).filter((_, i) => i % 2 === 0);
