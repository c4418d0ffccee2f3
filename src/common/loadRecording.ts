import { EventManager } from '../core/EventManager';
import { EventName } from '../core/ids/EventName';
import { undisturbedThisTime } from '../core/undisturbed';
import type { FileItem } from '../engine/Loader';
import { LoadResource } from './LoadResource';

interface Recording {
  files: readonly (string | FileItem)[];
  /** The text of the loading screen. */
  text: string;
  /** The loader's group for the files. */
  group: string;
}

/**
 * Loads a recording that the player listens to, and then calls `begin`. No call rings meanwhile, and the notice of an earlier one hides, since
 * a hero whose call the player accepts would talk at the same time. The screen of the recording shows the notice again when it closes.
 */
export function loadRecording({ files, text, group }: Recording, begin: () => void): void {
  EventManager.SendEvent(EventName.HIDE_PHONE_NOTIFY);
  const givenUp = (): void => EventManager.SendEvent(EventName.SHOW_PHONE_NOTIFY);
  LoadResource.Instance.init(files, text, begin, group, givenUp);
  undisturbedThisTime(LoadResource.Instance);
}
