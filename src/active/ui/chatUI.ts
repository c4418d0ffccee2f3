import { everywhere, View } from '../../engine/view';
import { LittleScene } from '../LittleScene';
import { overStory, playBox } from './playBox';

const folder = 'activeUI/sendMessage';

/** A phone with a conversation, the input line, and below it the replies to choose from. */
export class chatUI extends View(
  'ui.active.sendMessageUI',
  {
    ...everywhere,
    children: [
      {
        ...overStory,
        children: [
          {
            ...playBox,
            children: [
              { type: 'Image', skin: `${folder}/phone.png`, x: 440, y: 16 },
              { type: 'Image', name: 'title', x: 479, y: 96 },
              { type: 'Panel', name: 'messageBox', x: 478, y: 148, width: 322, height: 346 },
              {
                type: 'Image',
                name: 'send',
                skin: `${folder}/huifu.png`,
                x: 478,
                y: 501,
                children: [
                  { type: 'Label', name: 'neirong', x: 10, y: 6, width: 229, height: 31, fontSize: 20, color: '#34334c', valign: 'middle', overflow: 'shrink' },
                ],
              },
              {
                type: 'Image',
                name: 'sendBox',
                skin: `${folder}/bg.png`,
                x: 478,
                y: 550,
                children: [
                  { type: 'Image', name: 'choose1', x: 12, y: 12, visible: false },
                  { type: 'Image', name: 'choose2', x: 12, y: 66, visible: false },
                ],
              },
            ],
          },
        ],
      },
    ],
  },
  LittleScene,
) {}
