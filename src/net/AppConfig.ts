import { nativeBridge, type NativeClass } from '../engine/NativeBridge';

/** What differs from one build of the app to the next. */
export const AppConfig = {
  /** This game among those of its server. */
  APP_ID: 1,
  /** Where the game server answers; ends with "/". */
  host: import.meta.env['VITE_GAME_SERVER'] ?? 'api/',
  /** The phone's classes that the game calls, by the phone's system. */
  native: {
    /** Login, payment, videos. */
    app: { android: 'demo.MainActivity', ios: 'MainActivity' },
    /** Signs requests. */
    sign: { android: 'demo.RequestSign', ios: 'RequestSign' },
  },
};

/** One of the phone's classes; undefined where there is no phone. */
export function nativeClass(name: keyof typeof AppConfig.native): NativeClass | undefined {
  const { platform } = nativeBridge;
  return platform === 'other' ? undefined : nativeBridge.createClass(AppConfig.native[name][platform]);
}
