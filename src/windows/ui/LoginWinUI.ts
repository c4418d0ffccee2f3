import { everywhere, inTheMiddle, middle, View } from '../../engine/view';

/** The line "tap the screen". The view has it twice: for logging in, and then for starting the game. */
const invitation = { type: 'Image', skin: 'loginUI/login_tips.png', centerX: 0, y: 604 } as const;

export class LoginWinUI extends View('ui.loginUI.loginWinUI', {
  ...everywhere,
  children: [
    { type: 'Image', name: 'img_room', width: 1560, height: 720, ...inTheMiddle },
    { type: 'Image', name: 'img_bg', skin: 'loginUI/bg.jpg', width: 1560, height: 720, ...inTheMiddle },
    { type: 'Box', name: 'lbl_fast_login', ...everywhere, children: [{ ...invitation, name: 'vStart' }] },
    {
      type: 'Box',
      name: 'box_menu',
      mouseThrough: true,
      ...everywhere,
      children: [
        { type: 'Box', name: 'btn_login', ...everywhere, children: [{ ...invitation, name: 'vLogin' }] },
        { type: 'Image', runtime: 'runTime/ImageRunTime', name: 'vLogout', skin: 'loginUI/account.png', ...middle, right: 31, y: 63.5 },
        { type: 'Image', runtime: 'runTime/ImageRunTime', name: 'annBtn', skin: 'loginUI/announce.png', ...middle, right: 31, y: 151 },
        {
          type: 'Image',
          runtime: 'runTime/ImageRunTime',
          name: 'btn_service',
          skin: 'loginUI/service.png',
          ...middle,
          right: 31,
          y: 241,
          children: [{ type: 'Image', name: 'red_point', skin: 'commonUI/red_tip.png', x: 40, y: -2 }],
        },
        { type: 'Image', runtime: 'runTime/ImageRunTime', name: 'btn_privacy', skin: 'loginUI/protocal.png', ...middle, right: 31, y: 341, visible: false },
      ],
    },
    { type: 'Label', name: 'lbl_story_fiction', width: 1168, fontSize: 14, alpha: 0.6, align: 'center', wordWrap: true, centerX: 0, bottom: 12 },
    { type: 'Label', name: 'lbl_app_version', fontSize: 15, alpha: 0.6, right: 16, bottom: 36 },
    {
      type: 'ProgressBar',
      name: 'download_progress',
      skin: 'loadDrama/progress_loading.png',
      sizeGrid: '0,8,0,8',
      left: 390,
      right: 390,
      bottom: 42,
      visible: false,
    },
  ],
}) {}
