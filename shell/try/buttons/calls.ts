/*
 * Test buttons for phone calls and for the dialogs about the phone bill. Most open their screen at
 * once; the incoming call first tells the server to ring and then asks it for the contact.
 */
import { FormID } from '../../../src/core/ids/FormID';
import { openForm } from '../../../src/core/screens/openForm';
import type { UserPhoneDTO } from '../../../src/net/answers/accompany';
import { NetDao } from '../../../src/net/NetDao';
import { PhoneCallOrigin } from '../../../src/phone/PhoneCallOrigin';
import { PhoneNotifyManager } from '../../../src/phone/PhoneNotifyManager';
import { PhoneVipTip } from '../../../src/phone/PhoneVipTip';
import { PhoneVipTipNew } from '../../../src/phone/PhoneVipTipNew';
import { tellServer } from '../tellServer';

async function call(): Promise<void> {
  // The contact is asked for only after this has succeeded; if it fails, no dialog comes up.
  await tellServer('ring', { videoId: '202' });
  // The answer can be null, and then nothing is shown.
  const success = (contact: UserPhoneDTO | null) => contact && PhoneNotifyManager.Instance.showDramaPhoneDialog(contact);
  NetDao.queryUserPhoneInfo({ personId: 2 }, { success });
}

export default {
  'He calls': call,
  'A call': () => openForm(FormID.PHONE_CALLING, 201, 2, PhoneCallOrigin.PHONE_FROM_MAIN),
  'All his calls': () => openForm(FormID.PHONE_MORE, 2),
  'A phone bill is missing': () => PhoneVipTip.Instance.show(),
  'What his phone bill brings': () => PhoneVipTipNew.Instance.show(3),
};
