import type { Rules } from '.';

export default {
  ChuyouHeroFoster: {
    title: '见他',
    at: 'balcony',
    lines: [
      '敲一敲风铃，他会转过来看你。敲满三次，风铃要歇一会儿。',
      '等不及的话，可以花星钻叫醒它。歇得越久，花得越多。',
      '月亮的圆圈是他今天的心情。心情越好，好感涨得越快。',
      '好感装满一颗心，就升一级。点一点心，有礼物可以领。',
      '送过他几份礼物以后，他也会有东西要给你。',
    ],
  },
} satisfies Record<string, Rules>;
