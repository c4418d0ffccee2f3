/*
 * Test buttons for the gift box, the lists of goods and the dialog for giving a gift. The list
 * shows clothes without an argument and scenes with 2.
 */
import { FormID } from '../../../src/core/ids/FormID';
import { openForm } from '../../../src/core/screens/openForm';
import { GiveGiftAlert } from '../../../src/heroFoster/GiveGiftAlert';

export default {
  'Gift box': () => openForm(FormID.GIFTBOXNEW),
  Clothes: () => openForm(FormID.GOOD_LIST),
  'Scenes of the room': () => openForm(FormID.GOOD_LIST, 2),
  'Give a cake': () => GiveGiftAlert.Instance.init({ goodId: 150006, goodNum: 5, goodType: 15, canCompound: 0 }),
};
