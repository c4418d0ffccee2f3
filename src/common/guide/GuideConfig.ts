import { HelpID } from '../../core/ids/HelpID';

/**
 * A step of a guide. The screen has a marker, hidden or transparent, over the control to use, so the frame follows the screen's layout. To
 * add a step: put a marker into the screen's view, name it here, and call `Help.Instance.nextStep` in the screen when the player has done
 * what the step asks for.
 */
export interface GuideStep {
  /** The name of the screen. It may lie anywhere in the display tree. */
  readonly layerName: string;
  /** The marker: a field of the screen. */
  readonly controlName: string;
  /** 1 shows a ring in place of the rectangular frame. */
  readonly maskType?: 1;
  /** The step only explains the control: a tap on it continues the guide and does nothing else. */
  readonly showLabel?: true;
  /** The step gives a reward, and ends when the player closes the pop-up that shows it. */
  readonly rewardBox?: 'ShowReward' | 'ShowRewardCard';
  // Position of the step's title in points of the stage. Without any of the fields `tip…`, the step has no title.
  readonly tipX?: number;
  readonly tipY?: number;
  readonly tipLeft?: number;
  readonly tipRight?: number;
  readonly tipTop?: number;
  /** Distance between the middle of the title and that of the stage. */
  readonly tipCenterX?: number;
  readonly tipCenterY?: number;
}

type Steps = readonly GuideStep[];

const steps = {
  [HelpID.helpNone]: [],
  [HelpID.preface_ex]: [{ layerName: 'PlotMainChapter', controlName: 'img_help_plot' }],
  [HelpID.plot_fight]: [
    { layerName: 'PlotMainChapter', controlName: 'img_help_reward', maskType: 1, tipX: 318, tipY: 514 },
    { layerName: 'PlotMainChapter', controlName: 'img_help_reward_card', rewardBox: 'ShowRewardCard', maskType: 1, tipX: 212, tipY: 461 },
    { layerName: 'PlotMainChapter', controlName: 'img_help_plot_fight' },
    { layerName: 'DelegateInfo', controlName: 'img_help_mask' },
    { layerName: 'DelegateFightReady', controlName: 'img_help_mask', showLabel: true, tipCenterX: 0, tipY: 360 },
    { layerName: 'DelegateFightReady', controlName: 'img_help_mask_ex', showLabel: true, tipCenterX: 300, tipY: 360 },
    { layerName: 'DelegateFightReady', controlName: 'img_help_card', tipCenterX: 0, tipY: 432 },
    { layerName: 'DelegateFightReady', controlName: 'img_help_fight', tipCenterX: 394, tipY: 253 },
    { layerName: 'PlotMainChapter', controlName: 'img_help_1_4' },
  ],
  [HelpID.tree_map_ex]: [],
  [HelpID.hero_forst_new]: [],
  [HelpID.new_branch_polt]: [
    { layerName: 'PlotMainChapter', controlName: 'img_help_back', tipX: 135, tipY: 105 },
    { layerName: 'PlotEntranceMain', controlName: 'img_help_back' },
    { layerName: 'MainRoom', controlName: 'img_help_herofost', maskType: 1, tipRight: 400, tipY: 351 },
    { layerName: 'ChuyouHeroFoster', controlName: 'img_help_feel', tipX: 462, tipY: 175 },
    { layerName: 'ChuyouHeroFoster', controlName: 'img_help_feel_reward', maskType: 1, tipRight: 481, tipY: 355 },
    { layerName: 'ShowFeelReward', controlName: 'img_help_get_reward', maskType: 1 },
    { layerName: 'ChuyouHeroFoster', controlName: 'img_help_gift', maskType: 1, tipRight: 586, tipY: 132 },
    { layerName: 'GiftBoxNew', controlName: 'img_help_gift', tipRight: 586, tipY: 132 },
    { layerName: 'GiveGiftAlert', controlName: 'img_help_send_gift' },
    { layerName: 'GiftBoxNew', controlName: 'img_help_count', tipRight: 153, tipY: 100 },
    { layerName: 'MainRoom', controlName: 'img_help_plot', maskType: 1 },
    { layerName: 'PlotEntranceMain', controlName: 'img_help_branch', showLabel: true, tipCenterX: 0, tipY: 350 },
  ],
  [HelpID.hero_cloth]: [
    { layerName: 'ChuyouHeroFoster', controlName: 'img_help_cloth', maskType: 1 },
    { layerName: 'Good_list', controlName: 'img_help_choose' },
    { layerName: 'Good_list', controlName: 'img_help_material', showLabel: true, tipCenterX: -260, tipY: 370 },
    { layerName: 'Good_list', controlName: 'img_help_back' },
    { layerName: 'ChuyouHeroFoster', controlName: 'img_help_back' },
    { layerName: 'MainRoom', controlName: 'img_help_weituo', maskType: 1 },
    { layerName: 'DelegateMainNew', controlName: 'img_help_type_4', showLabel: true, tipCenterX: 0, tipY: 370 },
  ],
  [HelpID.card_star]: [
    { layerName: 'MainRoom', controlName: 'img_help_shiyue', maskType: 1 },
    { layerName: 'CardOperation', controlName: 'img_help_card' },
    { layerName: 'CardHandleMain', controlName: 'img_help_star_btn' },
    { layerName: 'CardHandleMain', controlName: 'img_help_star_material', showLabel: true, tipCenterX: -250, tipY: 400 },
    { layerName: 'CardHandleMain', controlName: 'img_help_voice', showLabel: true, tipCenterX: 0, tipY: 280 },
    { layerName: 'CardHandleMain', controlName: 'img_help_back' },
    { layerName: 'CardOperation', controlName: 'img_help_back' },
    { layerName: 'MainRoom', controlName: 'img_help_weituo', maskType: 1 },
    { layerName: 'DelegateMainNew', controlName: 'img_help_type_2', showLabel: true, tipCenterX: -378, tipY: 336 },
  ],
  [HelpID.hero_forst_ex]: [],
  [HelpID.show_gift]: [],
  [HelpID.return_gift]: [],
  [HelpID.compound_gift]: [
    { layerName: 'ChuyouHeroFoster', controlName: 'img_help_gift', maskType: 1 },
    { layerName: 'GiftBoxNew', controlName: 'img_help_compound', tipRight: 586, tipY: 523 },
    { layerName: 'GiftBoxNew', controlName: 'img_help_gift', showLabel: true, tipRight: 586, tipY: 523 },
    { layerName: 'GiftBoxNew', controlName: 'img_help_compound_ex', rewardBox: 'ShowReward', tipRight: 200, tipY: 80 },
    { layerName: 'GiftBoxNew', controlName: 'img_help_orange', tipRight: 42, tipY: 400 },
    { layerName: 'GiftBoxNew', controlName: 'img_help_gift', showLabel: true, tipRight: 586, tipY: 380 },
    { layerName: 'GiftBoxNew', controlName: 'img_help_ticket', showLabel: true, tipRight: 586, tipY: 523 },
    { layerName: 'GiftBoxNew', controlName: 'img_help_compound_ex', rewardBox: 'ShowReward' },
    { layerName: 'GiftBoxNew', controlName: 'img_help_back' },
    { layerName: 'ChuyouHeroFoster', controlName: 'img_help_back' },
    { layerName: 'MainRoom', controlName: 'img_help_weituo', maskType: 1 },
    { layerName: 'DelegateMainNew', controlName: 'img_help_type_3', showLabel: true, tipCenterX: 49, tipY: 323 },
  ],
  [HelpID.draw_card_ex]: [
    { layerName: 'PlotMainChapter', controlName: 'img_help_reward', tipX: 318, tipY: 514 },
    { layerName: 'PlotMainChapter', controlName: 'img_help_reward_get', rewardBox: 'ShowReward' },
    { layerName: 'PlotMainChapter', controlName: 'img_help_back', tipX: 135, tipY: 105 },
    { layerName: 'PlotEntranceMain', controlName: 'img_help_back' },
    { layerName: 'MainRoom', controlName: 'img_help_card', maskType: 1 },
    { layerName: 'DrawCardNew', controlName: 'img_help_draw', maskType: 1, tipCenterX: 35, tipY: 428 },
    { layerName: 'MainRoom', controlName: 'img_help_shiyue', maskType: 1, tipRight: 400, tipY: 351 },
  ],
  [HelpID.cat_main]: [
    { layerName: 'CatMain', controlName: 'img_help_grass', showLabel: true, tipX: 60, tipY: 330 },
    { layerName: 'CatMain', controlName: 'img_help_grass', rewardBox: 'ShowReward', tipX: 60, tipY: 330 },
    { layerName: 'CatMain', controlName: 'img_help_food', maskType: 1, tipCenterX: -116, tipY: 375 },
    { layerName: 'CatBag', controlName: 'img_help_food', tipRight: 300, tipY: 461 },
    { layerName: 'GiftBuy', controlName: 'img_help_buy', rewardBox: 'ShowReward' },
    { layerName: 'CatBag', controlName: 'img_help_food', tipRight: 300, tipY: 360 },
    { layerName: 'CatMain', controlName: 'img_help_back', tipX: 260, tipY: 300 },
    { layerName: 'CatMain', controlName: 'img_help_touch_cat', tipCenterX: 20, tipY: 225 },
    { layerName: 'CatMain', controlName: 'img_help_touch_cat_ex', tipCenterX: 0, tipY: 180 },
    { layerName: 'CatMain', controlName: 'img_help_back' },
    { layerName: 'CatMain', controlName: 'img_help_cat_mood', showLabel: true, tipCenterX: 0, tipY: 200 },
    { layerName: 'CatMain', controlName: 'img_help_earth', maskType: 1, showLabel: true, tipRight: 400, tipY: 500 },
  ],
  [HelpID.phone_notify]: [{ layerName: 'PhoneDialogUI', controlName: 'img_accept_help', maskType: 1, tipRight: 450, tipTop: 101 }],
  [HelpID.phone_waiting]: [{ layerName: 'WaitingUI', controlName: 'img_accept_help', maskType: 1, tipRight: 450, tipTop: 101 }],
  [HelpID.phone_call]: [],
  [HelpID.phone_launcher]: [
    { layerName: 'LauncherUI', controlName: 'img_tel_help', showLabel: true, tipRight: 250, tipTop: 70 },
    { layerName: 'LauncherUI', controlName: 'img_msg_help', showLabel: true, tipRight: 250, tipTop: 70 },
    { layerName: 'LauncherUI', controlName: 'img_mem_help', showLabel: true, tipRight: 250, tipTop: 70 },
    { layerName: 'LauncherUI', controlName: 'img_shop_help', showLabel: true, tipRight: 250, tipTop: 70 },
  ],
  [HelpID.new_weituo]: [
    { layerName: 'PlotMainChapter', controlName: 'img_help_back', tipX: 135, tipY: 105 },
    { layerName: 'PlotEntranceMain', controlName: 'img_help_back' },
    { layerName: 'MainRoom', controlName: 'img_help_shiyue', maskType: 1 },
    { layerName: 'CardOperation', controlName: 'img_help_card', tipCenterX: 130, tipY: 300 },
    { layerName: 'CardHandleMain', controlName: 'img_help_level', showLabel: true, tipCenterX: -200, tipY: 370 },
    { layerName: 'CardHandleMain', controlName: 'img_help_back' },
    { layerName: 'CardOperation', controlName: 'img_help_back' },
    { layerName: 'MainRoom', controlName: 'img_help_weituo', maskType: 1, tipRight: 400, tipY: 351 },
    { layerName: 'DelegateMainNew', controlName: 'img_help_mask', tipCenterX: 0, tipY: 310 },
    { layerName: 'DelegateList', controlName: 'img_help_mask', tipCenterX: 0, tipY: 310 },
    { layerName: 'DelegateInfoMain', controlName: 'img_help_mask' },
    { layerName: 'DelegateInfo', controlName: 'img_help_mask' },
  ],
  [HelpID.phone_more]: [{ layerName: 'TelephoneUI', controlName: 'phone_more_help', showLabel: true, tipLeft: 50, tipTop: 130 }],
  [HelpID.phone_more_list]: [
    { layerName: 'PhoneMoreUI', controlName: 'message_more_list_help', maskType: 1, showLabel: true, tipCenterX: 0, tipCenterY: 0 },
  ],
  [HelpID.message_more]: [{ layerName: 'MessageNewUI', controlName: 'message_more_help', showLabel: true, tipLeft: 50, tipTop: 130 }],
  [HelpID.message_more_list]: [
    { layerName: 'MessageMoreUI', controlName: 'message_more_list_help', maskType: 1, showLabel: true, tipCenterX: 0, tipCenterY: 0 },
  ],
} as const satisfies Record<HelpID, Steps>;

type Step = (typeof steps)[HelpID][number];
/** The screen and marker of a step: "DrawCardNew.img_help_draw". */
export type StepName = Step extends infer Each extends GuideStep ? `${Each['layerName']}.${Each['controlName']}` : never;

export const nameOf = ({ layerName, controlName }: GuideStep): string => `${layerName}.${controlName}`;

export const GuideConfig = {
  /** The steps of every guide, by its `HelpID`. */
  guideSteps: Object.assign(
    Array.from({ length: 38 }, (): Steps => []),
    steps,
  ),
};
