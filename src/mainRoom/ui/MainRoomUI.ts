import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, inTheMiddle, middle, scene, View } from '../../engine/view';

const redDot = { type: 'Image', skin: 'commonUI/red_tip.png', mouseEnabled: false } as const;
const lock = { type: 'Image', skin: 'commonUI/lock.png', ...middle, mouseEnabled: false } as const;
/** An area that a tutorial highlights. */
const target = { type: 'Image', visible: false, mouseEnabled: false } as const;

/** A small button of the left column, with its name below. */
const still = {
  type: 'Button',
  ...middle,
  x: 52,
  width: 62,
  height: 62,
  hitArea: [-10, -2, 82, 84],
  labelSize: 20,
  labelBold: true,
  labelPadding: '50,-20,-14,-20',
  labelStroke: 4,
  labelStrokeColor: '#2a2950',
} as const;
const small = { ...still, runtime: 'runTime/ButtonRunTime' } as const;

/** A door. The doors form a crescent around the story. */
const door = { type: 'Button', runtime: 'runTime/ButtonRunTime', ...middle, width: 120, height: 120, hitArea: [60, 58, 66] } as const;

const offer = { type: 'Image', runtime: 'runTime/ImageRunTime', ...middle, top: 0, width: 74, height: 74 } as const;
const offerName = { type: 'Label', fontSize: 20, bold: true, stroke: 4, strokeColor: '#2a2950', centerX: 0, y: 53, mouseEnabled: false } as const;
const offerLight = { type: 'Image', skin: 'mainRoom/img_light.png', ...middle, top: -23, visible: false, mouseEnabled: false } as const;

/** Positions of the menus beside the stage, from where they slide in. */
export const HIDDEN = { box_left: { x: -180 }, box_right: { right: -300 }, img_head: { y: -112 }, img_phone: { y: -136 } } as const;

const leftMenu = scene({
  type: 'Box',
  name: 'box_left',
  ...HIDDEN.box_left,
  alpha: 0,
  width: 104,
  height: 720,
  children: [
    {
      ...small,
      name: 'btn_notice',
      skin: 'mainRoom/btn_notice.png',
      y: 146,
      label: '公告',
      children: [{ ...redDot, tag: 'red_point', x: 42, y: -4, visible: false }],
    },
    { ...small, name: 'btn_dairyTask', skin: 'mainRoom/btn_task.png', y: 231, label: '任务' },
    { ...small, name: 'achienementBtn', skin: 'mainRoom/btn_achievement.png', y: 316, label: '成就' },
    { ...still, name: 'illustration', skin: 'mainRoom/btn_handbook.png', y: 401, label: '图鉴' },
    { ...small, name: 'mailBtn', skin: 'mainRoom/btn_mail.png', y: 486, label: '邮件' },
    { ...small, name: 'btn_shop', skin: 'mainRoom/btn_shop.png', y: 571, label: '商城' },
    {
      type: 'Button',
      runtime: 'runTime/ButtonRunTime',
      ...middle,
      name: 'btn_hide',
      skin: 'mainRoom/btn_hide.png',
      x: 52,
      y: 666,
      hitArea: [-26, -21, 100, 90],
    },
    { ...redDot, name: 'showMissionRedDot', x: 63, y: 196, visible: false },
    { ...redDot, name: 'showAchievementRedDot', x: 63, y: 281, visible: false },
    { ...redDot, name: 'showEmailRedDot', x: 63, y: 451, visible: false },
    {
      type: 'Box',
      name: 'box_advert',
      x: 96,
      y: 115,
      visible: false,
      children: [{ ...small, name: 'btn_free_diamond', skin: 'mainRoom/btn_free_diamond.png', y: 31, label: '免费', visible: false }],
    },
  ],
});

const rightMenu = scene({
  type: 'Box',
  name: 'box_right',
  ...HIDDEN.box_right,
  alpha: 0,
  width: 420,
  height: 720,
  children: [
    { type: 'Image', skin: 'mainRoom/img_moon.png', x: 8, y: 154, mouseEnabled: false },
    { type: 'Image', skin: 'mainRoom/img_starlight.png', x: 170, y: 310, mouseEnabled: false },
    { ...door, name: 'btn_draw_card', skin: 'wordart/ch_CN/draw_card.png', x: 267, y: 237 },
    { ...door, name: 'btn_card_bag', skin: 'wordart/ch_CN/photo.png', x: 139, y: 303 },
    { ...door, name: 'btn_hero_foster', skin: 'wordart/ch_CN/hudong.png', x: 87, y: 438, hitArea: [60, 58, 70] },
    { ...door, name: 'btn_cat', skin: 'wordart/ch_CN/cat.png', x: 139, y: 573 },
    { ...door, name: 'btn_dream', skin: 'wordart/ch_CN/dream.png', x: 267, y: 641 },
    { ...door, name: 'btn_main_polt', skin: 'wordart/ch_CN/polt.png', x: 298, y: 440, width: 161, height: 161, hitArea: [80.5, 78, 82] },
    { ...lock, name: 'img_lock_draw_card', x: 309, y: 199 },
    { ...lock, name: 'img_lock_card_bag', x: 181, y: 265 },
    { ...lock, name: 'btn_hero_foster_lock', x: 129, y: 400 },
    { ...lock, name: 'btn_cat_lock', x: 181, y: 535 },
    { ...lock, name: 'btn_dream_lock', x: 309, y: 603 },
    { ...redDot, name: 'img_main_plot_red', x: 340, y: 372, visible: false },
    { ...redDot, name: 'img_hero_foster_red', x: 118, y: 387, visible: false },
    { ...redDot, name: 'img_dream_red', x: 298, y: 590, visible: false },
    { ...target, name: 'img_help_card', x: 207, y: 177, width: 120, height: 120 },
    { ...target, name: 'img_help_shiyue', x: 79, y: 243, width: 120, height: 120 },
    { ...target, name: 'img_help_herofost', x: 27, y: 378, width: 120, height: 120 },
    { ...target, name: 'img_help_cat', x: 79, y: 513, width: 120, height: 120 },
    { ...target, name: 'img_help_weituo', x: 207, y: 581, width: 120, height: 120 },
    { ...target, name: 'img_help_plot', x: 218, y: 360, width: 160, height: 160 },
  ],
});

const headBar = scene({
  type: 'Box',
  name: 'img_head',
  x: 12,
  ...HIDDEN.img_head,
  alpha: 0,
  width: 346,
  height: 96,
  children: [
    { type: 'Image', skin: 'mainRoom/img_head_bg.png', x: 52, y: 13 },
    { type: 'Image', name: 'img_role_head', width: 96, height: 96 },
    { type: 'Label', name: 'text_name', font: 'sy', fontSize: 22, bold: true, overflow: 'shrink', valign: 'middle', x: 106, y: 20, width: 134, height: 28 },
    { type: 'Label', text: 'Lv.', font: 'sy', fontSize: 22, bold: true, color: '#fbe7b8', x: 249, y: 20 },
    { type: 'Label', name: 'user_level', font: 'sy', fontSize: 22, bold: true, color: '#fbe7b8', x: 276, y: 20 },
    { type: 'ProgressBar', name: 'pro_jinsheng', skin: 'mainRoom/pro_jinsheng.png', x: 106, y: 50 },
    {
      type: 'DigitClip',
      name: 'font_text_jinsheng_num',
      skin: 'mainRoom/num_jinsheng.png',
      sheet: '0123456789/',
      align: 'right',
      spaceX: -2,
      x: 106,
      y: 50,
      width: 202,
      height: 18,
    },
    { type: 'Sprite', tag: 'red_point', skin: 'commonUI/red_tip.png', x: 74, y: 2, visible: false },
    { ...target, name: 'img_help_jinshen', width: 346, height: 96 },
  ],
});

const phone = scene({
  type: 'Box',
  name: 'img_phone',
  x: 372,
  ...HIDDEN.img_phone,
  alpha: 0,
  visible: false,
  hitArea: [0, -12, 74, 74],
  children: [
    { type: 'FrameAnimation', name: 'anim_phone', y: -12, width: 60, height: 60, scale: 1.25 },
    { type: 'Sprite', name: 'img_phone_tip', skin: 'commonUI/red_tip.png', x: 54, y: -14, visible: false },
  ],
});

const offers = scene({
  type: 'Box',
  name: 'box_pay',
  right: 0,
  top: 101, // below the touch area of the currencies
  width: 420,
  height: 80,
  children: [
    { ...offerLight, name: 'icon_limit_light', right: 237 },
    { ...offer, name: 'icon_limit_bag', skin: 'mainRoom/icon_limit_bag.png', right: 260, visible: false, children: [{ ...offerName, text: '限时' }] },
    { ...offerLight, name: 'img_first_pay_light', right: 148 },
    { ...offer, name: 'icon_first_pay', skin: 'mainRoom/icon_first_pay.png', right: 171, visible: false, children: [{ ...offerName, text: '首充' }] },
    { ...offer, name: 'icon_contiuousLogin', skin: 'mainRoom/icon_seven_days.png', right: 85, children: [{ ...offerName, text: '七日' }] },
    { ...offer, name: 'icon_main_welfare', skin: 'mainRoom/icon_welfare.png', right: 6, children: [{ ...offerName, text: '福利' }] },
    { ...redDot, name: 'showContiuousLoginRedDot', right: 88, y: 4, visible: false },
    { ...redDot, name: 'showSignInRedDot', right: 9, y: 4, visible: false },
  ],
});

export class MainRoomUI extends View(
  'ui.mainRoom.mainRoomUI',
  {
    ...everywhere,
    children: [
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        children: [
          {
            type: 'Box',
            name: 'box_scale',
            width: 1560,
            height: 720,
            anchorX: 0.5,
            centerX: 0,
            top: 0,
            children: [
              { type: 'Image', name: 'img_bg', width: 1560, height: 720, ...inTheMiddle },
              { type: 'Image', name: 'img_blur_bg', width: 1560, height: 720, ...inTheMiddle },
              { type: 'Box', name: 'box_people', width: 676, height: 825, anchorX: 0.5, centerX: 0, top: 0, hitArea: [160, 40, 356, 785] },
              { type: 'Image', skin: 'mainRoom/img_dusk.png', left: 0, right: 0, bottom: 0, mouseEnabled: false },
              { ...target, name: 'img_help_people', x: 600, y: 30, width: 360, height: 560 },
            ],
          },
          { type: 'Box', name: 'box_menus', ...everywhere, children: [leftMenu, rightMenu, headBar, phone, offers] },
          { type: 'Label', name: 'lbl_show_menu', ...everywhere, visible: false },
        ],
      },
    ],
  },
  ZBaseView,
) {}
