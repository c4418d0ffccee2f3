import { FormID } from '../../../src/core/ids/FormID';
import { openForm } from '../../../src/core/screens/openForm';
import type { UserPhoneDTO } from '../../../src/net/answers/accompany';
import { NetDao } from '../../../src/net/NetDao';
import { PhoneCallOrigin } from '../../../src/phone/PhoneCallOrigin';
import { PhoneNotifyManager } from '../../../src/phone/PhoneNotifyManager';
import { PhoneVipTip } from '../../../src/phone/PhoneVipTip';
import { PhoneVipTipNew } from '../../../src/phone/PhoneVipTipNew';

const rings = (contact: UserPhoneDTO | null) => contact && PhoneNotifyManager.Instance.showDramaPhoneDialog({ ...contact, videoId: 201 });

export default {
  'He calls': () => NetDao.queryUserPhoneInfo({ personId: 2 }, { success: rings }),
  'A call': () => openForm(FormID.PHONE_CALLING, 201, 2, PhoneCallOrigin.PHONE_FROM_MAIN),
  'All his calls': () => openForm(FormID.PHONE_MORE, 2),
  'A phone bill is missing': () => PhoneVipTip.Instance.show(),
  'What his phone bill brings': () => PhoneVipTipNew.Instance.show(3),
};
