/*
 * Puts the stand-in phone round the page, in the place of a real one:
 *
 *   ?phone=ios    an iPhone;  ?phone=off a browser without a phone;  otherwise an Android phone
 *   ?account=mid  logs in without asking; an unknown name makes a new player
 */
import type { AndroidHandles } from '../src/start/AndroidHandles';
import { phone } from './Phone';
import { askAccount, askPayment, openPage, playVideo, show } from './sheet';

const asked = new URLSearchParams(location.search);

if (asked.get('phone') !== 'off') {
  const named = asked.get('account') ?? (asked.has('try') ? 'late' : '');
  let isFirstLogin = true;
  let uuid = '';
  const side = phone({
    platform: asked.get('phone') === 'ios' ? 'ios' : 'android',
    askAccount: async () => {
      const account = isFirstLogin && named ? named : await askAccount(named);
      isFirstLogin = false;
      return account;
    },
    signIn: async name => {
      uuid = name;
      const answer = await fetch(`api/platform/signIn?uuid=${encodeURIComponent(name)}`);
      if (!answer.ok) throw new Error(`the server answered ${answer.status}`);
      return (await answer.json()) as Awaited<ReturnType<Parameters<typeof phone>[0]['signIn']>>;
    },
    show,
    // Not `randomUUID`, which a page has only with HTTPS or on this machine.
    deviceId: () => (localStorage['phone.deviceId'] ??= crypto.getRandomValues(new Uint32Array(4)).join('-')),
    isOnline: () => navigator.onLine,
    askPayment,
    playVideo,
    tell: async (name, fields) => {
      // `keepalive`: a payment reaches the server even when the page is closed now.
      const answer = await fetch(`api/platform/${name}?${new URLSearchParams({ ...fields, uuid })}`, { keepalive: true });
      if (!answer.ok) throw new Error(`the server answered ${answer.status}`);
    },
  });
  window.nativeSide = { ...side, openPage };
  document.addEventListener('visibilitychange', () => {
    const handles = (window as unknown as { AndroidHandles?: typeof AndroidHandles }).AndroidHandles;
    if (document.hidden) handles?.onPause();
    else handles?.onResume();
  });
}
