import { contacts as names } from '../../demo/story/phone.json';
import type { UserPhoneDTO } from '../../src/net/answers/accompany';
import type { Player } from '../machinery/Player';
import { ofHero } from './heroes';

declare module '../machinery/Player' {
  interface Player {
    /** The portrait, background and ringing call of each hero in the player's phone. */
    contacts: { headId: number; backgroundId: number; /** The call that is ringing; 0 for none. */ videoId: number }[];
    /** The card on the phone's home screen; 0 for the default picture. */
    wallPaperId: number;
  }
}

/** The card behind each hero's calls. */
const cards = [1, 11, 19, 20];

export const unchanged: Player['contacts'] = cards.map(backgroundId => ({ headId: 0, backgroundId, videoId: 0 }));

/** The hero's name and portrait, as in every answer of the phone. */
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
