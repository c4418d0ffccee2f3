/*
 * Lays out the controls of the hero screen in one full-stage box: a wind chime, a left column for
 * mood and touches, and a right column with the heart and the entries to other screens. The chime
 * and both columns start transparent, and the columns also start beside their places, so code has
 * to bring them in. The boxes between the controls let taps through to whatever lies behind. Later
 * children lie on top, so the hero picker and the mood tips, which come last, cover the rest when
 * shown.
 */
import { backButton, ruleButton } from '../../common/ui/parts/formHead';
import { ZBaseView } from '../../core/screens/ZBaseView';
import { paper } from '../../core/screens/paper';
import { everywhere, middle, scene, View } from '../../engine/view';

const folder = 'chuyouNew/heroFoster';
/**
 * It has a tag instead of a name because copies of it sit in several controls. It ignores taps, so
 * a tap on the dot still counts for its button.
 */
const redPoint = { type: 'Image', tag: 'red_point', skin: 'commonUI/red_tip.png', visible: false, mouseEnabled: false } as const;
/**
 * Visible from the start, unlike the red dot, so code has to hide it once the entry is unlocked. A
 * locked button still receives the tap, since the lock ignores it.
 */
const lock = { type: 'Image', skin: 'commonUI/lock.png', x: 64, y: 4, mouseEnabled: false } as const;
/**
 * Centring and shrinking need a box to work in, so a use of this must add a width and a height.
 */
const number = { type: 'Label', bold: true, align: 'center', valign: 'middle', overflow: 'shrink', mouseEnabled: false } as const;
/** An area that a tutorial highlights. */
const target = { type: 'Image', visible: false, mouseEnabled: false } as const;

/** A button that leads on from the hero. The buttons hang on a thread of light. */
const entry = { type: 'Button', runtime: 'runTime/ButtonRunTime', ...middle, width: 108, height: 108, hitArea: [54, 54, 50] } as const;

/**
 * The box takes the taps and its children ignore them. The hit area spans x 18 to 132, which trims
 * the same 18 pixels from both sides of the 150. `img_fenglinweiba` is anchored at its top middle,
 * so a rotation swings it from the point where it hangs.
 */
const chime = scene({
  type: 'Box',
  name: 'img_feel',
  anchorX: 0.5,
  x: 350,
  width: 150,
  height: 405,
  alpha: 0,
  hitArea: [18, 0, 114, 382],
  children: [
    { type: 'FrameAnimation', name: 'ani_catQuan', x: -35, y: 68, width: 220, height: 220, alpha: 0, mouseEnabled: false },
    { type: 'Image', skin: `${folder}/feel.png`, mouseEnabled: false },
    { type: 'Image', name: 'img_fenglinweiba', skin: `${folder}/fenglinweiba.png`, anchorX: 0.5, x: 75, y: 255, mouseEnabled: false },
  ],
});

/**
 * The bright moon in `box_mood` is seen through `img_mood_part`, a sprite that code has to draw,
 * while the backdrop beneath it stays whole. The rotation of -90 puts angle 0 at the top, so a
 * sector drawn from 0 starts at twelve o'clock. The hit area is a circle of radius 44, slightly
 * larger than the 84-pixel picture.
 */
const moon = scene({
  type: 'Box',
  name: 'box_moon',
  width: 420,
  height: 720,
  mouseThrough: true,
  children: [
    { type: 'Image', name: 'img_mood_good', skin: `${folder}/mood_good.png`, ...middle, x: 113, y: 562, visible: false, mouseEnabled: false },
    { type: 'Image', skin: `${folder}/mood_bg.png`, ...middle, x: 113, y: 562, mouseEnabled: false },
    {
      type: 'Box',
      name: 'box_mood',
      ...middle,
      x: 113,
      y: 562,
      width: 84,
      height: 84,
      hitArea: [42, 42, 44],
      children: [
        {
          type: 'Image',
          skin: `${folder}/mood.png`,
          mouseEnabled: false,
          children: [{ type: 'Sprite', name: 'img_mood_part', x: 42, y: 41, rotation: -90, isMask: true }],
        },
      ],
    },
    { type: 'Image', name: 'img_face', skin: `${folder}/face_2.png`, ...middle, x: 113, y: 561, mouseEnabled: false },
    {
      type: 'Image',
      name: 'img_mood_arrow',
      skin: `${folder}/time_bg.png`,
      x: 164,
      y: 535,
      visible: false,
      mouseEnabled: false,
      children: [
        { ...number, name: 'lbl_time_to_calm_down', fontSize: 20, color: '#cbc5ee', x: 18, y: 4, width: 112, height: 24 },
        { ...number, name: 'lbl_mood_time', fontSize: 20, x: 18, y: 26, width: 112, height: 24 },
      ],
    },
  ],
});

/**
 * `text_touch_num` and `text_touch_cut_down` lie in nearly the same place, so one must be hidden
 * while the other shows. The button's grid keeps ends of 84 and 40 pixels unstretched, which
 * leaves 22 of the 146 to stretch. `as const` keeps the names as literal types when the array is
 * spread into the column.
 */
const touches = [
  {
    type: 'Button',
    runtime: 'runTime/ButtonRunTime',
    name: 'btn_touch_buy',
    skin: `${folder}/touch_bg.png`,
    sizeGrid: '0,40,0,84',
    ...middle,
    x: 90,
    y: 650,
    width: 146,
    height: 76,
    children: [
      { ...number, name: 'text_touch_num', fontSize: 34, color: '#ffe9b8', x: 72, y: 11, width: 62, height: 52 },
      { ...number, name: 'text_touch_cut_down', fontSize: 20, color: '#ffe9b8', x: 70, y: 11, width: 68, height: 52, visible: false },
    ],
  },
  {
    type: 'Image',
    name: 'touch_time_border',
    skin: `${folder}/time_bg.png`,
    x: 166,
    y: 634,
    height: 34,
    sizeGrid: '14,20,14,30',
    visible: false,
    mouseEnabled: false,
    children: [{ ...number, name: 'lbl_small_talk', fontSize: 20, bold: false, color: '#e3ddff', x: 16, y: 0, width: 116, height: 34 }],
  },
  { type: 'Button', runtime: 'runTime/ButtonRunTime', name: 'btn_ad_speed', skin: `${folder}/btn_ad_speed.png`, ...middle, x: 350, y: 650, visible: false },
] as const;

/**
 * Children are placed relative to the box, so moving `x` and `alpha` brings in the whole column.
 * The spread puts `touches` after `moon`, so where the two meet, the touch controls lie on top.
 */
const leftColumn = scene({
  type: 'Box',
  name: 'box_left',
  x: -126,
  alpha: 0,
  width: 420,
  height: 720,
  mouseThrough: true,
  children: [
    {
      type: 'Box',
      runtime: 'runTime/BoxRunTime',
      name: 'btn_change_role',
      ...middle,
      x: 113,
      y: 470,
      width: 92,
      height: 92,
      children: [
        { type: 'Image', name: 'img_role', skin: 'commonUI/feel_up_grade/persion_1.png', width: 92, height: 92 },
        { type: 'Image', skin: `${folder}/change.png`, x: 56, y: 52 },
        { type: 'Image', name: 'showChangeRedDot', skin: 'commonUI/red_tip.png', x: 68, y: -2, visible: false },
      ],
    },
    moon,
    ...touches,
  ],
});

/** The heart: a glass, a liquid with two waves, and a shine. The far wave is paler and moves the other way. */
const heart = scene({
  type: 'Box',
  runtime: 'runTime/BoxRunTime',
  name: 'img_fell_lev',
  ...middle,
  x: 194,
  y: 294,
  width: 220,
  height: 210,
  children: [
    { type: 'Image', skin: `${folder}/heart_halo.png`, ...middle, x: 100, y: 111 },
    { type: 'Image', skin: `${folder}/heart_bg.png` },
    {
      type: 'Box',
      name: 'box_feel',
      scale: 3,
      alpha: 0,
      children: [
        {
          type: 'Image',
          skin: `${folder}/heart_full.png`,
          width: 220 / 3,
          height: 70,
          alpha: 0.5,
          children: [
            { type: 'Image', name: 'img_far_wave', skin: `${folder}/feel_mask.png`, width: 220, height: 460 / 3, pivotX: 83, pivotY: -1, isMask: true },
          ],
        },
        {
          type: 'Image',
          name: 'img_fell_star',
          skin: `${folder}/heart_full.png`,
          width: 220 / 3,
          height: 70,
          children: [
            { type: 'Image', name: 'img_feel_mask', skin: `${folder}/feel_mask.png`, width: 220, height: 460 / 3, pivotX: 83, pivotY: -4, isMask: true },
          ],
        },
      ],
    },
    { type: 'Image', skin: `${folder}/heart_light.png` },
    { ...number, name: 'lbl_feel_level', ...middle, fontSize: 42, stroke: 6, strokeColor: '#78285f', x: 110, y: 92, width: 150, height: 60 },
    { type: 'Image', skin: `${folder}/feel_num.png`, ...middle, x: 110, y: 221 },
    { ...number, name: 'lbl_feel_num', ...middle, fontSize: 22, x: 110, y: 219, width: 140, height: 32 },
    {
      ...number,
      name: 'lbl_add_feel_num',
      ...middle,
      fontSize: 28,
      color: '#ffc4d8',
      stroke: 5,
      strokeColor: '#78285f',
      x: 40,
      y: 16,
      width: 90,
      height: 40,
      alpha: 0,
    },
    { ...redPoint, x: 176, y: 14 },
  ],
});

/**
 * The entries form an arc that mirrors around y 300: x runs 306, 364, 386, 364, 306. Neighbouring
 * squares of 108 overlap by a pixel, as the first ends at y 134 and the second starts at 133, but
 * the round hit areas of radius 50 stay apart. `img_line_mask` is a clipped window just 10 pixels
 * high, so raising its height unrolls the thread from the top. The column starts 250 pixels beyond
 * the right edge.
 */
const rightColumn = scene({
  type: 'Box',
  name: 'box_right',
  top: 90,
  right: -250,
  alpha: 0,
  width: 500,
  height: 629,
  mouseThrough: true,
  children: [
    {
      type: 'Box',
      name: 'img_line_mask',
      clipped: true,
      x: 226,
      y: -12,
      width: 200,
      height: 10,
      mouseEnabled: false,
      children: [{ type: 'Image', skin: `${folder}/line.png` }],
    },
    heart,
    {
      ...entry,
      name: 'btn_give_gift',
      skin: `${folder}/btn_gift.png`,
      x: 306,
      y: 80,
      children: [
        { ...redPoint, x: 78, y: 2 },
        { ...lock, name: 'btn_give_gift_lock' },
      ],
    },
    {
      ...entry,
      name: 'btn_clothe',
      skin: `${folder}/btn_cloth.png`,
      x: 364,
      y: 187,
      children: [
        { ...redPoint, x: 78, y: 2 },
        { ...lock, name: 'img_lock_cloth' },
      ],
    },
    { ...entry, name: 'btn_yuehui', skin: `${folder}/btn_date.png`, x: 386, y: 300, children: [{ ...lock, name: 'btn_yuehui_lock' }] },
    { ...entry, name: 'img_sweet_encounter', skin: `${folder}/btn_sweet.png`, x: 364, y: 413, children: [{ ...lock, name: 'img_lock_sweet' }] },
    {
      ...entry,
      name: 'img_card',
      skin: `${folder}/btn_card.png`,
      x: 306,
      y: 520,
      children: [
        { ...redPoint, x: 78, y: 2 },
        { ...lock, name: 'img_lock_card_accompany' },
        {
          type: 'Image',
          name: 'tip_text',
          skin: `${folder}/tip.png`,
          x: 92,
          y: 10,
          visible: false,
          mouseEnabled: false,
          children: [{ ...number, text: '20%加成中', fontSize: 20, x: 10, width: 104, height: 33 }],
        },
      ],
    },
    { ...target, name: 'img_help_feel_reward', x: 94, y: 206, width: 200, height: 200 },
  ],
});

/**
 * The buttons share this x and stand 97 apart: y 8, 105, 202 and 299.
 */
const hero = { type: 'Button', stateNum: 2, x: 6 } as const;
/**
 * The number at the end of the name pairs a dot with its button, so `showRoleRedDot_3` belongs to
 * `persion_3`.
 */
const heroRed = { type: 'Image', skin: 'commonUI/red_tip.png', x: 70, y: 4, visible: false, mouseEnabled: false } as const;

/**
 * The mask comes first, so it lies under the board and catches taps beside it before they reach
 * the controls of the screen. The board takes taps too, or one between two heroes would land on
 * the mask.
 */
const picker = scene({
  type: 'Box',
  name: 'box_persion',
  visible: false,
  ...everywhere,
  children: [
    { type: 'Label', name: 'lbl_persion_mask', ...everywhere, mouseEnabled: true },
    {
      type: 'Image',
      skin: `${folder}/choose_bg.png`,
      x: 16,
      y: 166,
      mouseEnabled: true,
      children: [
        { ...hero, name: 'persion_1', skin: `${folder}/lin.png`, y: 8, children: [{ ...heroRed, name: 'showRoleRedDot_1' }] },
        { ...hero, name: 'persion_2', skin: `${folder}/lu.png`, y: 105, children: [{ ...heroRed, name: 'showRoleRedDot_2' }] },
        { ...hero, name: 'persion_3', skin: `${folder}/gu.png`, y: 202, children: [{ ...heroRed, name: 'showRoleRedDot_3' }] },
        { ...hero, name: 'persion_4', skin: `${folder}/qin.png`, y: 299, children: [{ ...heroRed, name: 'showRoleRedDot_4' }] },
      ],
    },
  ],
});

/**
 * The mask and the paper are siblings that start hidden, so code must show and hide them together.
 * The paper ignores taps, so a tap on it lands on the mask, just like one beside it. The text is
 * 388 wide, which leaves the same margin of 42 on both sides of the 470.
 */
const moodTips = [
  { type: 'Label', name: 'lbl_tips_mask', ...everywhere, mouseEnabled: true, visible: false },
  {
    name: 'img_mood_tips',
    ...paper,
    x: 176,
    y: 396,
    width: 470,
    height: 214,
    visible: false,
    mouseEnabled: false,
    children: [
      { type: 'Label', name: 'lbl_mood_explain', fontSize: 26, bold: true, color: '#32314a', x: 42, y: 34 },
      {
        type: 'Label',
        name: 'lbl_mood_tips',
        fontSize: 21,
        color: '#34334c',
        wordWrap: true,
        leading: 9,
        x: 42,
        y: 78,
        width: 388,
        height: 110,
        overflow: 'shrink',
      },
    ],
  },
] as const;

/**
 * These are children of `main`, not of the columns, so they stay in place while a column moves and
 * fit a control only when its column has arrived. With the right column at `right: 0`,
 * `btn_give_gift` is centred 500 - 306 = 194 from the right and 90 + 80 = 170 from the top.
 * `img_help_gift` has the same centre: 144 + 50 and 120 + 50. Whoever moves a control must move
 * its target by hand. Targets with `right` or `centerX` follow the width of the stage, as the
 * controls they cover do.
 */
const targets = [
  { ...target, name: 'img_help_change_people', ...middle, x: 118, y: 489, width: 140, height: 111 },
  { ...target, name: 'img_help_choose_people', x: 16, y: 166, width: 202, height: 402 },
  { ...target, name: 'img_help_feel', ...middle, x: 351, y: 201, width: 189, height: 454 },
  { ...target, name: 'img_help_mood', x: 43, y: 485, width: 151, height: 165 },
  { ...target, name: 'img_help_touch', x: 15.5, y: 590, width: 205, height: 101 },
  { ...target, name: 'img_help_people', x: 269, y: 43, width: 163, height: 155 },
  { ...target, name: 'img_help_back', x: -215, y: -43, width: 552, height: 149 },
  { ...target, name: 'img_help_feel_up', top: 216, centerX: 0, width: 633, height: 296 },
  { ...target, name: 'img_help_gift', top: 120, right: 144, width: 100, height: 100 },
  { ...target, name: 'img_help_cloth', top: 227, right: 88, width: 100, height: 100 },
] as const;

/** The controls around the hero. The hero himself stands in the main room behind them and takes the taps on his figure. */
export class heroFosterUI extends View(
  'ui.chuyouNew.heroFoster.heroFosterUI',
  {
    ...everywhere,
    mouseThrough: true,
    children: [
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        mouseThrough: true,
        children: [
          { type: 'Box', name: 'box_heart', centerX: 5, y: 348.5, width: 70, height: 70, mouseEnabled: false },
          { type: 'Label', name: 'lbl_reset_face', ...everywhere, mouseEnabled: true, visible: false },
          chime,
          leftColumn,
          rightColumn,
          backButton,
          ruleButton,
          ...targets,
          picker,
          ...moodTips,
        ],
      },
    ],
  },
  ZBaseView,
) {}
