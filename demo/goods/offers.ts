/** Packs of the shop, the month card and its benefits. */
import type { Goods } from '.';

/**
 * Names need not be unique, since a row is found by its id: 480001 and 480002 share both name and
 * icon and differ only in what they say. None of these rows states a `price`.
 */
export default {
  350001: { name: '月光礼包', says: '装着星钻和喵币的小礼包', icon: 'shopping-bags' },
  350002: { name: '誓约礼包', says: '月丘石与升级材料', icon: 'package' },
  350022: { name: '自选月丘石礼包', says: '选择一位他，获得对应的月丘石', icon: 'red-envelope' },
  360001: { name: '陪伴月卡', says: '三十天里，每天都有一份小小的惦记', icon: 'calendar' },
  370001: { name: '话费', says: '给他打电话时消耗', icon: 'telephone-receiver' },
  460001: { name: '陪伴电话', says: '他会在睡前给你打一通电话', icon: 'mobile-phone' },
  470001: { name: '陪伴短信', says: '手机亮起来，是他发来的消息', icon: 'speech-balloon' },
  480001: { name: '陪伴服装', says: '只穿给你看的那一套', icon: 'coat' },
  480002: { name: '陪伴服装', says: '换季了，他又只给你看了一套', icon: 'coat' },
} satisfies Goods;
