import { everywhere, View } from '../../../engine/view';
import { LaterScene } from '../../LaterScene';
import { overStory } from '../../ui/playBox';
import { table } from './table';

const folder = 'active_new/chapter6_to_10/chat_content';
const message = { type: 'Image' } as const;

export class chat_contentUI extends View(
  'ui.active_new.chapter6_to_10.chat_contentUI',
  {
    ...everywhere,
    children: [
      table,
      {
        ...overStory,
        children: [
          {
            type: 'Box',
            name: 'box_chat',
            x: 44,
            y: 52,
            width: 1472,
            height: 634,
            mouseEnabled: true,
            children: [
              { type: 'Image', skin: `${folder}/chat_kuang.png`, sizeGrid: '120,60,60,60', x: 126, width: 1220, height: 634 },
              {
                type: 'Label',
                text: '神秘账号“半夜的碗”',
                x: 126,
                y: 28,
                width: 1220,
                height: 60,
                fontSize: 30,
                color: '#27253A',
                align: 'center',
                valign: 'middle',
              },
              {
                type: 'Panel',
                name: 'panel_chat',
                x: 115,
                y: 167,
                width: 1280,
                height: 425,
                children: [
                  { ...message, name: 'img_1', skin: `${folder}/1.png`, x: 67, y: 9 },
                  { ...message, name: 'img_2', skin: `${folder}/2.png`, x: 933, y: 100 },
                  { ...message, name: 'img_3', skin: `${folder}/3.png`, x: 66, y: 203 },
                  { ...message, name: 'img_4', skin: `${folder}/4.png`, x: 566, y: 313.5 },
                  { ...message, name: 'img_5', skin: `${folder}/5.png`, x: 67, y: 449 },
                  { ...message, name: 'img_6', skin: `${folder}/6.png`, x: 855, y: 552 },
                  { ...message, name: 'img_7', skin: `${folder}/7.png`, x: 67, y: 656 },
                  { ...message, name: 'img_8', skin: `${folder}/8.png`, x: 734, y: 759.5 },
                  { ...message, name: 'img_9', skin: `${folder}/9.png`, x: 67, y: 863.5 },
                  { ...message, name: 'img_10', skin: `${folder}/10.png`, x: 894, y: 969.5 },
                  { ...message, name: 'img_11', skin: `${folder}/11.png`, x: 66, y: 1070 },
                  { ...message, name: 'img_12', skin: `${folder}/12.png`, x: 894, y: 1180 },
                  { ...message, name: 'img_13', skin: `${folder}/13.png`, x: 66, y: 1288 },
                  { ...message, name: 'img_14', skin: `${folder}/14.png`, x: 840, y: 1395 },
                  { ...message, name: 'img_15', skin: `${folder}/15.png`, x: 366.5, y: 1495 },
                ],
              },
            ],
          },
        ],
      },
    ],
  },
  LaterScene,
) {}
