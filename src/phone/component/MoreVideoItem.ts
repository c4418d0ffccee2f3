import type { VideoEpisodeDTO } from '../../net/answers/accompany';
import { EpisodeState, MoreMessageItem, type EpisodeGroup } from './MoreMessageItem';

/** State of a call that the hero has yet to make. The player can't open the call before. */
export const TO_RING = 3;

const known: readonly number[] = [EpisodeState.READ, EpisodeState.NEW, EpisodeState.LATER];

/** A call in the list of all calls of a hero. */
export class MoreVideoItem extends MoreMessageItem {
  constructor(group: EpisodeGroup, { videoName, isOpen }: VideoEpisodeDTO) {
    super(group, { messageName: videoName, isOpen: known.includes(isOpen) ? isOpen : EpisodeState.LOCKED });
  }
}
