const words = { type: 'Label', width: 1060, height: 124, fontSize: 30, wordWrap: true, leading: 12 } as const;

/**
 * The dialogue strip at the bottom of the stage, from edge to edge: the speaker's name, and a line that begins at `x`. The line's shadow lies
 * `shadow` points right of it and below it.
 */
export const talkStrip = <const X extends number>(x: X, shadow = 1) =>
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
          { ...words, name: 'dreamText_ex', color: '#523951', x: x + shadow, y: 58 + shadow },
          { ...words, name: 'dreamText', x, y: 58 },
        ],
      },
    ],
  }) as const;
