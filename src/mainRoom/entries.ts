import { CommonParams } from '../core/CommonParams';
import type { PlainFormID } from '../core/screens/Form';
import { openForm } from '../core/screens/openForm';
import { FormID } from '../core/ids/FormID';
import { FunOpen } from '../core/FunOpen';
import type { Node } from '../engine/Node';
import type { MainRoom } from './MainRoom';

/** The entries of the main room's menus. */
export const MainMenuType = {
  MENU_POLT: 0,
  MENU_ILLUSTRATED: 1,
  MENU_ACHIENEMENT: 2,
  MENU_SIGNIN: 3,
  MENU_MAIL: 4,
  MENU_DREAM: 5,
  MENU_HERO_FOSTER: 6,
  MENU_SWEET_ENCOUNTER: 7,
  MENU_MAIN_POLT: 8,
  MENU_BRANCH_POLT: 9,
  MENU_DAIRYMAIN: 10,
  FREE_DIAMOND: 11,
  STORE_MAIN: 12,
  CAT_MAIN: 13,
  HIDE_NENU: 14,
  SHOW_MENU: 15,
  GAME_NOTICE: 16,
  DRAW_CARD: 17,
  CARD_BAG: 18,
} as const;
export type MainMenuType = (typeof MainMenuType)[keyof typeof MainMenuType];

export interface Entry {
  control: Node;
  /** A locked door: while `lock` is visible, a tap shows `tip`, which says what opens the door. */
  gate?: { lock: Node; tip: string; isOpen: () => boolean };
  open: () => void;
}

const leadsTo = (id: PlainFormID) => (): void => openForm(id);

/** What each entry opens. A new entry is an id above, a row here, and its control in the view. */
export const entriesOf = (room: MainRoom): Partial<Record<MainMenuType, Entry>> => ({
  [MainMenuType.GAME_NOTICE]: { control: room.btn_notice, open: leadsTo(FormID.GAME_NOTICE) },
  [MainMenuType.MENU_DAIRYMAIN]: { control: room.btn_dairyTask, open: leadsTo(FormID.DAILYTASK) },
  [MainMenuType.MENU_ACHIENEMENT]: { control: room.achienementBtn, open: leadsTo(FormID.ACHIEVEMENT) },
  [MainMenuType.MENU_ILLUSTRATED]: { control: room.illustration, open: leadsTo(FormID.TUJIAN) },
  [MainMenuType.MENU_MAIL]: { control: room.mailBtn, open: leadsTo(FormID.MAIL) },
  [MainMenuType.STORE_MAIN]: { control: room.btn_shop, open: () => openForm(FormID.STORE_MAIN, 0) },
  [MainMenuType.HIDE_NENU]: { control: room.btn_hide, open: () => room.menus.showBgMenu(false) },
  [MainMenuType.SHOW_MENU]: { control: room.lbl_show_menu, open: () => room.menus.showBgMenu(true) },
  [MainMenuType.FREE_DIAMOND]: { control: room.btn_free_diamond, open: () => room.playAdvert() },

  [MainMenuType.MENU_MAIN_POLT]: {
    control: room.btn_main_polt,
    open: () => {
      CommonParams.branchPersonID = 0;
      openForm(FormID.PLOTENTRANCEMAIN);
    },
  },
  [MainMenuType.DRAW_CARD]: {
    control: room.btn_draw_card,
    gate: { lock: room.img_lock_draw_card, tip: 'unlock_card', isOpen: FunOpen.getCardOpen },
    open: () => room.showDrawCard(),
  },
  [MainMenuType.CARD_BAG]: {
    control: room.btn_card_bag,
    gate: { lock: room.img_lock_card_bag, tip: 'unlock_card', isOpen: FunOpen.getCardOpen },
    open: leadsTo(FormID.CARDOPERATION),
  },
  [MainMenuType.MENU_HERO_FOSTER]: {
    control: room.btn_hero_foster,
    gate: { lock: room.btn_hero_foster_lock, tip: 'tongguan_2_2', isOpen: FunOpen.getYujianta },
    open: () => room.showChuyouHandler(),
  },
  [MainMenuType.CAT_MAIN]: {
    control: room.btn_cat,
    gate: { lock: room.btn_cat_lock, tip: 'unlock_yangtai', isOpen: FunOpen.getCatOpen },
    open: () => room.openCatMain(),
  },
  [MainMenuType.MENU_DREAM]: {
    control: room.btn_dream,
    gate: { lock: room.btn_dream_lock, tip: 'unlock_weituo', isOpen: FunOpen.getDelegate },
    open: leadsTo(FormID.DELEGATEMAINNEW),
  },
  [MainMenuType.MENU_SIGNIN]: { control: room.icon_main_welfare, open: () => room.openWelfare() },
});
