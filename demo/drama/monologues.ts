/** Monologues of the heroes, for voice cards and for the dreamland. The screen shows each line while it is spoken. */
import type { Section } from './screenplay';
import { spoken } from './voices';
import type { VoicedLine, Wanted } from './wanted';

/** Seconds between two lines. */
const PAUSE = 0.9;

export const isMonologue = ({ title }: Section): boolean => title.endsWith('（独白）');

interface Kind {
  captions: string;
  clip: string;
  /** The sound id of the clip. */
  sound: string;
}

/**
 * The files of a monologue, by the first word of its id. The number is that of the card or dream: "5_1" is the first monologue of card 5.
 */
const kinds: Readonly<Record<string, (number: string) => Kind>> = {
  card: number => ({
    captions: `voice/card_voice/card_${number}.json`,
    clip: `res/sound/card_polt/${number}.mp3`,
    sound: `card_voice_${number}`,
  }),
  dream: number => ({
    captions: `voice/captions_${number}.json`,
    clip: `res/sound/dream_voice/${number}.mp3`,
    sound: `dreamLand_${number}`,
  }),
};

interface Monologue {
  id: string;
  file: string;
  files: Kind;
  texts: Record<string, string>;
  captions: { txt: string; time: number }[];
  sound: Wanted['monologues'][string];
  faults: string[];
}

export function monologueOf({ id, title, intro = '', file, branches }: Section): Monologue {
  const captions: Monologue['captions'] = [];
  const lines: (VoicedLine & { at: number })[] = [];
  const faults: string[] = [];
  let at = 0;
  for (const { does, at: row } of branches[0]!.lines) {
    const said = does.kind === 'speech' ? spoken(does) : undefined;
    if (!said) {
      faults.push(`${file}:${row}: in a monologue only he speaks`);
      continue;
    }
    const { line, seconds } = said;
    lines.push({ ...line, at: at + PAUSE / 3 });
    const time = Math.round((seconds + PAUSE) * 1000);
    captions.push({ txt: line.text, time });
    at += time / 1000;
  }
  // The last caption stays until the end of the clip.
  const seconds = Math.ceil(at + 0.5);
  if (captions.length) captions.at(-1)!.time += Math.round((seconds - at) * 1000);
  const [, kind, number] = /^([a-z]+)_(.+)$/.exec(id)!;
  const texts = kind === 'dream' ? { [`dreamLand_${number}`]: title.replace('（独白）', ''), [`dreamLand_intro_${number}`]: intro } : {};
  return { id, file, files: kinds[kind!]!(number!), texts, captions, sound: { seconds, lines }, faults };
}
