import { clock } from '../../engine/Clock';
import { stage } from '../../engine/Stage';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { LaterScene } from '../LaterScene';
import { pet_hospital_choiceUI } from './ui/pet_hospital_choiceUI';

/** Milliseconds before the scene fades in. Its buttons work from then on. */
const DELAY = 500;

/** Two buttons, each with its own branch of the story. */
export class Pet_hospital_choice extends pet_hospital_choiceUI {
  override init({ callback }: SceneContext): void {
    this.begin(callback, { delay: DELAY });
    clock.once(DELAY, this, () => {
      stage.pointers.taps.awaitPause(this); // the player may still be tapping through the dialogue
      [this.btn_choice_1, this.btn_choice_2].forEach((button, i) => button.once('click', this, () => this.finish(0, i + 1)));
    });
  }
}

export const rows: ActiveRows = { PET_HOSPITAL_CHOICE: LaterScene.row(Pet_hospital_choice, 'pet_hospital_choice') };
