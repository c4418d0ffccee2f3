import { View } from '../../engine/view';

const wall = { type: 'Image', left: 0, right: 0, bottom: 0, alpha: 0 } as const;

/** Three walls of flames; the lowest is in front. */
export class fireUI extends View('ui.active.fireUI', {
  width: 1560,
  height: 720,
  mouseEnabled: false,
  children: [
    { ...wall, name: 'fire3', skin: 'activeUI/fire/fire3.png', top: 0 },
    { ...wall, name: 'fire2', skin: 'activeUI/fire/fire2.png', top: 65 },
    { ...wall, name: 'fire1', skin: 'activeUI/fire/fire1.png', top: 77 },
  ],
}) {}
