import type { DelegateRedDotDTO, InteractRedDotDTO, MainRedDotDTO, RewardRedDotDTO } from '../../src/net/answers/redDot';
import { heroes } from '../rules/heroes';
import type { Routes, World } from './Feature';
import type { Player } from './Player';

const commissions = ['showFirstRedDot', 'showSecondRedDot', 'showThirdRedDot', 'showFourthRedDot'] as const;
const rewards = ['showCheckInRedDot', 'showMonthCardRedDot', 'showDailyShopRedDot', 'showPowerGetRedDot'] as const;
const story = ['showMainStoryRedDot'] as const;
/** Red dots of each hero. */
const meeting = ['showGiveGiftRedDot', 'showDecorateRedDot', 'showLevelRewardRedDot', 'showAccompanyRewardRedDot'] as const;
const branch = ['showBranchRedDot'] as const;
const mainRoom = [
  'showAchievementRedDot',
  'showEmailRedDot',
  'showMissionRedDot',
  'showFirstBuy',
  'showNoticeRedDot',
  'hasDeadLineBag',
  'showPhoneMessage',
  'showSevenDayLoginRedDot',
  'showServiceRedDot',
] as const;

type Dot = (typeof commissions | typeof rewards | typeof meeting | typeof mainRoom | typeof story | typeof branch)[number];
type Shows = (player: Player, world: World, personId: number) => boolean;

/** Whether a red dot shows, by its name in the answers. Dots that no feature provides stay off. */
export type RedDots = { [Name in Dot]?: Shows };

/** The routes that return red dots. Several features provide the dots of one answer. */
export function redDotRoutes(redDots: RedDots): Routes {
  const shows = (dot: Dot, ...who: Parameters<Shows>): boolean => {
    try {
      return redDots[dot]?.(...who) ?? false;
    } catch (error) {
      who[1].log(`${dot} broke and stays off: ${String(error)}`); // an error in one feature hides no other dots
      return false;
    }
  };
  const ask = <Name extends Dot>(names: readonly Name[], player: Player, world: World, personId = player.user.selectPersonId) =>
    Object.fromEntries(names.map(name => [name, shows(name, player, world, personId)])) as Record<Name, boolean>;
  const isAny = (dots: object): boolean => Object.values(dots).includes(true);

  /** The red dots of the main story and the four heroes' stories, in the order of their entrances. */
  const storyDots = (player: Player, world: World): boolean[] => [
    isAny(ask(story, player, world)),
    ...heroes.map(hero => isAny(ask(branch, player, world, hero))),
  ];

  return {
    'redDot/queryMainRedDot': ({ personId }, player, world): MainRedDotDTO => ({
      ...ask(mainRoom, player, world, personId),
      // A dot on an entrance shows when any dot on the screens behind it does.
      showPlotRedDot: storyDots(player, world).includes(true),
      showDelegateRedDot: isAny(ask(commissions, player, world)),
      showRewardRedDot: isAny(ask(rewards, player, world)),
      showInteractRedDot: heroes.some(hero => isAny(ask(meeting, player, world, hero))),
    }),
    'redDot/queryPlotRedDot': (_, player, world) => storyDots(player, world).map(Number).join(),
    'redDot/queryDelegateRedDot': (_, player, world): DelegateRedDotDTO => ask(commissions, player, world),
    'redDot/queryRewardRedDot': (_, player, world): RewardRedDotDTO => ask(rewards, player, world),
    'redDot/queryInteractRedDot': (_, player, world): InteractRedDotDTO => ({
      redDotInteractDTOList: heroes.map(hero => ({ personId: hero, ...ask(meeting, player, world, hero) })),
      hasMsg: heroes.some(hero => hero !== player.user.selectPersonId && isAny(ask(meeting, player, world, hero))),
    }),
  };
}
