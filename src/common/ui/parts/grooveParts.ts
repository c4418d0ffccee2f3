/** The background of a row of tabs. */
import { scene } from '../../../engine/view';

export const groove = (width: number) =>
  scene({ type: 'Image', skin: 'commonUI/tab_groove.png', sizeGrid: '0,58,0,58', width, height: 60 });

/** A tab of a row with `of` tabs and this width. */
export const grooveTab = (width: number, of: number, index: number) => {
  const each = (width - 8) / of;
  return {
    type: 'Button',
    skin: 'commonUI/tab_button.png',
    stateNum: 3,
    sizeGrid: '0,58,0,58',
    x: 4 + index * each,
    width: each,
    height: 60,
    labelBold: true,
    labelColors: '#b9b0e6,#ffffff,#ffffff',
    labelPadding: '0,0,3,0',
  } as const;
};
