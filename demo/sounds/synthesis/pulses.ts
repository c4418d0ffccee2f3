/** Pulses with a moving pitch and the resonances that shape them, for the sounds of throats, hinges and engines. */
import { seededRandom } from '../../draw/random';
import { amplified, bandPass, sum, type Curve } from './noise';
import { rate, silence } from './rate';

/** A curve through points of time and value, with smooth bends. Before the first and after the last point it is level. */
export const through =
  (...points: readonly (readonly [time: number, value: number])[]): Curve =>
  time => {
    const next = points.findIndex(([at]) => at > time);
    if (next <= 0) return points.at(next)![1];
    const [[from, before], [to, after]] = [points[next - 1]!, points[next]!];
    const way = (time - from) / (to - from);
    return before + (after - before) * way * way * (3 - 2 * way);
  };

/** One pulse for each period of the pitch. `rough`: how irregular the periods are, from 0 to 1. */
export function pulses(seconds: number, pitch: Curve, rough = 0): Float32Array {
  const random = seededRandom(Math.round(seconds * 1000));
  const sound = silence(seconds);
  let [phase, period] = [0, 1];
  for (let i = 0; i < sound.length - 1; i++) {
    const turn = pitch(i / rate) / rate;
    phase += turn;
    if (phase < period) continue;
    phase -= period;
    period = 1 + (random() - 0.5) * rough;
    // The pulse lies between two samples, or a high pitch would sound rough.
    const late = 1 - Math.min(1, phase / turn);
    sound[i]! += 1 - late;
    sound[i + 1]! += late;
  }
  return sound;
}

type Resonance = readonly [middle: number | Curve, sharp: number, loud: number];

/** A sound as it is heard through a mouth or a body with these resonances. */
export const resounding = (sound: Float32Array, ...places: readonly Resonance[]): Float32Array =>
  sum(...places.map(([middle, sharp, loud]) => amplified(bandPass(sound, middle, sharp), loud)));
