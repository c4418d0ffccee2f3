import type { NoticeBody } from '../../src/net/answers/tip';
import { refuse } from '../machinery/refuse';
import type { Feature } from '../machinery/Feature';
import { dayOf, startOfDay } from '../rules/calendar';

interface Notice extends NoticeBody {
  daysAgo: number;
}

const story = [
  '各位侦探：',
  '月丘事务所收到了新的委托。一封没有署名的信，一把打不开任何门的钥匙，还有一只不肯说话的猫。',
  '',
  '<b>本次更新</b>',
  '一、主线第五章全部开放，最后一扇门后面是谁，由你来决定。',
  '二、四位男主的故事各添了一章：慢两分钟的城，大雾里的屋顶，三十六盏路灯，和一只断了的右手。',
  '三、猫咪可以去更远的地方了。它回来的时候，记得看看它嘴里叼着什么。',
  '四、誓约卡的语音可以在卡面上重听。',
  '',
  '<b>优化</b>',
  '剧情回顾的文字更大了一些；长按跳过时不会再错过选项；在弱网环境下，请求会自动重试。',
  '',
  '<b>修复</b>',
  '修复了月丘草偶尔长在猫咪头上的问题。猫咪对此表示遗憾。',
  '',
  '感谢你一直以来的陪伴。夜深了，记得早点休息。',
];

const notices: Notice[] = [
  { noticeId: 4, noticeType: 1, daysAgo: 1, noticeTitle: '第五章更新公告', noticeContent: story.join('<br/>') },
  {
    noticeId: 3,
    noticeType: 2,
    daysAgo: 3,
    noticeTitle: '甜蜜偶遇 限时开启',
    noticeContent: '每读完一节新剧情，可得<span style="color:#c4598e">一枚骰子</span>。集齐他丢的衣料，就能换回他的外套。',
  },
  {
    noticeId: 2,
    noticeType: 1,
    daysAgo: 9,
    noticeTitle: '防沉迷与隐私说明',
    noticeContent:
      '为了保护未成年人，夜间与节假日的游戏时间有所限制。<br/>全文见<a href="https://example.com/privacy" style="color:#7563cf">隐私保护指引</a>。',
  },
  {
    noticeId: 1,
    noticeType: 1,
    daysAgo: 30,
    noticeTitle: '欢迎来到月丘',
    noticeContent: '新来的侦探：<br/>推开门，灯已经亮了。桌上的第一份卷宗，是留给你的。<br/>累了就去阳台坐坐，猫会假装没有在等你。',
  },
];

declare module '../machinery/Player' {
  interface Player {
    /** The ids of the notices that the player has read. */
    notices: number[];
  }
}

export const feature: Feature = {
  startData: { notices: { new: [], mid: [1, 2], late: [1] } },
  routes: {
    'tip/queryNoticeRecord': (_, player, { now }) =>
      notices.map(({ noticeId, noticeTitle, noticeType, daysAgo }) => ({
        noticeId,
        noticeTitle,
        noticeType,
        noticeTime: new Date(startOfDay(dayOf(now) - daysAgo)).toISOString(),
        isRead: player.notices.includes(noticeId) ? 1 : 0,
      })),

    'tip/queryNoticeIdInfo': ({ noticeId }, player) => {
      const notice = notices.find(one => one.noticeId === noticeId) ?? refuse('1000008', `there is no notice ${noticeId}`);
      if (!player.notices.includes(noticeId)) player.notices.push(noticeId);
      const { noticeTitle, noticeContent, noticeType } = notice;
      return { noticeId, noticeTitle, noticeContent, noticeType };
    },
  },
  redDots: { showNoticeRedDot: player => notices.some(({ noticeId }) => !player.notices.includes(noticeId)) },
};
