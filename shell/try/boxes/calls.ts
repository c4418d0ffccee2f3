import { FormID } from '../../../src/core/ids/FormID';
import { openForm } from '../../../src/core/screens/openForm';
import { PhoneCallOrigin } from '../../../src/phone/PhoneCallOrigin';

export default { 'A call': () => openForm(FormID.PHONE_CALLING, 201, 2, PhoneCallOrigin.PHONE_FROM_MAIN) };
