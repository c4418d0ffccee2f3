import type { VideoEpisodeDTO } from '../../net/answers/accompany';
import { EpisodeState, MoreMessageItem, type Group } from './MoreMessageItem';

/** He will still call. Until then it can't be opened. */
export const TO_RING = 3;

const known: readonly number[] = [EpisodeState.READ, EpisodeState.NEW, EpisodeState.LATER];

/** A call among all that he has for her. */
export class MoreVideoItem extends MoreMessageItem {
  constructor(group: Group, { videoName, isOpen }: VideoEpisodeDTO) {
    super(group, { messageName: videoName, isOpen: known.includes(isOpen) ? isOpen : EpisodeState.LOCKED });
  }
}
