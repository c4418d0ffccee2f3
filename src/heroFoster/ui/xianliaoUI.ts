import { ZBaseView } from '../../core/screens/ZBaseView';
import { everywhere, middle, View } from '../../engine/view';
import { talkStrip } from './parts/talkParts';

const answer = {
  type: 'Image',
  runtime: 'runTime/ImageRunTime',
  skin: 'chuyouNew/heroFoster/chat/choice_bg_ex.png',
  ...middle,
  x: 245,
  width: 490,
  height: 80,
} as const;
const words = {
  type: 'Label',
  fontSize: 24,
  valign: 'middle',
  x: 64,
  width: 386,
  height: 78,
  wordWrap: true,
  overflow: 'shrink',
  mouseEnabled: false,
} as const;

export class xianliaoUI extends View(
  'ui.chuyouNew.heroFoster.xianliaoUI',
  {
    ...everywhere,
    children: [
      {
        type: 'Box',
        name: 'main',
        ...everywhere,
        mouseThrough: true,
        children: [
          talkStrip(329, 2),
          { type: 'Label', name: 'lbl_talk_mask', ...everywhere, mouseEnabled: false },
          {
            type: 'Box',
            name: 'box_choice',
            ...everywhere,
            visible: false,
            mouseEnabled: true,
            children: [
              {
                type: 'Box',
                right: 23,
                y: 250,
                width: 490,
                height: 291,
                children: [
                  { ...answer, name: 'img_xianliao_0', y: 70, children: [{ ...words, name: 'text_xianliao_0' }] },
                  { ...answer, name: 'img_xianliao_1', y: 161, children: [{ ...words, name: 'text_xianliao_1' }] },
                  { ...answer, name: 'img_xianliao_2', y: 251, children: [{ ...words, name: 'text_xianliao_2' }] },
                ],
              },
            ],
          },
        ],
      },
    ],
  },
  ZBaseView,
) {}
