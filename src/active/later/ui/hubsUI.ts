import { everywhere, middle, View } from '../../../engine/view';
import { main } from '../../ui/playBox';
import { ClueHub } from '../../ClueHub';

/** A glow that marks a clue in the story's picture. */
const clue = { type: 'Image', runtime: 'runTime/ImageRunTime', ...middle } as const;
const end = { type: 'Label', name: 'lbl_end', width: 1560, height: 720, mouseEnabled: false } as const;
const [laboratory, archives] = ['active_new/chapter6_to_10/computer_laboratory', 'active_new/chapter6_to_10/archives_information'] as const;

export class computer_laboratoryUI extends View(
  'ui.active_new.chapter6_to_10.computer_laboratoryUI',
  {
    ...everywhere,
    children: [
      {
        ...main,
        children: [
          end,
          { ...clue, name: 'a', skin: `${laboratory}/a.png`, x: 1008, y: 324 },
          { ...clue, name: 'b', skin: `${laboratory}/b.png`, x: 1243, y: 455 },
          { ...clue, name: 'c', skin: `${laboratory}/c.png`, x: 670, y: 250 },
        ],
      },
    ],
  },
  ClueHub,
) {}

export class archives_informationUI extends View(
  'ui.active_new.chapter6_to_10.archives_informationUI',
  {
    ...everywhere,
    children: [
      {
        ...main,
        children: [
          end,
          { ...clue, name: 'a', skin: `${archives}/a.png`, x: 407, y: 342 },
          { ...clue, name: 'b', skin: `${archives}/b.png`, x: 799, y: 417 },
          { ...clue, name: 'c', skin: `${archives}/c.png`, x: 1150, y: 303 },
        ],
      },
    ],
  },
  ClueHub,
) {}
