import type { Rules } from '.';

export default {
  CatMain: {
    title: '猫咪阳台',
    at: 'balcony',
    lines: [
      '月丘草每分钟长出一株，最多二十株，偶尔还有金色的。',
      '点一点小猫，按住它，直到它打起呼噜。摸过以后，它要歇一会儿。',
      '饿了就喂它：草饼和猫罐，都用月丘草换。',
      '心情值达到200，点小星球，送它出门。回来时，它会累掉200点心情。',
      '它叼回来的线索，三件凑成一个案子，就可以破解。',
    ],
  },
} satisfies Record<string, Rules>;
