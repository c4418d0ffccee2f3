/** Z-orders on the stage above those of the screens, which are 0. */
export const LayerOrder = {
  MOUSE_EFFECT: 9999,
  ERROR_TIPS: 9998,
  TIPS_MSG: 1500,
  POP_UP_LAYER_FOR_NET: 1002,
  LOADING: 1001,
  LOADING_CLICK: 1000,
  LOADING_MASK: 999,
  HELP: 998,
  POP_UP_LAYER: 997,
  NUM_EFFECT: 996,
  CAPITAL: 995,
  PHONE: 888,
  DELEGATE_SHOW_CLUE: 101,
  DELEGATE_SHOW_REWARD: 100,
} as const;
