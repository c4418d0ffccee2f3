import { LogUtil } from '../core/util/LogUtil';
import type { VideoSelectionDTO } from '../net/answers/accompany';

/** As the server writes it: the pause before the line, and the time that it takes. Seconds. */
export interface SubtitleLine {
  text: string;
  delay?: number | string;
  time?: number | string;
}

export interface Subtitles {
  /** The lines with the seconds at which they show, in that order. */
  lines: readonly { text: string; at: number }[];
  /** Seconds that all of them take together. */
  length: number;
}

/** A line without a time of its own counts from the beginning. */
export function timetable(written: readonly SubtitleLine[]): Subtitles {
  let length = 0;
  const lines = written.map(({ text, delay, time }) => {
    const [pause, seconds] = [Number(delay) || 0, Number(time) || 0];
    const at = pause + (seconds ? length : 0);
    length += pause + seconds;
    return { text, at };
  });
  return { lines: lines.sort((a, b) => a.at - b.at), length };
}

/** What is said in a part of the call. Nothing when this version of the game can't read it; he can be heard all the same. */
export function subtitlesOf({ selectId, selectSubTitle }: VideoSelectionDTO): Subtitles {
  try {
    const written: unknown = JSON.parse(selectSubTitle);
    if (Array.isArray(written)) return timetable(written.filter(line => typeof (line as SubtitleLine | null)?.text === 'string'));
  } catch {
    // It is named below.
  }
  LogUtil.error(`the subtitles of ${selectId} can't be read: ${selectSubTitle}`);
  return timetable([]);
}

/** How often somebody speaks until the call is over. The parts come level by level, and the ids of a level are equally long. */
export const levelsOf = (parts: readonly VideoSelectionDTO[]): number =>
  parts.filter(({ selectId }, place) => selectId.length !== (parts[place - 1]?.selectId.length ?? 1)).length;

const IDEOGRAPH = /[\u4e00-\u9fa5]$/;

/** A text that is one sign too long stays in its line if that is no more than a full stop. */
export const hangsOver = (text: string, letters: number): boolean => text.length === letters + 1 && !IDEOGRAPH.test(text);
