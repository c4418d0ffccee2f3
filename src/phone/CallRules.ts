import { LogUtil } from '../core/util/LogUtil';
import type { VideoSelectionDTO } from '../net/answers/accompany';

/** A line as the server sends it, with the pause before the line and its duration in seconds. */
export interface SubtitleLine {
  text: string;
  delay?: number | string;
  time?: number | string;
}

export interface Subtitles {
  /** The lines in the order in which they show, each with its start in seconds. */
  lines: readonly { text: string; at: number }[];
  /** Duration of all lines together, in seconds. */
  length: number;
}

/** Computes when each line shows. The pause of a line without a duration counts from the beginning of the recording. */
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

/** The subtitles for a part of a call. Empty when this version of the game can't read them; the recording plays all the same. */
export function subtitlesOf({ selectId, selectSubTitle }: VideoSelectionDTO): Subtitles {
  try {
    const written: unknown = JSON.parse(selectSubTitle);
    if (Array.isArray(written)) return timetable(written.filter(line => typeof (line as SubtitleLine | null)?.text === 'string'));
  } catch {
    // A text that is no JSON is logged below, like other unreadable subtitles.
  }
  LogUtil.error(`the subtitles of ${selectId} can't be read: ${selectSubTitle}`);
  return timetable([]);
}

/**
 * Number of parts that the player hears in a whole call: the hero's first one, and one after each reply. Parts that follow the same number
 * of replies have ids of the same length and stand together in the list.
 */
export const levelsOf = (parts: readonly VideoSelectionDTO[]): number =>
  parts.filter(({ selectId }, place) => selectId.length !== (parts[place - 1]?.selectId.length ?? 1)).length;

const IDEOGRAPH = /[\u4e00-\u9fa5]$/;

/** Whether a text is one character too long for its line, and that character is a punctuation mark, which may hang over the end. */
export const hangsOver = (text: string, letters: number): boolean => text.length === letters + 1 && !IDEOGRAPH.test(text);
