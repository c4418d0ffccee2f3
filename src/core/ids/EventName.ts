/** What is told over the event bus, with the arguments that come along. */
export const EventName = {
  // Screens
  INIT_FORM: 'INIT_FORM', // form id, up to four opening arguments
  CLOSE_FORM: 'CLOSE_FORM', // form name
  CLOSE_PHONE_PAGE: 'CLOSE_PHONE_PAGE', // phone scene name
  SHOW_ROOM: 'SHOW_ROOM', // true shows, false fades out
  SHOW_HERO_FOSTER: 'SHOW_HERO_FOSTER', // shows or hides
  SHOW_HERO_FOSTER_RIGHT_MENU: 'SHOW_HERO_FOSTER_RIGHT_MENU', // shows or hides
  CLOSE_FEEL_UP: 'CLOSE_FEEL_UP',
  CHOICE_CHANGE: 'choiceChange', // key of the chosen option

  // The player and what she owns
  CAPITAL_CHANGE: 'capital_change',
  CHANGE_USER_INFO: 'CHANGE_USER_INFO',
  RED_CHANE: 'RED_CHANE', // form id, whether its red dot shows
  REFRESH_FUN_OPEN: 'REFRESH_FUN_OPEN',
  RECHARGE_REFRESH: 'RECHARGE_REFRESH', // a purchase was delivered
  REFRESH_LIMIT_BAG: 'REFRESH_LIMIT_BAG', // goods type that ran short
  GIFT_BUY_SUCCESS: 'GIFT_BUY_SUCCESS', // good id, quantity
  GIFT_BUY_SUCCESS_EX: 'GIFT_BUY_SUCCESS_EX', // list of the delivered goods, as one argument
  GIFT_CHOOSE_NUM: 'GIFT_CHOOSE_NUM', // good id, chosen quantity
  GIVE_GIFT_SUCCESS: 'GIVE_GIFT_SUCCESS', // affection gain, mood gain, index of the talk line
  USE_GIFT_SUCCESS: 'USE_GIFT_SUCCESS', // good id, count; given to a hero also the affection and mood gains
  REFRESH_ACHIEVEMENT_ITEM: 'REFRESH_ACHIEVEMENT_ITEM', // achievement id
  REFRESH_CARD_OPERATION_LIST: 'REFRESH_CARD_OPERATION_LIST', // record of the changed card
  REFRESH_DELEGATING_GET_ITEM: 'REFRESH_DELEGATING_GET_ITEM',
  CLUEINFO_REHRESH: 'CLUEINFO_REHRESH', // list of the goods that an outing brought, as one argument
  RED_TIP_ARMSEST: 'RED_TIP_ARMSEST', // list of appointment records, as one argument

  // The hero in the room
  REFRESH_PEOPLE: 'REFRESH_PEOPLE',
  PLAY_SPINE: 'PLAY_SPINE',
  PLAY_PEOPLE_TALK: 'PLAY_PEOPLE_TALK', // milliseconds and animation name, both optional
  STOP_PEOPLE_TALK: 'STOP_PEOPLE_TALK',
  RESET_PROPLE: 'RESET_PROPLE',
  MOVE_PEOPLE_LEFT: 'MOVE_PEOPLE_LEFT', // true moves him aside

  // The in-game phone
  HIDE_PHONE_NOTIFY: 'HIDE_PHONE_NOTIFY',
  SHOW_PHONE_NOTIFY: 'SHOW_PHONE_NOTIFY',
  LOOP_PHONE_NOTIFY: 'LOOP_PHONE_NOTIFY',
  QUIT_PHONE_NOTIFY: 'QUIT_PHONE_NOTIFY',
  REFRESH_PHONE_MORE: 'REFRESH_PHONE_MORE',
  REFRESH_MESSAGE_MORE: 'REFRESH_MESSAGE_MORE',
  INTENT_TO_PHONE: 'INTENT_TO_PHONE', // one value

  // Login, language, the app itself
  BEGIN_GAME: 'begin_game',
  LOGOT_OUT_GAME: 'LOGOT_OUT_GAME',
  CHANGE_LOGIN_STATE: 'CHANGE_LOGIN_STATE', // 1 shows the login button, 1 shows the download bar
  CHANGE_LOGIN_PROGRESS: 'CHANGE_LOGIN_PROGRESS', // how much has come
  CHANGE_LAN: 'CHANGE_LAN', // new language id
  onPause: 'onPause',
  onResume: 'onResume',
} as const;

export type EventName = (typeof EventName)[keyof typeof EventName];
