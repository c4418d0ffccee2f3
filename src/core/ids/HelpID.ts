/** Ids of the tutorials. Server and device store the finished ones under these numbers. */
export const HelpID = {
  helpNone: 0,
  preface_ex: 1,
  plot_fight: 2,
  tree_map_ex: 4,
  hero_forst_new: 6,
  new_branch_polt: 7,
  hero_cloth: 8,
  card_star: 9,
  hero_forst_ex: 10,
  show_gift: 11,
  return_gift: 12,
  compound_gift: 14,
  draw_card_ex: 15,
  cat_main: 27,
  phone_notify: 28,
  phone_waiting: 29,
  phone_call: 30,
  phone_launcher: 31,
  new_weituo: 33,
  phone_more: 34,
  phone_more_list: 35,
  message_more: 36,
  message_more_list: 37,
} as const;

export type HelpID = (typeof HelpID)[keyof typeof HelpID];
