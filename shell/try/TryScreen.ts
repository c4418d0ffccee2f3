import { Capital } from '../../src/common/spending/Capital';
import { GoodsType } from '../../src/core/ids/GoodsType';
import { stage } from '../../src/engine/Stage';
import { everywhere, View } from '../../src/engine/view';
import { tryButtons } from './buttons';

/** The test screen of `?try`: a button for every shared pop-up and every screen. The sheet with the buttons can be folded away. */
export class TryScreen extends View('ui.try.TryUI', {
  ...everywhere,
  mouseThrough: true,
  children: [
    {
      type: 'Box',
      name: 'sheet',
      mouseEnabled: true,
      ...everywhere,
      children: [
        { type: 'Label', bgColor: '#45436f', alpha: 0.94, ...everywhere },
        {
          type: 'List',
          name: 'list',
          left: 30,
          right: 30,
          top: 110,
          bottom: 0,
          spaceX: 12,
          spaceY: 12,
          cell: {
            type: 'Box',
            runtime: 'runTime/BoxRunTime',
            width: 232,
            height: 64,
            children: [
              { type: 'Label', bgColor: '#66629c', ...everywhere },
              {
                type: 'Label',
                name: 'caption',
                left: 10,
                right: 10,
                top: 0,
                bottom: 0,
                align: 'center',
                valign: 'middle',
                overflow: 'shrink',
              },
            ],
          },
        },
      ],
    },
    { type: 'Button', name: 'btn_fold', label: 'Boxes', labelStroke: 4, x: 450, y: 30, width: 100, height: 60 },
  ],
}) {
  constructor() {
    super('TryScreen');
    const names = Object.keys(tryButtons);
    this.list.renderHandler = (cell, index) => (cell.caption.text = names[index]!);
    this.list.clickHandler = index => tryButtons[names[index]!]!();
    this.list.array = names;
    this.btn_fold.on('click', this, () => (this.sheet.visible = !this.sheet.visible));
  }

  init(): void {
    stage.addChild(this);
    new Capital().showCapital([GoodsType.DIAMOND, GoodsType.CATCOIN, GoodsType.DELEGATE_POWER], this.sheet);
  }
}
