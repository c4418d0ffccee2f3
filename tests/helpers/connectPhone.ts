import { phone, type System } from '../../shell/Phone';
import { nativeBridge } from '../../src/engine/NativeBridge';
import { Advertising } from '../../src/store/Advertising';
import { StoreUtil } from '../../src/store/StoreUtil';
import { LoginWin } from '../../src/windows/LoginWin';
import type { Game } from '../play';

/**
 * Connects the game to the stand-in phone. Its dialogs are answered by `system`; the defaults know no account and pay nothing.
 * Returns a list to which every call of the game to the phone is added, except signatures. The test disconnects the phone with
 * `globalThis.nativeSide = undefined`.
 */
export function connectPhone(game: Game, { account = 'late', ...system }: Partial<System> & { account?: string } = {}): string[] {
  const calls: string[] = [];
  const bridge = phone({
    platform: 'android',
    askAccount: async () => undefined,
    signIn: async name => game.server.signIn(name),
    show: () => {},
    deviceId: () => 'device-1',
    isOnline: () => true,
    askPayment: async () => 'cancelled',
    playVideo: async () => false,
    tell: async (name, fields) => void game.server.tell(name, { uuid: account, ...fields }),
    ...system,
  });
  globalThis.nativeSide = {
    ...bridge,
    createClass: name => {
      const object = bridge.createClass(name);
      const call = (method: string, texts: readonly string[]) => {
        if (!method.startsWith('getEncryptSign')) calls.push([method, ...texts].join(' '));
        return object?.call(method, texts);
      };
      return object && { call };
    },
  };
  for (const [name, hook] of Object.entries({ LoginWin, StoreUtil, Advertising })) nativeBridge.installHook(name, hook);
  return calls;
}
