import { middle, scene } from '../../engine/view';

/** A button that sorts cards by one key. `CardSort` marks the active button and its direction. */
export const sortButton = (label: string) =>
  scene({
    type: 'Button',
    skin: 'commonUI/tab_groove.png',
    sizeGrid: '0,58,0,58',
    y: 24,
    width: 150,
    height: 56,
    label,
    labelSize: 22,
    labelBold: true,
    labelColors: '#b9b0e6,#ffffff,#ffe9b8',
    labelPadding: '0,14,3,0',
    hitArea: [0, -6, 150, 68],
    children: [{ type: 'Image', tag: 'img_arrow', ...middle, x: 122, y: 27 }],
  });
