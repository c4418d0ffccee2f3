/*
 * Test buttons for the card previews, for single cards that turn over and for cards that speak.
 * Two helpers build the tap handlers from the numbers of a card, so that a row needs no more than
 * those.
 */
import { CardOperationVoice } from '../../../src/cards/CardOperationVoice';
import { DrawCardShowOneCard } from '../../../src/cards/DrawCardShowOneCard';
import { LoadResource } from '../../../src/common/LoadResource';
import { openForm } from '../../../src/core/screens/openForm';
import { FormID } from '../../../src/core/ids/FormID';
import { stage } from '../../../src/engine/Stage';

/**
 * By the captions below, quality 2 is R, 3 is SR, 4 is SSR and 5 is SP. The flash is on unless a
 * row turns it off, as the R card does.
 */
const show =
  (id: number, cardQuality: number, flash = true) =>
  (): void =>
    DrawCardShowOneCard.Instance.init({ id, cardQuality, isNewCard: 1, type: 1 }, flash, stage);

const speak = (cardId: number, personId: number) => (): void => {
  const player = CardOperationVoice.Instance;
  // filesFor and init get the same card, person and last argument, so that the files loaded belong
  // to what is played.
  LoadResource.Instance.init(player.filesFor({ cardId, personId }, 1), '', () => player.init({ cardId, personId }, 1), player.group);
};

export default {
  'Draw: what all hold': () => openForm(FormID.CARD_PREVIEW, 0),
  'Draw: what he holds': () => openForm(FormID.CARD_PREVIEW, 3),
  'Draw: an SSR turns': show(1, 4),
  'Draw: an SR turns': show(8, 3),
  'Draw: an SP turns': show(30, 5),
  'Draw: an R card': show(16, 2, false),
  'A card speaks': speak(5, 1),
  'Another card speaks': speak(9, 2),
};
