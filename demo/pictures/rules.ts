/** Behind the question mark of a screen: its rules, on one picture. */
import { newPen, type Picture } from '../draw/canvas';
import { spark } from '../draw/curves';
import { fonts } from '../draw/fonts';
import { gradient } from '../draw/light';
import type { Recipe, Recipes } from '../pack/recipe';
import { paintWordArt, write } from './recipes/letters';
import { paintSheet } from './recipes/panels';
import { behind, type Place } from './scenes';

interface Rules {
  title: string;
  at: Place;
  lines: readonly string[];
}

const rules: Record<string, Rules> = {
  Set: {
    title: '设置说明',
    at: 'room',
    lines: [
      '头像与形象：点击喜欢的形象，离开设置时自动保存。',
      '姓名：点击铅笔可以改名，他们会立刻改口叫你的新名字。',
      '小猫的昵称：通关主线 1-6，小猫搬进来之后就能修改。',
      '声音：背景音乐、界面音效与角色语音可以分别调节。',
      '遇到问题时，点击“联系客服”，我们一直都在。',
    ],
  },
  GiftBoxNewEx: {
    title: '礼物合成',
    at: 'street',
    lines: [
      '两份普通礼物，可以合成一份珍贵礼物。',
      '放入心意券能提高成功率；没有成功时，礼物会退还一半。',
      '稀有礼物需要真心券，可以在委托中获得。',
    ],
  },
  GiftBoxNew: {
    title: '礼物说明',
    at: 'street',
    lines: ['每天可以给每个人送出的礼物有上限，零点重置。', '送出他喜欢的礼物，好感度提升更多。', '好感度达到一定等级，他会准备回礼。'],
  },
  DrawCardNew: {
    title: '祈愿说明',
    at: 'moonHill',
    lines: [
      '每次祈愿消耗 1 枚月丘石，十次连续祈愿只需 8 枚。',
      '连续祈愿，必定遇见一张 SR 以上的誓约卡。',
      '重复的誓约卡可以分解为灵片，在商城兑换新的誓约。',
    ],
  },
  CardOperation: {
    title: '誓约说明',
    at: 'library',
    lines: ['升级提升卡牌能力，升星提升等级上限。', '升星后解锁卡牌故事与语音。', '锁定的誓约卡不会被分解。'],
  },
  DelegateMainNew: {
    title: '委托说明',
    at: 'office',
    lines: [
      '每份委托分为初级与高级，各有数个步骤。',
      '派出能力合适的誓约卡，更容易得到三颗星。',
      '集齐线索后，可以推理真相，领取案件奖励。',
    ],
  },
  CatMain: {
    title: '猫咪阳台',
    at: 'balcony',
    lines: ['花盆里的月丘草会慢慢长出来，记得常来收。', '喂食与抚摸能让小猫心情变好。', '心情好的时候送它出门，会带回更多线索。'],
  },
};

function draw({ title, at, lines }: Rules): Picture {
  const pen = newPen(1560, 720);
  pen.drawImage(behind(at), 0, 0);
  paintSheet(pen, [230, 130, 1100, 500]);
  paintWordArt(pen, title, 780, 128, 66);
  const gap = Math.min(92, 400 / lines.length);
  lines.forEach((line, i) => {
    const y = 400 + (i - (lines.length - 1) / 2) * gap;
    pen.fillStyle = gradient(pen, [0, y - 12], [0, y + 12], ['#f4cd85', '#c98f4e']);
    pen.fill(spark(322, y, 12));
    write(pen, line, 350, y, { size: 28, font: fonts.sans, align: 'left' });
  });
  return pen.canvas;
}

export default Object.fromEntries(
  Object.entries(rules).map(([form, each]): [string, Recipe] => [`res/image/rule_resource/${form}.jpg`, () => draw(each)]),
) satisfies Recipes;
