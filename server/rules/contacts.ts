import type { UserPhoneDTO } from '../../src/net/answers/accompany';
import type { Player } from '../machinery/Player';
import { ofHero } from './heroes';
import { contacts as names } from './phone.json';

declare module '../machinery/Player' {
  interface Player {
    /** How each hero stands in her phone. */
    contacts: { headId: number; backgroundId: number; /** The call with which he rings now, 0 for none. */ videoId: number }[];
    /** The card behind the home screen, 0 while she has chosen none. */
    wallPaperId: number;
  }
}

/** A card of each hero, for the picture behind his calls. */
const cards = [1, 11, 19, 20];

export const unchanged: Player['contacts'] = cards.map(backgroundId => ({ headId: 0, backgroundId, videoId: 0 }));

/** The name and the face that every answer of the phone gives him. */
export const whoIs = ({ contacts }: Player, personId: number) => ({
  personId,
  headId: ofHero(contacts, personId).headId,
  nickName: ofHero(names, personId).nickName,
});

export function contactOf(player: Player, personId: number): UserPhoneDTO {
  const { backgroundId, videoId } = ofHero(player.contacts, personId);
  const { wallPaperId } = player;
  return { ...whoIs(player, personId), backgroundId, wallPaperId, videoId, isPush: videoId ? 0 : 1, showUserPhone: videoId ? 1 : 0 };
}
