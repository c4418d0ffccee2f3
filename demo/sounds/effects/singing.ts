/** What people sing, hum or play alone. The heroine misses notes, which many dialogues mention. */
import { aria, concertina, girl, humming, tenor, type Instrument } from '../instruments';
import { staged, type Cue, type Sound } from '../mix';
import { rooms } from '../room';
import { melody, type Note } from '../score';
import { amplified, bandPass, noise, sum, withEnvelope } from '../synthesis/noise';
import { through } from '../synthesis/pulses';

interface Manner {
  voice?: Instrument;
  /** Seconds of a step. */
  step?: number;
  /** Half tones by which the singer misses a note. */
  misses?: (note: Note, i: number) => number;
  /** The volume from 0 to 1, at a time in steps. */
  passes?: (at: number) => number;
}

/** A voice slides from note to note. */
function sung(line: string, { voice = humming, step = 0.27, misses = () => 0, passes = () => 1 }: Manner): Cue[] {
  let from: number | undefined;
  return melody(line).map((note, i) => {
    const frequency = note.frequency * 2 ** (misses(note, i) / 12);
    const sound = voice(frequency, note.length * step, note.force, from);
    from = frequency;
    return { sound, seconds: note.at * step, volume: passes(note.at) };
  });
}

const alone = (line: string, manner: Manner = {}): Sound => staged(sung(line, manner), { room: rooms.chamber, tail: 0.5, loud: -24 });

/** A man hums the beginning of the song that the whole town knows, and walks on. */
export const hum = (): Sound =>
  alone('D3 - B3 - A3 G3 - - | A3 - - F#3 - - D3 - | E3 - C4 - B3 A3 B3 - | G3 - - - - -', { step: 0.24, passes: at => 1 - at / 34 });

const lastVerse = 'D3 - B3 - - - A3 - | G3 - - - - - D3 - |';

/** A man hums the last verse, whose words he has never learnt. */
export const humLastVerse = (): Sound => alone(`${lastVerse} E3 - C4 - - - B3 - | A3 - - - - -`);

/** He has found the words of a line, and tries them softly. */
export const hisLastVerse = (): Sound => alone(lastVerse, { voice: tenor });

/** The father plays the first line of his song on the accordion. */
export const accordionSong = (): Sound =>
  alone('D4 - B4 - A4 G4 - - | A4 - - F#4 - - D4 - | E4 - C5 - B4 A4 B4 - | G4 - - - - -', { voice: concertina });

/** A man hums how the heroine once said "eat first" into a telephone: three notes that sink, the last one short. */
export const eatFirst = (): Sound => alone('A3 - - F#3 - - D3 .', { step: 0.2 });

/** The same three words in the tune of a man who is not tired: they rise. */
export const eatFirstRising = (): Sound => alone('D3 - - F#3 - - A3 - -', { step: 0.2 });

/** The first line of the song that the whole town knows, one note for each word. */
const lostOnes = 'D4 - B4 - A4 G4 - - | A4 - - F#4 - - D4 - - -';

/** 陆小川 sings this line without a guitar. */
export const hisSong = (): Sound => alone(lostOnes.replaceAll('4', '3'), { voice: tenor, step: 0.24 });

/** He sings about hot bath water into a telephone. */
export const bathSong = (): Sound =>
  staged(
    sung('G3 A3 B3 A3 | D4 B3 A3 - | B3 A3 G3 - - -', { voice: tenor, step: 0.25 }).map(cue => ({
      ...cue,
      sound: bandPass(cue.sound, 1100, 0.8),
    })),
    { tail: 0.3, loud: -25 },
  );

/** Somebody sings without a voice: only the breath has the pitch of the note. */
const whispering: Instrument = (frequency, seconds) => {
  const air = noise(seconds, Math.round(frequency * 10));
  const pitch = sum(...[2, 3, 4].map((partial, i) => amplified(bandPass(air, frequency * partial, 16), 1.6 - i * 0.4)));
  const mouth = amplified(bandPass(air, 2600, 1.2), 0.22);
  return withEnvelope(sum(pitch, mouth), through([0, 0], [0.06, 1], [seconds * 0.8, 0.5], [seconds, 0]));
};

/** Eleven old women sing the line in the library, where only whispering is allowed. */
export const whisperedSong = (): Sound =>
  staged(
    Array.from({ length: 11 }, (_, i) => {
      const late = ((i * 4) % 11) * 0.012;
      const singing = sung(lostOnes, { voice: whispering, misses: (_, note) => Math.sin(i * 4 + note) * 0.25 });
      return singing.map((cue): Cue => ({ ...cue, seconds: cue.seconds + late, side: (i - 5) * 0.14 }));
    }).flat(),
    { room: rooms.chamber, tail: 0.7, loud: -31 },
  );

/** The heroine sings a line of the song. Its highest notes lie between two keys of a piano. */
export const herSong = (): Sound =>
  alone('G4 - B4 - D5 - C5 B4 | C5 - - - G4 - - -', { voice: girl, misses: ({ frequency }) => (frequency > 480 ? -0.55 : 0) });

/** The heroine sings a single note, which no piano has. */
export const herNote = (): Sound => alone('B4 - - - -', { voice: girl, misses: () => -0.5 });

/** The heroine hums the tune of the water cart. The third note should be higher. */
export const herCartTune = (): Sound => alone('D4 D4 B4 - - - A4 G4 - -', { step: 0.24, misses: (_, i) => (i === 2 ? -1.6 : 0) });

/** A line of the opera of `house.ts`, for a woman and for a man. */
const [high, low] = ['E4 - - G4 A4 - - - | G4 E4 D4 - A3 - - -', 'E3 - - G3 A3 - - - | G3 E3 D3 - A2 - - -'] as const;

/** The heroine sings a line of the opera: the high notes stay too low, and the low ones too high. */
export const herAria = (): Sound => alone(high, { voice: girl, misses: ({ frequency }) => -6 * Math.log2(frequency / 340) });

/** One neighbour begins the line, and the whole house joins in. */
export const ariaOfTheHouse = (): Sound =>
  staged(
    [humming, girl, humming, aria, girl, humming, girl].flatMap((voice, i) => {
      const line = voice === humming ? low : high;
      const late = ((i * 3) % 7) * 0.035;
      const singing = sung(line, { voice, misses: (_, note) => Math.sin(i * 4 + note) * 0.3, passes: at => (i && at < 4 ? 0 : 0.6) });
      return singing.map((cue): Cue => ({ ...cue, seconds: cue.seconds + late, side: (((i * 3) % 7) - 3) * 0.28 }));
    }),
    { room: rooms.chamber, tail: 0.7, loud: -21 },
  );

/** A child who rides past on a bicycle sings the same line, and goes on singing behind the corner. */
export const childSong = (): Sound =>
  alone('C5 - E5 - G5 - F5 E5 | F5 - - - C5 - - - | C5 - E5 - G5 - F5 E5', { voice: girl, step: 0.19, passes: at => 1 - at / 26 });

/** A man hums more of that opera over the dishes, no better than she. */
export const hisAria = (): Sound =>
  alone('E3 - - G3 A3 - - - | G3 A3 G3 E3 D3 - - - | E3 - G3 E3 D3 - A2 -', {
    misses: ({ frequency }, i) => (i % 3 === 1 ? 0.7 : -5 * Math.log2(frequency / 170)),
  });
