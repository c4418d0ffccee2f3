/*
 * Test buttons for a fight of five cards and for the screen after it. They share one made-up
 * result; the lost fight and the one with a clue are copies of it with some fields replaced.
 */
import { deck } from '../../../demo/deck';
import { FormID } from '../../../src/core/ids/FormID';
import { openForm, openWhenLoaded } from '../../../src/core/screens/openForm';
import type { FightResult } from '../../../src/delegate/DelegateFight';
import { DelegateFightFinish } from '../../../src/delegate/DelegateFightFinish';
import { diamonds, good, rose } from '../samples';

/**
 * Turns pairs of card id and score into card states. The quality comes from the demo deck, so an
 * id that the deck lacks throws, and it does so while this module loads, not on a tap.
 */
const team = (...cards: readonly [cardId: number, score: number][]): FightResult['cardStateList'] =>
  cards.map(([cardId, ratiocinationCount]) => ({
    cardId,
    cardQuality: deck[cardId]!.cardQuality,
    ratiocinationCount,
    level: 1,
    isUpgradeLevel: 0,
    hasExp: 0,
    maxExp: 100,
  }));

const won: FightResult = {
  starCount: 3,
  exploreLevelNum: '900,1800,2600',
  cardStateList: team([30, 1240], [11, 620], [16, 540], [10, 310], [13, 80]),
  rewards: [diamonds, good(240001, 500), rose],
  plotId: '1001002',
};
const finish = (result: FightResult) => () => {
  const { Instance: screen } = DelegateFightFinish;
  // The result is handed over in the callback, so init waits until openWhenLoaded calls it.
  openWhenLoaded(screen, () => screen.init(result));
};

export default {
  'Fight: five cards': () => openForm(FormID.DELEGATEFIGHT, won),
  'Fight: won': finish(won),
  'Fight: lost': finish({ ...won, starCount: 0, rewards: [] }),
  'Fight: a clue is found': finish({ ...won, starCount: 2, plotId: '' }),
};
