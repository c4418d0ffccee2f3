import type { Rules } from '.';

export default {
  CatMain: {
    title: '猫咪阳台',
    at: 'balcony',
    lines: ['花盆里的月丘草会慢慢长出来，记得常来收。', '喂食与抚摸能让小猫心情变好。', '心情好的时候送它出门，会带回更多线索。'],
  },
} satisfies Record<string, Rules>;
