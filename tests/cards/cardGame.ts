import type { Player, Start } from '../../server/machinery/Player';
import { CardOperation } from '../../src/cards/CardOperation';
import { CommonParams } from '../../src/core/CommonParams';
import { FormID } from '../../src/core/ids/FormID';
import type { UserCardDTO } from '../../src/net/answers/card';
import { play, type Game } from '../play';

export interface CardGame {
  game: Game;
  /** The player's record on the server. */
  record: Player;
  tap: (target: Parameters<Game['tap']>[0], ms?: number) => Promise<void>;
  /** Opens a card of the player through the list of its hero. */
  openCard: (cardId: number) => Promise<UserCardDTO>;
}

export async function playCards(account: Start): Promise<CardGame> {
  const game = await play({ account });
  const tap: CardGame['tap'] = (target, ms = 400) => game.press(target, ms);
  const record = game.server.player(account);
  const openCard: CardGame['openCard'] = async cardId => {
    const card = record.cards.find(each => each.cardId === cardId)!;
    CardOperation.Instance.removeSelf(); // the list opens at the main hero
    CommonParams.nMainPersonId = card.personId;
    game.open(FormID.CARDOPERATION);
    await game.run(600);
    const { list_card } = CardOperation.Instance;
    const row = (list_card.array as UserCardDTO[]).findIndex(({ cardOrder }) => cardOrder === card.cardOrder);
    list_card.scrollTo(row);
    await game.run(100);
    await tap(list_card.getCell(row)!.img_card, 800);
    return card;
  };
  return { game, record, tap, openCard };
}
