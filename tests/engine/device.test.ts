import { afterEach, expect, test, vi } from 'vitest';
import { nativeBridge } from '../../src/engine/NativeBridge';
import { storage } from '../../src/engine/Storage';

afterEach(() => {
  Object.assign(storage, new (storage.constructor as new () => typeof storage)()); // the warning is shown only once per instance
  globalThis.nativeSide = undefined;
  vi.unstubAllGlobals();
});

test('without a native bridge every query has a default answer and every call is ignored', () => {
  expect({ present: nativeBridge.present, platform: nativeBridge.platform, networkKind: nativeBridge.networkKind }).toEqual({
    present: false,
    platform: 'other',
    networkKind: 5,
  });
  nativeBridge.keepScreenOn(true);
  expect(nativeBridge.createClass('demo.MainActivity')?.call('doLogin')).toBeUndefined();
});

test.each([
  ['android', 'limitPay'],
  ['ios', 'limitPay::'],
] as const)('on %s a call with two texts arrives as %s', (platform, method) => {
  const call = vi.fn<(method: string, texts: readonly string[]) => string>(() => 'paid');
  const createClass = (name: string) => (name === 'Shop' ? { call } : undefined);
  globalThis.nativeSide = { platform, networkKind: () => 1, keepScreenOn: () => {}, createClass };
  expect(nativeBridge.createClass('Shop')?.call('limitPay', '600', '57')).toBe('paid');
  expect(call).toHaveBeenCalledWith(method, ['600', '57']);
  expect(nativeBridge.createClass('Bakery')).toBeUndefined();
});

test('a native call that fails is logged, and the game goes on', () => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  const call = () => {
    throw new Error('no signal');
  };
  globalThis.nativeSide = { platform: 'android', networkKind: () => 1, keepScreenOn: () => {}, createClass: () => ({ call }) };
  expect(nativeBridge.createClass('Shop')?.call('limitPay')).toBeUndefined();
  expect(log).toHaveBeenCalledOnce();
  log.mockRestore();
});

test.each([
  ['Mozilla/5.0 (Linux; Android 14)', 5, 'android'],
  ['Mozilla/5.0 (iPhone; CPU iPhone OS 17_0)', 5, 'ios'],
  ['Mozilla/5.0 (Macintosh; Intel Mac OS X)', 5, 'ios' /* a tablet that calls itself a desktop */],
  ['Mozilla/5.0 (Macintosh; Intel Mac OS X)', 0, 'other'],
])('%s with %i fingers is %s', (userAgent, maxTouchPoints, platform) => {
  vi.stubGlobal('navigator', { userAgent, maxTouchPoints });
  expect(nativeBridge.platform).toBe(platform);
});

test('where the browser stores nothing, values are kept until the page closes', () => {
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const refuse = () => {
    throw new Error('private window');
  };
  vi.stubGlobal('window', { localStorage: { getItem: refuse, setItem: refuse, removeItem: refuse } });
  storage.set('LAN_ID', 'ch_CN');
  expect(storage.get('LAN_ID')).toBe('ch_CN');
  storage.remove('LAN_ID');
  expect(storage.get('LAN_ID')).toBeUndefined();
  expect(warn).toHaveBeenCalledOnce();
  warn.mockRestore();
});

test('a value that could not be stored does not hide a later one', () => {
  const kept = new Map<string, string>();
  let full = true;
  const setItem = (key: string, value: string) => {
    if (full) throw new Error('the storage is full');
    kept.set(key, value);
  };
  vi.stubGlobal('window', {
    localStorage: { getItem: (key: string) => kept.get(key) ?? null, setItem, removeItem: (key: string) => kept.delete(key) },
  });
  storage.set('audio', 'loud');
  expect({ storage: storage.get('audio'), kept: kept.get('audio') }).toEqual({ storage: 'loud', kept: undefined });
  full = false;
  storage.set('audio', 'quiet');
  expect({ storage: storage.get('audio'), kept: kept.get('audio') }).toEqual({ storage: 'quiet', kept: 'quiet' });
});
