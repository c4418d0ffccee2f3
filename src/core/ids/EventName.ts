import type { GoodsDTO } from '../BaseDTO';
import type { FormID } from './FormID';

/** Name of an event, with the types of its arguments. */
export type EventName<Args extends unknown[] = unknown[]> = string & { readonly args?: Args };

const brings = <Args extends unknown[]>(name: string): EventName<Args> => name;
const event = brings<[]>;

/** The events of the event bus, with their arguments. */
export const EventName = {
  // Screens
  INIT_FORM: brings<[id: FormID, a1?: unknown, a2?: unknown, a3?: unknown, a4?: unknown]>('INIT_FORM'),
  CLOSE_FORM: brings<[formName: string]>('CLOSE_FORM'),
  CLOSE_PHONE_PAGE: brings<[sceneName: string]>('CLOSE_PHONE_PAGE'),
  /** Whether the main room is to show or to fade out. */
  SHOW_ROOM: brings<[shows: boolean]>('SHOW_ROOM'),
  SHOW_HERO_FOSTER: brings<[shows: boolean]>('SHOW_HERO_FOSTER'),
  SHOW_HERO_FOSTER_RIGHT_MENU: brings<[shows: boolean]>('SHOW_HERO_FOSTER_RIGHT_MENU'),
  CLOSE_FEEL_UP: event('CLOSE_FEEL_UP'),
  /** The player has answered a question. Sent with the key of the answer. */
  CHOICE_CHANGE: brings<[key: string | number]>('choiceChange'),

  // The player and what she owns
  CAPITAL_CHANGE: event('capital_change'),
  CHANGE_USER_INFO: event('CHANGE_USER_INFO'),
  RED_CHANE: brings<[id: FormID, shows: boolean]>('RED_CHANE'),
  REFRESH_FUN_OPEN: event('REFRESH_FUN_OPEN'),
  /** A purchase was delivered. */
  RECHARGE_REFRESH: event('RECHARGE_REFRESH'),
  /** The player ran short of goods of this type. */
  REFRESH_LIMIT_BAG: brings<[goodsType?: number]>('REFRESH_LIMIT_BAG'),
  GIFT_BUY_SUCCESS: brings<[goodId: number, num: number]>('GIFT_BUY_SUCCESS'),
  GIFT_BUY_SUCCESS_EX: brings<[delivered: readonly Pick<GoodsDTO, 'type' | 'id' | 'num'>[]]>('GIFT_BUY_SUCCESS_EX'),
  GIFT_CHOOSE_NUM: brings<[goodId: number, num: number]>('GIFT_CHOOSE_NUM'),
  GIVE_GIFT_SUCCESS: brings<[feel: number, mood: number, line: number]>('GIVE_GIFT_SUCCESS'),
  /** `feel` and `mood` are what a hero gained, if the gift was for him. */
  USE_GIFT_SUCCESS: brings<[goodId: number, num: number, feel?: number, mood?: number]>('USE_GIFT_SUCCESS'),
  REFRESH_ACHIEVEMENT_ITEM: brings<[achievementId: number]>('REFRESH_ACHIEVEMENT_ITEM'),
  REFRESH_CARD_OPERATION_LIST: brings<[changedCard: object]>('REFRESH_CARD_OPERATION_LIST'),
  REFRESH_DELEGATING_GET_ITEM: event('REFRESH_DELEGATING_GET_ITEM'),
  /** An outing of the cat has brought goods, which are sent along. */
  CLUEINFO_REHRESH: brings<[goods: readonly Pick<GoodsDTO, 'type' | 'id' | 'num'>[]]>('CLUEINFO_REHRESH'),
  RED_TIP_ARMSEST: brings<[appointments: readonly object[]]>('RED_TIP_ARMSEST'),

  // The hero in the room
  REFRESH_PEOPLE: event('REFRESH_PEOPLE'),
  PLAY_SPINE: event('PLAY_SPINE'),
  PLAY_PEOPLE_TALK: brings<[ms?: number | undefined, animation?: string]>('PLAY_PEOPLE_TALK'),
  STOP_PEOPLE_TALK: event('STOP_PEOPLE_TALK'),
  RESET_PROPLE: event('RESET_PROPLE'),
  MOVE_PEOPLE_LEFT: brings<[aside: boolean]>('MOVE_PEOPLE_LEFT'),

  // The in-game phone
  HIDE_PHONE_NOTIFY: event('HIDE_PHONE_NOTIFY'),
  SHOW_PHONE_NOTIFY: event('SHOW_PHONE_NOTIFY'),
  LOOP_PHONE_NOTIFY: event('LOOP_PHONE_NOTIFY'),
  QUIT_PHONE_NOTIFY: event('QUIT_PHONE_NOTIFY'),
  REFRESH_PHONE_MORE: event('REFRESH_PHONE_MORE'),
  REFRESH_MESSAGE_MORE: event('REFRESH_MESSAGE_MORE'),
  INTENT_TO_PHONE: brings<[value: unknown]>('INTENT_TO_PHONE'),

  // Login, language, the app itself
  BEGIN_GAME: event('begin_game'),
  LOGOT_OUT_GAME: event('LOGOT_OUT_GAME'),
  /** 1 as `login` shows the login button; 1 as `progress` shows the bar of a download. */
  CHANGE_LOGIN_STATE: brings<[login: string | number, progress: string | number]>('CHANGE_LOGIN_STATE'),
  CHANGE_LOGIN_PROGRESS: brings<[value: string | number]>('CHANGE_LOGIN_PROGRESS'),
  CHANGE_LAN: brings<[language: string]>('CHANGE_LAN'),
  onPause: event('onPause'),
  onResume: event('onResume'),
};
