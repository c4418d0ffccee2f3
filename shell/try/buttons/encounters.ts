/*
 * Test buttons for the screens of the encounters, with rewards and counts made up here, so that
 * they do not depend on how far the player has come.
 */
import { FormID } from '../../../src/core/ids/FormID';
import { openForm } from '../../../src/core/screens/openForm';
import type { PersonTimesInfoDTO } from '../../../src/net/answers/dates';
import { diamonds, good } from '../samples';

const rewardList = [diamonds, good(530001, 5), good(530001, 10)];
/**
 * The thresholds, states and rewards have three entries for each hero. The first hero's 34 has
 * passed 10 and 30 but not 50, and only the last state is 0; the third hero's 4 has passed none,
 * and all three are 0.
 */
const heroes: PersonTimesInfoDTO[] = [
  { personId: 1, times: '10,30,50', isRewardList: '1,2,0', hasTimes: 34, rewardList },
  { personId: 2, times: '10,30,50', isRewardList: '2,0,0', hasTimes: 25, rewardList },
  { personId: 3, times: '10,30,50', isRewardList: '0,0,0', hasTimes: 4, rewardList },
  { personId: 4, times: '10,30,50', isRewardList: '1,1,1', hasTimes: 12_000, rewardList },
];

export default {
  'Encounters: what he has lost': () => openForm(FormID.EXCHANGECLOTHE),
  'Encounters: with each of them': () => openForm(FormID.SHOWSWEETCHIP, heroes),
  'Encounters: the gift for every stone': () => openForm(FormID.SHOWSWEETGOOD, [diamonds, good(530001, 10), good(280001)]),
  'Encounters: the gift, opened': () => openForm(FormID.SHOWSWEETGOOD, [diamonds, good(530001, 10)], true),
};
