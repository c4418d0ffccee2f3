/** Notes and notices that people have written by hand. */
import { turnedAt, type Pen } from '../../../draw/canvas';
import { faded } from '../../../draw/colours';
import { inkLine, paw, roundRect, shape } from '../../../draw/curves';
import { gradient } from '../../../draw/light';
import { blueInk, crease, handwrite, ink, paper, pencil, redInk } from '../sheets';
import type { Keepsakes } from './index';

interface Manner {
  color?: string;
  size?: number;
  tilt?: number;
  /** Degrees by which the lines sink to the right. */
  sinks?: number;
  tones?: readonly string[];
}

const white = ['#ffffff', '#f6f1f4', '#d8cfe0'];
const yellowed = ['#fff3d0', '#ecd6a8', '#c8a67c'];

/** Draws a sheet that is as high as its lines. */
function note(pen: Pen, lines: readonly string[], { color = blueInk, size = 46, tilt = -3, sinks = 0, tones = white }: Manner = {}): void {
  const high = lines.length * size * 1.45;
  const [top, bottom] = [-high / 2 - 26, high / 2 + 26];
  turnedAt(pen, [0, 0], tilt, () => {
    paper(
      pen,
      shape(`M -178,${top + 3} L -40,${top - 3} L 176,${top + 2} L 180,${bottom - 4} L 30,${bottom + 3} L -176,${bottom - 1} Z`),
      tones,
    );
    lines.forEach((line, i) =>
      turnedAt(pen, [-150, top + 26 + (i + 0.5) * size * 1.45], sinks, () => handwrite(pen, line, 0, 0, { size, color })),
    );
  });
}

function pin(pen: Pen, y: number): void {
  inkLine(pen, `2,${y} 8,${y + 14} 9,${y + 24}`, 4, '#8a90b0', { start: 1, end: 0.3 });
  pen.fillStyle = gradient(pen, [-12, y - 12], [12, y + 12], ['#ffc0cc', '#d8506c', '#96304c']);
  pen.beginPath();
  pen.arc(0, y, 12, 0, 7);
  pen.fill();
}

/** Draws strips of tape across a note. */
function taped(pen: Pen): void {
  for (const [y, tilt] of [
    [-52, -5],
    [44, 4],
    [58, -6],
  ] as const)
    turnedAt(pen, [0, y], tilt, () => {
      pen.fillStyle = gradient(pen, [-200, -12], [200, 12], [faded('#fff0c0', 0.66), faded('#e2c080', 0.5), faded('#fff3d0', 0.62)]);
      pen.fill(roundRect(-202, -13, 404, 26, 2));
    });
}

const caseOfLuck = (pen: Pen): void => note(pen, ['失物：运气一份，', '用了七年。', '证人：'], { size: 41, color: ink });

export default {
  /** The question that would win the case against the moon. */
  note_question: pen => note(pen, ['乔伯，您为什么', '不自己拉窗帘？'], { size: 43 }),
  /** A notice in the street: the whole town is to lose two minutes. */
  note_two_minutes: pen => {
    note(pen, ['礼拜天夜里，', '全城的表从 11:05', '直接拨到 11:07。'], { size: 39, color: ink, tilt: 2 });
    pin(pen, -112);
  },
  /** What people want to do with these two minutes. The twins have written largest. */
  note_wishes: pen =>
    turnedAt(pen, [0, 0], -2, () => {
      paper(pen, roundRect(-172, -186, 344, 372, 4), white);
      for (const [line, y, size, color] of [
        ['再输一把。老邝', -146, 34, pencil],
        ['汤多滚一滚。秦', -94, 36, blueInk],
        ['从头再来一遍！陆', -42, 35, redInk],
        ['睡。顾', 8, 30, ink],
        ['不睡！', 98, 104, '#d8608c'],
      ] as const)
        handwrite(pen, line, -148, y, { size, color });
    }),
  /** Four neighbours have put back the jar of shrimp paste. Each has written one letter, and the last one a full stop like a small moon. */
  note_found: pen => {
    note(pen, [''], { size: 70, tones: yellowed });
    for (const [letter, x, size, color, lean] of [
      ['路', -144, 72, ink, 0],
      ['上', -66, 52, redInk, 14],
      ['捡', -6, 66, blueInk, -12],
      ['的', 62, 50, pencil, 5],
      ['☾', 110, 74, pencil, 0],
    ] as const)
      handwrite(pen, letter, x, 4, { size, color, lean });
    taped(pen);
  },
  note_library: pen => note(pen, ['柏阿姨教的。', '从前管失物招领。'], { size: 40, color: pencil, tones: yellowed, tilt: 4 }),
  note_library_back: pen => note(pen, ['小伙子，你后脑勺', '怎么只剪了半边？'], { size: 38, color: pencil, tones: yellowed, tilt: 4 }),
  note_patron: pen => {
    inkLine(pen, '-210,70 -60,40 80,90 210,54', 20, '#d8384e', { start: 1, end: 1 });
    note(pen, ['谢谢秦队长。', '一位老主顾。'], { size: 49, color: ink });
  },
  /** 秦朔 has written this notice with his left hand, as his right arm is in plaster. */
  note_no_dinner: pen => {
    note(pen, ['今年年夜饭，', '取消。'], { size: 52, sinks: 9, tilt: -1 });
    pin(pen, -92);
  },
  note_annex: pen => note(pen, ['附件', '人要让开，还不能生气。'], { size: 30, color: ink }),
  /** Two of eleven drafts of the same letter. */
  draft_first: pen => note(pen, ['鉴于双方当事人', '均已缺席——'], { size: 42, color: ink }),
  draft_ninth: pen => note(pen, ['，', '　'], { size: 56, color: ink, tilt: 4 }),
  note_brother: pen => note(pen, ['我不是林知行。', '我是他弟弟。', '我下得不好，', '对不起。　林知远'], { size: 38 }),
  note_hands_off: pen => note(pen, ['勿动。', '轮到林知行。'], { size: 52, color: ink }),
  note_slept: pen => note(pen, ['多睡了七年。', '不用谢。'], { size: 50, color: ink, tilt: 3 }),
  note_since_when: pen => note(pen, ['什么时候', '开始的？'], { size: 62, color: ink, tilt: 2 }),
  /** Two slips for two patients who were never to meet. */
  note_both_at_three: pen => {
    for (const [name, y, tilt] of [
      ['许老师', -84, -4],
      ['梁先生', 88, 3],
    ] as const)
      turnedAt(pen, [0, y], 0, () => note(pen, [`${name}，三点`], { size: 51, color: ink, tilt }));
  },
  note_application: pen => note(pen, ['……', '　　盼复。', '　　顺颂时祺。'], { size: 46, color: '#3a3264', tilt: 2 }),
  note_stove: pen => note(pen, ['炉子关了没有？'], { size: 45, tones: yellowed }),
  note_other_job: pen => note(pen, ['建议改行。', '　　零零一七'], { size: 50, tilt: 0 }),
  /** 秦朔's first answer to a mother who has written to him for seven years: her son has fetched his coat. */
  note_coat: pen => note(pen, ['他来拿外套了。', '两分钟。'], { size: 46 }),
  note_laces: pen => note(pen, ['鞋带没系。'], { size: 58 }),
  /** He can't say in one word who she is. */
  note_who_she_is: pen => {
    note(pen, ['侦探', '帮忙的', '月'], { size: 62 });
    for (const line of ['-166,-88 -90,-80 -2,-96', '-160,-76 -80,-92 -6,-82', '-166,4 -60,14 52,-4', '-160,14 -40,0 48,8'])
      inkLine(pen, line, 6, blueInk, { start: 0.7, end: 0.7 });
    inkLine(pen, '-78,92 -52,70 10,104 40,96', 4, faded(blueInk, 0.8), { start: 1 });
  },
  note_plan: pen => note(pen, ['一点，看流星。', '一点四十，', '送她回家。'], { size: 45 }),
  /** 秦朔's notice about a manhole cover that an old man had found in the street. */
  note_cover: pen => note(pen, ['井盖一块。', '请失主速来认领。'], { size: 41, color: ink }),
  /** The seventh file of lost cases. */
  note_bun: pen => note(pen, ['包子一只。', '对方出布，理由充分。', '本方败诉。'], { size: 32 }),
  note_walk: pen => note(pen, ['散步一次。', '没散成。', '　　　　明天。'], { size: 46, color: ink, tilt: 3 }),
  note_fish: pen => note(pen, ['十、鱼一条。', '本人领回。'], { size: 50, color: ink, tilt: 2 }),
  /** The old people take turns to light the lamp. */
  note_lamp: pen => note(pen, ['开灯。', '礼拜一，罗老师。', '礼拜二，梅婆婆。'], { size: 41, tones: yellowed, tilt: 2 }),
  /** Two lines of a talk that somebody has written for himself. */
  note_lines: pen => note(pen, ['右：回来了？', '左：嗯。'], { size: 52, color: redInk, tilt: 2 }),
  iou_rent: pen => {
    note(pen, ['房租一个月，', '下月一定。'], { size: 50, color: ink, tones: yellowed, tilt: 3 });
    crease(pen, [-172, 2], [174, -8]);
    crease(pen, [-4, -106], [6, 104]);
  },
  /** The lowest of seven years' duty rosters. */
  note_awake: pen => note(pen, ['开灯：', '谁醒着谁开。'], { size: 50, tones: yellowed, tilt: -3 }),
  /** What the nurse had not told for seven years. */
  note_asleep: pen => {
    note(pen, ['四床没有出院。', '是我睡着了。', '　　　　　苏'], { size: 46, tilt: -2 });
    pin(pen, -118);
  },
  note_no_song: pen => note(pen, ['今晚不唱。'], { size: 60, color: redInk, tones: yellowed }),
  /** The heroine's own case. */
  note_luck: caseOfLuck,
  /** The cat claims to be the witness. */
  note_luck_witness: pen => {
    caseOfLuck(pen);
    pen.fillStyle = faded('#4a4060', 0.8);
    turnedAt(pen, [20, 50], 12, () => pen.fill(paw(0, 0, 34)));
  },
  /** The IOU for 林知远's radio. It is six years old, so its corners have become soft. */
  iou_radio: pen => {
    note(pen, ['第七号', '收音机一台，', '借两天。'], { size: 45, tones: yellowed, tilt: 3 });
    crease(pen, [-170, 4], [172, -6]);
  },
  /** The letter for whoever has read a sad book to its end. */
  note_bench: pen => note(pen, ['我也是。', '后门没有锁，', '外面有长椅。', '坐一会儿就好。'], { size: 42, color: ink }),
  /** The back of the plan for an evening. */
  note_plan_back: pen => note(pen, ['', '', ''], { tilt: 3, tones: ['#ffffff', '#e6e6fa', '#b9b8e0'] }),
  /** What a boy of sixteen wrote to his father. */
  note_sorry: pen => note(pen, ['对不起。', '最后一段我会了，', '早点回来听。'], { size: 39, sinks: 3, tilt: 2, tones: yellowed }),
  /** Who watches the steps at night. The heroine has added herself. */
  note_watch: pen => note(pen, ['守夜：', '林　陆　顾　秦', '　　　　　　我'], { size: 41, color: ink }),
  note_let_sleep: pen => note(pen, ['别叫他☾'], { size: 76, color: pencil }),
} satisfies Keepsakes;
