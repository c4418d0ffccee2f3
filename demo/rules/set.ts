import type { Rules } from '.';

export default {
  Set: {
    title: '设置说明',
    at: 'room',
    lines: [
      '头像与形象：点击喜欢的形象，离开设置时自动保存。',
      '姓名：点击铅笔可以改名，他们会立刻改口叫你的新名字。',
      '小猫的昵称：它有了名字以后，在这里随时能改。',
      '声音：背景音乐、界面音效与角色语音可以分别调节。',
      '遇到问题时，点击“联系客服”，我们一直都在。',
    ],
  },
} satisfies Record<string, Rules>;
