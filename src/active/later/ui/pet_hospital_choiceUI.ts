import { everywhere, View } from '../../../engine/view';
import { LaterScene } from '../../LaterScene';
import { main } from '../../ui/playBox';

const folder = 'active_new/pet_hospital_choice';

export class pet_hospital_choiceUI extends View(
  'ui.active_new.pet_hospital_choiceUI',
  {
    ...everywhere,
    children: [
      {
        ...main,
        children: [
          { type: 'Image', skin: `${folder}/bg_1.jpg`, width: 1560, height: 720 },
          { type: 'Image', skin: `${folder}/1.png`, x: 560, y: 90 },
          { type: 'Button', name: 'btn_choice_1', skin: `${folder}/choice_1.png`, x: 197, y: 226 },
          { type: 'Button', name: 'btn_choice_2', skin: `${folder}/choice_2.png`, x: 973, y: 345 },
        ],
      },
    ],
  },
  LaterScene,
) {}
