/**
 * The interface of the phone app: login, payment, signing, advertisements. In a browser there is none, and calls do nothing.
 *
 * The app creates one object on the page before the game starts:
 *
 *     window.nativeSide = {
 *       platform: 'android',                       // or 'ios'
 *       networkKind: () => 1,                      // 0 none, 1 Wi-Fi, 2 2G, 3 3G, 4 4G, 5 other
 *       keepScreenOn: on => { ... },
 *       openPage: address => { ... },              // shows a web page over the game, with a button to close it
 *       createClass: name => ({                    // undefined if there is no such class
 *         call: (method, texts) => 'an answer',    // or nothing
 *       }),
 *     };
 *
 * All arguments are texts. A method returns a text at once, or it answers later through a hook: an object that the game has put on
 * `window` under a name that the app knows, such as `LoginWin`.
 *
 * On iOS a method name ends with a colon for each argument: "limitPay" with two texts arrives as "limitPay::".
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

/** A class of the phone app. */
export class NativeClass {
  constructor(
    private readonly name: string,
    private readonly object: NativeObject,
  ) {}

  /** Calls a method and returns its answer, if there is one. Errors are logged and not thrown. */
  call(method: string, ...texts: string[]): string | undefined {
    return this.callAs(nativeBridge.platform === 'ios' ? method + ':'.repeat(texts.length) : method, texts);
  }

  /** Calls a method by its exact name, for methods that have no colons on iOS. */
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

  /** The operating system of the device, also in a browser. */
  get platform(): Platform {
    if (globalThis.nativeSide) return globalThis.nativeSide.platform;
    const { userAgent, maxTouchPoints } = navigator;
    if (/android/i.test(userAgent)) return 'android';
    // An iPad identifies itself as a Macintosh, but no Macintosh has a touch screen.
    return /iphone|ipad|ipod/i.test(userAgent) || (/macintosh/i.test(userAgent) && maxTouchPoints > 1) ? 'ios' : 'other';
  }

  /** The kind of network: 0 none, 1 Wi-Fi, 2 to 4 mobile network of that generation, 5 other. In a browser always 5. */
  get networkKind(): number {
    return globalThis.nativeSide?.networkKind() ?? 5;
  }

  keepScreenOn(on: boolean): void {
    globalThis.nativeSide?.keepScreenOn(on);
  }

  /**
   * Opens a web page: in the app as a layer over the game, in a browser in a window named `windowName`. The page has no access to the game.
   */
  openPage(address: string, windowName: string): void {
    if (globalThis.nativeSide?.openPage) globalThis.nativeSide.openPage(address);
    else window.open(address, windowName, 'noopener,noreferrer');
  }

  /** Creates an object of one of the app's classes. Undefined in a browser, or if the app has no such class. */
  createClass(name: string): NativeClass | undefined {
    try {
      const object = globalThis.nativeSide?.createClass(name);
      return object && new NativeClass(name, object);
    } catch (error) {
      console.error(`the native class ${name} can't be created:`, error);
      return undefined;
    }
  }

  /** Makes an object available to the app under this name. */
  installHook(name: string, hook: object): void {
    Object.assign(globalThis, { [name]: hook });
  }

  /** Vibrates, and returns whether the device can. */
  vibrate(ms: number): boolean {
    return typeof navigator.vibrate === 'function' && navigator.vibrate(ms);
  }
}

export const nativeBridge = new NativeBridge();
