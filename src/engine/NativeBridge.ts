/**
 * The phone's own side of the game: login, payment, signing, advertisements. In a browser there is none and every call is
 * skipped.
 *
 * The app puts one object on the page before the game starts:
 *
 *     window.nativeSide = {
 *       platform: 'android',                       // or 'ios'
 *       networkKind: () => 1,                      // 0 none, 1 Wi-Fi, 2 2G, 3 3G, 4 4G, 5 another one
 *       keepScreenOn: on => { ... },
 *       openPage: address => { ... },              // shows a web page over the game, with a button that closes it
 *       createClass: name => ({                    // undefined when there is no such class
 *         call: (method, texts) => 'an answer',    // or nothing
 *       }),
 *     };
 *
 * Methods take texts. Some answer at once with a text; what takes longer, like a login, comes back through a hook: an object
 * that the game has put on the window under a name that the app knows, such as `LoginWin`.
 *
 * On iOS a method's name ends with a colon for each argument: "limitPay" with two texts arrives as "limitPay::".
 */
export interface NativeSide {
  platform: 'android' | 'ios';
  networkKind(): number;
  keepScreenOn(on: boolean): void;
  openPage?(address: string): void;
  createClass(name: string): NativeObject | undefined;
}

export interface NativeObject {
  call(method: string, texts: readonly string[]): string | undefined;
}

declare global {
  var nativeSide: NativeSide | undefined;
}

export type Platform = 'android' | 'ios' | 'other';

/** A class of the native side. */
export class NativeClass {
  constructor(
    private readonly name: string,
    private readonly object: NativeObject,
  ) {}

  /** The method's answer, if it gives one at once. A call that fails is named in the log, and the game goes on without it. */
  call(method: string, ...texts: string[]): string | undefined {
    return this.callAs(nativeBridge.platform === 'ios' ? method + ':'.repeat(texts.length) : method, texts);
  }

  /** For a method whose name on iOS has no colons although it takes texts. */
  callAs(method: string, texts: readonly string[]): string | undefined {
    try {
      return this.object.call(method, texts);
    } catch (error) {
      console.error(`the native call ${method} of ${this.name} failed:`, error);
      return undefined;
    }
  }
}

class NativeBridge {
  get present(): boolean {
    return globalThis.nativeSide !== undefined;
  }

  /** The phone's system, also in its browser. */
  get platform(): Platform {
    if (globalThis.nativeSide) return globalThis.nativeSide.platform;
    const { userAgent, maxTouchPoints } = navigator;
    if (/android/i.test(userAgent)) return 'android';
    // A tablet of theirs calls itself a Macintosh, but no Macintosh has a touch screen.
    return /iphone|ipad|ipod/i.test(userAgent) || (/macintosh/i.test(userAgent) && maxTouchPoints > 1) ? 'ios' : 'other';
  }

  /** 0 none, 1 Wi-Fi, 2 to 4 a mobile net of that generation, 5 another one; a browser does not tell. */
  get networkKind(): number {
    return globalThis.nativeSide?.networkKind() ?? 5;
  }

  keepScreenOn(on: boolean): void {
    globalThis.nativeSide?.keepScreenOn(on);
  }

  /** Shows a web page that can't reach the game: over it in an app, in a window of this name in a browser. */
  openPage(address: string, windowName: string): void {
    if (globalThis.nativeSide?.openPage) globalThis.nativeSide.openPage(address);
    else window.open(address, windowName, 'noopener,noreferrer');
  }

  /** Undefined without a native side, and when it has no such class. */
  createClass(name: string): NativeClass | undefined {
    try {
      const object = globalThis.nativeSide?.createClass(name);
      return object && new NativeClass(name, object);
    } catch (error) {
      console.error(`the native class ${name} can't be created:`, error);
      return undefined;
    }
  }

  /** Puts an object on the window under the name by which the native side calls it. */
  installHook(name: string, hook: object): void {
    Object.assign(globalThis, { [name]: hook });
  }

  /** Whether the device can vibrate; it does then. */
  vibrate(ms: number): boolean {
    return typeof navigator.vibrate === 'function' && navigator.vibrate(ms);
  }
}

export const nativeBridge = new NativeBridge();
