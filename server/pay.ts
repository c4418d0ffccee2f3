import type { AtStart } from './players';
import type { Routes } from './routes';

export const deviceAtStart: AtStart<{ id: string }> = { new: { id: '' }, mid: { id: '' }, late: { id: '' } };

export const pay = {
  'pay/recordDeviceId': ({ deviceId }, { device }) => {
    device.id = deviceId;
    return { result: true };
  },
} satisfies Routes<`pay/${string}`>;
