import type { Feature } from '../machinery/Feature';
import { refuse } from '../machinery/refuse';
import { claimRewards, missionStateOf } from '../rules/claims';
import { columnReward, columns, numbersWith, rowReward } from '../rules/grid';
import { heroes } from '../rules/heroes';

const closeTo = { touched: 64, given: 32, met: 5 };
const lessClose = { touched: 12, given: 20, met: 1 };

export const feature: Feature = {
  startData: { togetherBefore: { new: {}, mid: {}, late: { 1: closeTo, 2: lessClose, 3: lessClose, 4: lessClose } } },
  routes: {
    'grid/queryUserGridGameCategoryRewardList': (_, player, world) => ({
      categoryList: columns.map(([, goal], index) => {
        const reward = columnReward(player, index, world);
        const isReward = missionStateOf(player, reward);
        return { categoryId: index + 1, conditionList: heroes.map(() => goal), isReward, categoryRewardList: [...reward.goods] };
      }),
      personList: heroes.map(personId => {
        const reward = rowReward(player, personId, world);
        const isReward = missionStateOf(player, reward);
        return { personId, isReward, personRewardList: [...reward.goods], ...numbersWith(player, personId, world) };
      }),
    }),

    'grid/receivePersonGridReward': ({ personId }, player, world) => {
      if (!heroes.includes(personId)) refuse('2800001', `there is no hero ${personId}`);
      claimRewards(player, [rowReward(player, personId, world)], world, { codes: ['1000008', '2800002'] });
      return { result: true };
    },

    'grid/receiveCategoryGridReward': ({ categoryId }, player, world) => {
      if (!columns[categoryId - 1]) refuse('2800001', `there is no column ${categoryId}`);
      claimRewards(player, [columnReward(player, categoryId - 1, world)], world, { codes: ['1000008', '2800002'] });
      return { result: true };
    },
  },
};
