const words = { type: 'Label', width: 1060, height: 124, fontSize: 30, wordWrap: true, leading: 12 } as const;

/** The dialogue strip at the bottom of the stage, from edge to edge: a line with its shadow, and the speaker's name. */
export const talkStrip = <const X extends number>(x: X) =>
  ({
    type: 'Image',
    name: 'img_dialog_bg',
    skin: 'chuyouNew/heroFoster/dialogbg.png',
    left: 0,
    right: 0,
    height: 190,
    sizeGrid: '15,15,15,15',
    y: 530,
    children: [
      {
        type: 'Box',
        width: 1560,
        height: 190,
        centerX: 0,
        children: [
          {
            type: 'Image',
            name: 'img_name_bg',
            skin: 'storyUI/person_1_0.png',
            x: 250,
            y: -10,
            width: 200,
            height: 46,
            children: [
              { type: 'Label', name: 'nameText', align: 'center', valign: 'middle', x: 12, width: 176, height: 44, overflow: 'shrink' },
            ],
          },
          { ...words, name: 'dreamText_ex', color: '#523951', x: x + 1, y: 59 },
          { ...words, name: 'dreamText', x, y: 58 },
        ],
      },
    ],
  }) as const;
