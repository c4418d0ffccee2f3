import { backButton } from '../../common/ui/parts/formHead';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { paper } from '../../core/screens/paper';
import { everywhere, inTheMiddle, middle, type NodeDef, scene, View } from '../../engine/view';
import { buttonLight, goldButton } from './parts/goldButton';
import { page } from './parts/page';

const folder = 'storeUI/welfare';
const white = { type: 'Label', bold: true, valign: 'middle' } as const;
const dark = { ...white, color: '#34334c' } as const;
const faint = { ...white, color: '#6d6a96' } as const;

/** A page that is designed for a full stage. `WelfareMain.fit` scales it down on a narrow one. */
const broad = { type: 'Box', width: 1310, height: 720, anchorX: 1, anchorY: 0.5, right: 0, centerY: 0, mouseThrough: true } as const;

const day = scene({
  type: 'Box',
  width: 208,
  height: 225,
  children: [
    { type: 'Image', name: 'img_kuang' },
    { type: 'FrameAnimation', name: 'animCanReward', width: 208, height: 225, interval: 100 },
    { type: 'Image', name: 'img_icon', ...middle, x: 104, y: 112 },
    { ...white, name: 'lbl_time', fontSize: 22, x: 62, y: 26, height: 30 },
    { ...white, name: 'lbl_num', fontSize: 22, stroke: 4, strokeColor: '#3a3372', x: 34, y: 162, width: 140, height: 30, align: 'center' },
    { type: 'Image', name: 'img_double', skin: `${folder}/img_dubble.png`, x: 132, y: 161 },
    {
      type: 'Image',
      name: 'img_mask',
      skin: `${folder}/img_mask.png`,
      children: [{ type: 'Image', skin: `${folder}/img_sign_success.png`, ...middle, x: 104, y: 114 }],
    },
  ],
});

/** The cell of a pack, two in a row. */
const pack = <const Parts extends readonly NodeDef[]>(parts: Parts) =>
  ({
    type: 'Box',
    width: 527,
    height: 223,
    mouseThrough: true,
    children: [
      {
        type: 'Box',
        runtime: 'runTime/BoxRunTime',
        width: 527,
        height: 206,
        ...middle,
        x: 263,
        y: 106,
        children: [
          { type: 'Image', skin: `${folder}/pack_cell.png` },
          { type: 'Image', name: 'img_icon', ...middle, x: 97, y: 112 },
          {
            type: 'Label',
            name: 'lbl_content',
            fontSize: 20,
            color: '#d9d2f8',
            leading: 8,
            wordWrap: true,
            overflow: 'shrink',
            x: 206,
            y: 70,
            width: 300,
            height: 62,
          },
          { ...white, name: 'lbl_limit', fontSize: 20, color: '#b9b0e6', x: 206, y: 160, height: 28 },
          { type: 'Image', skin: `${folder}/price.png`, x: 344, y: 134 },
          { ...white, name: 'lbl_discount_num', fontSize: 20, color: '#b9b0e6', strikeThrough: true, x: 396, y: 106, width: 108, height: 28, align: 'right' },
          {
            type: 'Image',
            name: 'img_discount',
            skin: `${folder}/img_discount_.png`,
            x: 400,
            y: 22,
            children: [{ ...white, name: 'lbl_discount', fontSize: 20, color: '#6b3f1c', x: 24, width: 81, height: 38, align: 'center' }],
          },
          ...parts,
        ],
      },
    ],
  }) as const;
const packName = { ...white, fontSize: 26, x: 206, y: 26, width: 190, height: 40, overflow: 'shrink' } as const;
const price = { ...white, name: 'lbl_num', fontSize: 30, height: 44, y: 143 } as const;
const bookmark = { type: 'Image', x: 18, y: 6 } as const;
const advice = { ...white, fontSize: 20, width: 64, height: 38, align: 'center' } as const;

const packs = { type: 'List', width: 1054, right: 6, top: 84, bottom: 0, repeatX: 2 } as const;

/** The rewards of the month card, in the coordinates of `sheet`. */
const line = { type: 'Image', skin: 'commonUI/img_title_line_2.png', ...middle, x: 360, width: 630, height: 14 } as const;
const coin = { type: 'Image', ...middle, width: 34, height: 34 } as const;
const daily = <const Index extends 1 | 2 | 3>(index: Index, frame: 'lan' | 'cheng' | 'zi') =>
  ({
    type: 'Image',
    name: `img_moon_reward_${index}`,
    skin: `commonUI/${frame}.png`,
    ...middle,
    x: 44 + 158 * index,
    y: 224,
    children: [
      { type: 'Image', name: `daily_capital_${index}`, ...middle, x: 62, y: 58, width: 84, height: 84 },
      { ...white, name: `lbl_daily_num_${index}`, fontSize: 22, stroke: 4, strokeColor: '#3a2f70', x: 12, y: 88, width: 100, height: 30, align: 'right' },
    ],
  }) as const;
const total = <const Index extends 1 | 2 | 3>(index: Index) =>
  [
    { ...coin, name: `all_capital_${index}`, x: 38 + 168 * index, y: 330 },
    { ...dark, name: `lbl_all_num_${index}`, fontSize: 26, x: 62 + 168 * index, y: 310, height: 40 },
  ] as const;

const cardButton = { ...goldButton, x: 360, y: 532, scale: 1.12 } as const;

const sheet = scene({
  ...paper,
  x: 562,
  y: 90,
  width: 720,
  height: 612,
  children: [
    { ...faint, text: '购买奖励立即获得', fontSize: 22, x: 46, y: 40, height: 40 },
    { ...coin, name: 'fist_capital', x: 254, y: 60 },
    { ...dark, name: 'lbl_fist_num', fontSize: 32, x: 280, y: 38, height: 44 },
    { ...faint, text: '行动力储存上限', fontSize: 22, x: 410, y: 40, height: 40 },
    { ...dark, name: 'lbl_action', fontSize: 32, x: 580, y: 38, height: 44 },
    { ...line, y: 106 },
    { ...faint, text: '每日可领', fontSize: 22, color: '#8481ad', x: 260, y: 120, width: 200, height: 36, align: 'center' },
    daily(1, 'lan'),
    daily(2, 'cheng'),
    daily(3, 'zi'),
    { ...faint, text: '累计获得', fontSize: 22, color: '#8481ad', x: 74, y: 310, height: 40 },
    ...total(1),
    ...total(2),
    ...total(3),
    { ...line, y: 370 },
    { type: 'Label', text: '开启猫咪阳台', fontSize: 20, color: '#5f5c88', x: 240, y: 394 },
    { ...dark, text: '自动收草', fontSize: 20, color: '#7563cf', x: 360, y: 394 },
    { type: 'Label', text: '功能', fontSize: 20, color: '#5f5c88', x: 440, y: 394 },
    { type: 'Label', text: '指定签到奖励双倍,有权购买月卡专享礼包', fontSize: 20, color: '#5f5c88', x: 60, y: 428, width: 600, align: 'center' },
    { ...cardButton, name: 'btn_pay', label: '30元购买', children: [buttonLight] },
    { ...cardButton, name: 'btn_getReward', label: '领取' },
  ],
});

/** A meal of the cat: a bowl before the sky of that hour, and the hours below. */
const meal = <const Hour extends 'am' | 'pm'>(hour: Hour, x: number, time: string) =>
  [
    {
      type: 'Button',
      runtime: 'runTime/ButtonRunTime',
      name: `btn_${hour}`,
      skin: `${folder}/btn_${hour}.png`,
      ...middle,
      x,
      y: 380,
      children: [
        { type: 'Box', name: `${hour}_lights`, ...everywhere },
        { type: 'Image', name: `${hour}_tip`, skin: `${folder}/cat_food_received.png`, ...middle, x: 180, y: 150, scale: 1.2 },
      ],
    },
    { type: 'Image', skin: 'commonUI/card_name.png', ...middle, x, y: 582, scale: 1.1 },
    { ...white, name: `lbl_${hour}`, text: time, ...middle, x, y: 581, width: 240, height: 40, align: 'center' },
  ] as const;

export class welfare_mainUI extends View(
  'ui.storeUI.welfare_mainUI',
  {
    ...everywhere,
    children: [
      { type: 'Image', name: 'img_bg', skin: 'bg/bg_1.jpg', ...inTheMiddle },
      { type: 'Box', name: 'sift_box', runtime: 'common/layer/Common_sift', x: 30, y: 130, width: 185, height: 460 },
      {
        type: 'ViewStack',
        name: 'viewStack',
        ...everywhere,
        mouseThrough: true,
        children: [
          page(0, {
            type: 'Box',
            right: 28,
            y: 72,
            width: 1040,
            height: 635,
            children: [
              { type: 'Image', skin: `${folder}/img_moons.png` },
              { type: 'List', name: 'list_sign', ...everywhere, repeatX: 5, spaceY: -20, cell: day },
            ],
          }),
          page(1, {
            ...broad,
            name: 'month_card_container',
            children: [
              { type: 'Image', skin: `${folder}/month_card.png`, ...middle, x: 244, y: 390, rotation: -5, scale: 0.98 },
              {
                type: 'Image',
                name: 'month_left_day',
                skin: `${folder}/month_left_bg.png`,
                ...middle,
                x: 266,
                y: 640,
                children: [
                  { ...white, text: '剩余', fontSize: 22, x: 62, y: 24, height: 40 },
                  {
                    type: 'DigitClip',
                    name: 'day_font',
                    skin: `${folder}/font_1.png`,
                    sheet: '1234567890',
                    align: 'center',
                    ...middle,
                    x: 159,
                    y: 44,
                    width: 100,
                    height: 62,
                    scale: 0.8,
                  },
                  { ...white, text: '天', fontSize: 22, x: 212, y: 24, height: 40 },
                ],
              },
              sheet,
            ],
          }),
          page(2, {
            ...packs,
            name: 'list_moon_gift',
            cell: pack([
              { ...packName, name: 'txt_name' },
              { type: 'Image', name: 'img_capital', ...middle, x: 406, y: 166, width: 34, height: 34 },
              { ...price, name: 'lbl_rmb_sign', text: '¥', x: 402 },
              { ...price, x: 428 },
            ]),
          }),
          page(3, {
            ...packs,
            name: 'list_super_gift',
            cell: pack([
              { ...packName, name: 'lbl_name' },
              { ...bookmark, name: 'img_hot', skin: `${folder}/img_hot.png`, children: [{ ...advice, name: 'lbl_hot' }] },
              { ...bookmark, name: 'img_recommend', skin: `${folder}/img_recommend.png`, children: [{ ...advice, name: 'lbl_recommend' }] },
              { type: 'Image', name: 'img_capital', ...middle, x: 394, y: 166, width: 34, height: 34 },
              { ...price, x: 372, width: 130, align: 'center' },
              {
                ...white,
                name: 'lbl_time_num',
                fontSize: 20,
                color: '#ffe9b8',
                x: 234,
                y: 130,
                height: 28,
                children: [{ type: 'Image', skin: 'commonUI/capital/capital_sand_30.png', ...middle, x: -15, y: 14, width: 26, height: 26 }],
              },
              { type: 'Image', name: 'img_free_red_dot', skin: 'commonUI/red_tip.png', ...middle, x: 504, y: 144 },
            ]),
          }),
          page(4, {
            ...broad,
            name: 'box_feed',
            children: [
              { ...white, text: '每次恢复', color: '#d9d2f8', x: 580, y: 112, height: 40 },
              { type: 'Image', skin: 'commonUI/capital/action_icon_40.png', ...middle, x: 710, y: 132 },
              { ...white, text: '60点行动力', fontSize: 28, color: '#ffe9b8', x: 738, y: 112, height: 40 },
              { type: 'Image', skin: `${folder}/jetty.png`, x: 190, y: 470 },
              ...meal('am', 466, '12:00-14:00'),
              ...meal('pm', 1034, '17:00-21:00'),
              { type: 'Image', skin: `${folder}/cat.png`, ...middle, x: 750, y: 402 },
            ],
          }),
        ],
      },
      backButton,
    ],
  },
  ZBaseView,
) {}
