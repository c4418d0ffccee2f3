/*
 * Lays out the panel for raising a card's level, from the attributes at the top through the
 * materials to choose down to the buttons. It holds a layout and no logic: View takes the name,
 * the node tree and the base class, and the class body adds nothing. The two lists describe one
 * cell that serves for their items, so the contents of a cell have to be filled in from outside.
 * The controls sit together in level_box, with img_level_success beside it, so that the group can
 * be hidden without the success picture.
 */
import { ZBaseView } from '../../core/screens/ZBaseView';
import { middle, View } from '../../engine/view';
import { coins, complete, goldButton, heading, redPoint, sheet } from './panelParts';

/**
 * Folder of chosen.png. The dotted name given to View resembles it but is a separate string, so
 * moving the pictures leaves that name alone.
 */
const folder = 'chuyouNew/heroFoster/cardOperation';

/**
 * list_prop has room for three cells: 3 * 195 plus two gaps of 59 is 703 of its 790, while a
 * fourth would need 957. list_material is filled exactly by three cells of 190. Both cells contain
 * a lbl_num, so find that label through its cell and not by name in the whole panel. img_icon is
 * placed by its centre: x 62 is half of the plate's 124. The red point is passed as children,
 * which replaces any children goldButton brings along.
 */
export class cardOperationLevelNewUI extends View(
  'ui.chuyouNew.heroFoster.cardOperation.cardOperationLevelNewUI',
  {
    ...sheet,
    children: [
      {
        type: 'Box',
        name: 'main',
        ...sheet,
        children: [
          {
            type: 'List',
            name: 'list_prop',
            x: 726,
            y: 294,
            width: 790,
            height: 48,
            repeatY: 1,
            spaceX: 59,
            mouseEnabled: false,
            cell: {
              type: 'Box',
              width: 195,
              height: 48,
              children: [
                { type: 'Image', name: 'img_attr', ...middle, x: 22, y: 24, width: 46, height: 46 },
                { type: 'Label', name: 'lbl_name', fontSize: 22, color: '#8481ad', x: 56, height: 48, valign: 'middle' },
                { type: 'Label', name: 'lbl_num', fontSize: 30, bold: true, color: '#32314a', x: 110, height: 48, valign: 'middle' },
              ],
            },
          },
          ...heading('升级可选材料', 392),
          {
            type: 'List',
            name: 'list_material',
            x: 820,
            y: 408,
            width: 570,
            height: 176,
            repeatY: 1,
            cell: {
              type: 'Box',
              width: 190,
              height: 176,
              mouseThrough: true,
              children: [
                {
                  type: 'Image',
                  name: 'img_icon_bg',
                  x: 33,
                  width: 124,
                  height: 124,
                  mouseEnabled: true,
                  children: [
                    { type: 'Image', name: 'img_icon', ...middle, x: 62, y: 58, width: 96, height: 96 },
                    { type: 'Label', name: 'lbl_num', fontSize: 22, bold: true, stroke: 4, strokeColor: '#3a2f70', y: 90, width: 115, align: 'right' },
                  ],
                },
                {
                  type: 'Image',
                  name: 'img_choose_bg',
                  skin: `${folder}/chosen.png`,
                  x: 33,
                  y: 126,
                  children: [
                    { type: 'Box', name: 'img_min', x: -16, y: -2, width: 78, height: 64, mouseEnabled: true },
                    {
                      type: 'Label',
                      name: 'lbl_choose_num',
                      fontSize: 24,
                      bold: true,
                      color: '#5d52a4',
                      x: 42,
                      width: 72,
                      height: 42,
                      align: 'center',
                      valign: 'middle',
                    },
                  ],
                },
              ],
            },
          },
          {
            type: 'Box',
            name: 'level_box',
            ...sheet,
            children: [
              ...coins,
              {
                type: 'Button',
                name: 'btn_auto_choose',
                skin: 'commonUI/btn_paper.png',
                x: 984,
                y: 602,
                label: '自动选择',
                labelSize: 26,
                labelBold: true,
                labelColors: '#5d52a4',
                labelPadding: '0,0,4,0',
              },
              { ...goldButton, name: 'btn_level', label: '升  级', children: [redPoint] },
            ],
          },
          { ...complete('img_40'), name: 'img_level_success' },
          { type: 'Image', name: 'btn_rule', skin: 'commonUI/img_rule.png', ...middle, x: 1482, y: 396, hitArea: [-14, -14, 80, 80] },
        ],
      },
    ],
  },
  ZBaseView,
) {}
