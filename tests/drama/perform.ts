import { vi } from 'vitest';
import { CommonParams } from '../../src/core/CommonParams';
import type { DramaFile } from '../../src/core/dramas/DramaItem';
import { DramaQuery } from '../../src/core/dramas/DramaQuery';
import { SpineQuery } from '../../src/core/tables/SpineQuery';
import { Chapter } from '../../src/drama/Chapter';
import { files } from '../../src/engine/files';
import { loader } from '../../src/engine/Loader';
import { play, type Game } from '../play';

interface Options {
  /** Progress of the player. */
  account?: 'new' | 'mid' | 'late';
  /** Style of the dialogue: 1 is night, 2 is paper. */
  style?: number;
  id?: string;
  /** Further dramas to which this drama leads, by id. */
  others?: Record<string, DramaFile>;
}

/** A drama written by a test, played on the real stage. */
export interface Performance {
  game: Game;
  chapter: Chapter;
  /** The visible part of the current line. */
  readonly line: string;
  /** Taps the scene, then waits `ms` milliseconds. */
  tap: (ms?: number) => Promise<void>;
  /** Completes the current line and goes on to the next step. */
  next: () => Promise<void>;
}

export async function perform(
  drama: DramaFile,
  { account = 'mid', style = 1, id = '100', others = {} }: Options = {},
): Promise<Performance> {
  const game = await play({ account });
  const { GetDramaDatas } = DramaQuery.prototype;
  publish(others);
  vi.spyOn(DramaQuery.Instance, 'GetDramaDatas').mockImplementation(key => {
    if (key === id) return drama;
    return key in others ? (loader.has(pathOf(key)) ? others[key] : undefined) : GetDramaDatas.call(DramaQuery.Instance, key);
  });
  CommonParams.sectionDiscRead = id;
  loadFigures(drama);
  await game.run(50);
  const chapter = Chapter.Instance;
  chapter.init(id, style, false);
  await game.run(1000);

  const tap = async (ms = 100): Promise<void> => {
    game.tapAt(780, 300);
    await game.run(ms);
  };
  const next = async (): Promise<void> => {
    if (chapter.dialogue.isTyping) await tap();
    await tap(400);
  };
  return {
    game,
    chapter,
    tap,
    next,
    get line() {
      const { text, shownLetters } = chapter.dreamText;
      return Array.from(text).slice(0, shownLetters).join('');
    },
  };
}

const pathOf = (drama: string): string => `others/${drama}.json`;

/** Gives the other dramas files of their own, which have to be loaded like those of the game. */
function publish(others: Record<string, DramaFile>): void {
  const { GetDramaUrl } = DramaQuery.prototype;
  const { read } = files.machine;
  vi.spyOn(DramaQuery.Instance, 'GetDramaUrl').mockImplementation(key =>
    key in others ? pathOf(key) : GetDramaUrl.call(DramaQuery.Instance, key),
  );
  files.machine.read = async (path, options) => (path.startsWith('others/') ? new TextEncoder().encode('{}').buffer : read(path, options));
}

/** Loads the figures of a drama, as the loading screen does. */
function loadFigures(drama: DramaFile): void {
  const roles = Object.values(drama).flatMap(steps => steps.map(({ roleImg = '' }) => roleImg.split(',')[0]!));
  for (const figure of new Set(roles.filter(role => role.startsWith('sp_')))) {
    const url = SpineQuery.QuerySpine(figure);
    loader.load([{ url, type: 'buffer' }, url.replace('.sk', '.png')], { group: 'Chapter' });
  }
}
