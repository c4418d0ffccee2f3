import { FormID } from '../../../src/core/ids/FormID';
import { openForm } from '../../../src/core/screens/openForm';

const welfare = (tab: number) => (): void => openForm(FormID.WELFAREMAIN, tab);

export default {
  'Sign in': welfare(0),
  'Month card': welfare(1),
  'Packs of the month card': welfare(2),
  'Super packs': welfare(3),
  'Feed the cat at its hours': welfare(4),
};
