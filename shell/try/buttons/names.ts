/*
 * Test buttons for the boxes that name the player or her cat, at first or anew. When renaming,
 * 'nick' or 'pet' says whose name it is.
 */
import { NewNameUI } from '../../../src/windows/NewNameUI';
import { Set_name } from '../../../src/windows/Set_name';
import { closed } from '../samples';

export default {
  'A new name': () => NewNameUI.Instance.showNameBox('', closed, 'nick'),
  "The cat's new name": () => NewNameUI.Instance.showNameBox('', closed, 'pet'),
  'Her first name': () => Set_name.Instance.showName(closed),
  "The cat's first name": () => Set_name.Instance.showCatName(closed),
};
