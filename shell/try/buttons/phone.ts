/*
 * Test buttons for the phone, its threads and its contacts. The start leaves the opening of the
 * next screen to the callback of PhoneLoading; the other rows open their screen or dialog at once,
 * with fixed ids.
 */
import { FormID } from '../../../src/core/ids/FormID';
import { openForm } from '../../../src/core/screens/openForm';
import { PhoneGiftDialog } from '../../../src/phone/PhoneGiftDialog';
import { PhoneLoading } from '../../../src/phone/PhoneLoading';
import { diamonds, rose, star } from '../samples';

export default {
  'The phone starts': () => PhoneLoading.Instance.show(() => openForm(FormID.PHONE_PARTNER)),
  'A thread': () => openForm(FormID.PHONE_MSG_NEW, 3, '地板还在'),
  'Episodes of a thread': () => openForm(FormID.MESSAGE_MORE, 3),
  'A contact': () => openForm(FormID.PHONE_PERSON_DETAIL, 4),
  'His faces': () => openForm(FormID.PHONE_PERSON_AVATAR, 4, 5),
  'Gifts in a message': () => PhoneGiftDialog.Instance.show([diamonds, rose, star]),
};
