import { nativeBridge, type NativeClass } from '../engine/NativeBridge';

/** Settings that differ between builds of the app. */
export const AppConfig = {
  /** The game's id on its server. */
  APP_ID: 1,
  /** The address of the game server; ends with "/". */
  host: import.meta.env['VITE_GAME_SERVER'] ?? 'api/',
  /** Names of the phone's classes that the game calls, for each system. */
  native: {
    /** Login, payment, videos. */
    app: { android: 'demo.MainActivity', ios: 'MainActivity' },
    /** Signs requests. */
    sign: { android: 'demo.RequestSign', ios: 'RequestSign' },
  },
};

/** A class of the phone; undefined in a browser. */
export function nativeClass(name: keyof typeof AppConfig.native): NativeClass | undefined {
  const { platform } = nativeBridge;
  return platform === 'other' ? undefined : nativeBridge.createClass(AppConfig.native[name][platform]);
}
