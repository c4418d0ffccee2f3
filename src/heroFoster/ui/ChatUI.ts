import { everywhere, View } from '../../engine/view';

const line = { type: 'Label', width: 1060, height: 124, fontSize: 30, wordWrap: true, leading: 12 } as const;

export class ChatUI extends View('ui.chuyouNew.heroFoster.chatUI', {
  ...everywhere,
  children: [
    {
      type: 'Box',
      name: 'main',
      ...everywhere,
      mouseThrough: true,
      children: [
        { type: 'Label', name: 'lbl_touch', ...everywhere },
        {
          type: 'Image',
          name: 'img_dialog_bg',
          skin: 'chuyouNew/heroFoster/dialogbg.png',
          width: 1560,
          height: 190,
          centerX: 0,
          y: 530,
          children: [
            {
              type: 'Image',
              name: 'img_name_bg',
              skin: 'storyUI/person_1_0.png',
              x: 250,
              y: -10,
              width: 200,
              height: 46,
              children: [{ type: 'Label', name: 'nameText', align: 'center', valign: 'middle', x: 12, width: 176, height: 44, overflow: 'shrink' }],
            },
            { ...line, name: 'dreamText_ex', color: '#523951', x: 251, y: 59 },
            { ...line, name: 'dreamText', x: 250, y: 58 },
          ],
        },
        { type: 'Label', name: 'lbl_talk_mask', ...everywhere, mouseEnabled: false },
      ],
    },
  ],
}) {}
