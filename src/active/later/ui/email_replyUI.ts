import { everywhere, View } from '../../../engine/view';
import { LaterScene } from '../../LaterScene';
import { overStory } from '../../ui/playBox';
import { table } from './table';

const folder = 'active_new/email_reply';
const mail = { type: 'Image', x: 14 } as const;
const hers = { type: 'Image', x: 60 } as const;

export class email_replyUI extends View(
  'ui.active_new.email_replyUI',
  {
    ...everywhere,
    children: [
      table,
      {
        ...overStory,
        children: [
          { type: 'Image', skin: `${folder}/bg.png`, x: 458 },
          { type: 'Image', name: 'img_mail', skin: `${folder}/gs.png`, x: 502, y: 25, alpha: 0, visible: false },
          {
            type: 'Box',
            name: 'content',
            x: 502,
            y: 25,
            width: 557,
            height: 669,
            visible: false,
            mouseEnabled: true,
            children: [
              {
                type: 'Panel',
                name: 'panel_mail',
                x: 26,
                y: 141,
                width: 484,
                height: 495,
                children: [
                  { ...mail, name: 'a1', skin: `${folder}/a1.png`, y: 17 },
                  { ...hers, name: 'a2', skin: `${folder}/u1.png`, y: 188 },
                  { ...mail, name: 'a3', skin: `${folder}/a2.png`, y: 321 },
                  { ...hers, name: 'a4', skin: `${folder}/u2.png`, y: 498 },
                  { ...mail, name: 'a5', skin: `${folder}/a3.png`, y: 627 },
                  { ...mail, name: 'a6', skin: `${folder}/a4.png`, y: 759 },
                  { ...hers, name: 'a7', skin: `${folder}/u3.png`, y: 1103 },
                ],
              },
            ],
          },
          { type: 'Label', name: 'phone_title', x: 690, y: 84, width: 179, height: 60, fontSize: 32, color: '#32314a', align: 'center', valign: 'middle' },
          { type: 'Image', name: 'get_message', skin: `${folder}/alert.png`, centerX: 0, y: 292, visible: false },
          { type: 'Box', name: 'img_click', width: 1560, height: 720, mouseEnabled: true, visible: false },
        ],
      },
    ],
  },
  LaterScene,
) {}
