/** What the cat and the cases bring home. `says` is what each of them tells. */
import type { Goods } from '.';

export default {
  330001: { name: '半张船票', says: '票根上的日期，是他说自己从未离开这座城市的那一天。', icon: 'ticket' },
  330002: { name: '生锈的钥匙', says: '钥匙柄上刻着一弯月亮，和钟楼大门上的花纹一样。', icon: 'old-key' },
  330003: { name: '褪色的合影', says: '照片里有五个人，背面却只写了四个名字。', icon: 'framed-picture' },
  330004: { name: '空信封', says: '邮戳来自明天。', icon: 'envelope' },
  330005: { name: '蓝色纽扣', says: '小猫从码头叼回来的纽扣，上面沾着一点海盐。', icon: { button: '#5c8fe0' } },
  330006: { name: '折断的唱针', says: '有人不希望这张唱片被听到最后。', icon: 'sewing-needle' },
} satisfies Goods;
