import { signOf } from '../server/machinery/sign';
import type { NativeSide } from '../src/engine/NativeBridge';
import type { Advertising } from '../src/store/Advertising';
import type { StoreUtil } from '../src/store/StoreUtil';
import type { LoginWin } from '../src/windows/LoginWin';

export interface Bill {
  /** Name of the product. */
  name: string;
  /** Price in fen. */
  money: number;
}

/** How a payment ends: paid at once; paid with the money arriving 4 seconds later; paid although the phone reports a failure; cancelled. */
export type Payment = 'paid' | 'slow' | 'lost' | 'cancelled';

/** What the operating system and the platform do for the app. */
export interface System {
  platform: NativeSide['platform'];
  /** Asks for the account. Undefined when the player closes the dialog. */
  askAccount(): Promise<string | undefined>;
  /** The platform's login. Returns a ticket for the game server. */
  signIn(account: string): Promise<{ uuid: string; token: string; appId: string }>;
  /** Shows a message of the phone. */
  show(title: string, text: string): void;
  deviceId(): string;
  isOnline(): boolean;
  askPayment(bill: Bill): Promise<Payment>;
  /** Returns whether the player has watched the video to its end. */
  playVideo(): Promise<boolean>;
  /** Reports an event of the logged-in player to the game server. */
  tell(name: string, fields: Readonly<Record<string, string>>): Promise<void>;
}

type Method = (...texts: string[]) => string | void;

/** Methods that the game calls without colons on an iPhone, although they take arguments. */
const withoutColons = ['paySucceedRecord', 'payFaildRecord'];

/** The platform's login may take this many milliseconds. */
const LOGIN_TIMEOUT = 10_000;

/**
 * The stand-in phone. The game calls its classes by name, and the phone calls back through the classes that the game has put on
 * `window`.
 *
 * A new native call is a new row in `app`, or in `onlyOn` when only one of the two systems has it: on the other system the call
 * fails, as on a real phone.
 */
export function phone(system: System): NativeSide {
  const hooks = globalThis as unknown as { LoginWin: typeof LoginWin; StoreUtil: typeof StoreUtil; Advertising: typeof Advertising };
  const game = () => hooks.LoginWin;
  let asking = false;

  async function logIn(): Promise<void> {
    if (asking) return;
    asking = true;
    try {
      const account = await system.askAccount();
      if (!account) return game().showLoginOrProgress(1, 0);
      const { uuid, token, appId } = await withTimeout(system.signIn(account), LOGIN_TIMEOUT);
      game().showPrivacyBtn('0');
      game().loginSucceed(uuid, token, appId);
    } catch (error) {
      console.error('the platform login failed:', error);
      system.show('登录失败', '平台暂时连接不上，请稍后再试一次。');
      game().showLoginOrProgress(1, 0);
    } finally {
      asking = false;
    }
  }

  async function takeMoney(bill: Bill, tradeNo: string): Promise<void> {
    try {
      const end = await system.askPayment(bill);
      if (end !== 'cancelled') await system.tell('pay', { tradeNo, ms: end === 'slow' ? '4000' : '0' });
      if (end === 'paid' || end === 'slow') return hooks.StoreUtil.paySucceed();
    } catch (error) {
      console.error('the payment failed:', error);
    }
    hooks.StoreUtil.payFailed();
  }

  /** Plays a rewarded video. Only Android phones have them. The number of the game's order makes each reward's name unique. */
  async function playVideo(adId: number, order = '', personId = ''): Promise<void> {
    if (!(await system.playVideo())) return;
    await system.tell('videoWatched', { adId: `${adId}`, personId }).catch(error => console.error('the video was not reported:', error));
    hooks.Advertising.adCallBackHandle(`video ${order}`);
  }

  const app: Record<string, Method> = {
    getVersion: () => '1.0.0',
    doLogin: () => void logIn(),
    doSwitchAccount: () => void logIn(),
    doLogout: () => game().doLogout(),
    recordDevicedId: () => game().recordDeviceId(system.deviceId()),
    VelmorPrivacyCheckAuth: () => system.show('隐私说明', '这是一台模拟的手机。账号与进度只保存在你自己的电脑里，不会发给任何人。'),
    beforeLogin: () => system.show('客服', '登录遇到问题？请先选择一个账号，或检查游戏服务器是否已经启动。'),
    beforeEnterGame: () => system.show('客服', '这里是模拟的客服中心。真正的手机会在这里打开对话。'),
    limitPay: () => queueMicrotask(() => hooks.StoreUtil.queryPayInfo('1')), // an adult, with one way to pay
    doPay: (_userId, _role, _product, name = '', money, tradeNo = '') => void takeMoney({ name, money: Number(money) }, tradeNo),
    paySucceedRecord: () => {},
    payFaildRecord: () => {},
    paySuccess: () => {},
    vibrate: () => {},
    doCollectInfo: () => {},
    doUserCenter: userId => system.show('用户中心', `你的玩家编号是 ${userId}。`),
  };
  const onlyOn: Record<NativeSide['platform'], Record<string, Method>> = {
    android: {
      setRegister: () => {},
      antiAddiction: () => {}, // no limit for an adult
      trackingSetOrder: () => {},
      showADByRewardDiamond: (_userId, order) => void playVideo(1, order),
      showADByFreeTouch: (_userId, personId, order) => void playVideo(3, order, personId),
      showADByFreeCard: (_userId, _personId, order) => void playVideo(4, order),
    },
    ios: {},
  };
  const sign: Record<string, Method> = { getEncryptSign: (text = '') => signOf(text) };

  const classes: Record<NativeSide['platform'], Record<string, Record<string, Method>>> = {
    android: { 'demo.MainActivity': { ...app, ...onlyOn.android }, 'demo.RequestSign': sign },
    ios: { MainActivity: { ...app, ...onlyOn.ios }, RequestSign: sign },
  };

  return {
    platform: system.platform,
    networkKind: () => (system.isOnline() ? 1 : 0),
    keepScreenOn: () => {},
    createClass: name => {
      const methods = classes[system.platform][name];
      return methods && { call: (method, texts) => call(methods, method, texts) };
    },
  };

  function call(methods: Record<string, Method>, method: string, texts: readonly string[]): string | undefined {
    const name = method.replace(/:+$/, '');
    const colons = system.platform === 'ios' && !withoutColons.includes(name) ? ':'.repeat(texts.length) : '';
    const found = method === name + colons && methods[name];
    if (!found) throw new Error(`the phone has no method ${method} that takes ${texts.length} texts`);
    return found(...texts) ?? undefined;
  }
}

function withTimeout<Value>(work: Promise<Value>, ms: number): Promise<Value> {
  let timer: ReturnType<typeof setTimeout>;
  const late = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error(`no answer within ${ms / 1000} seconds`)), ms);
  });
  return Promise.race([work, late]).finally(() => clearTimeout(timer));
}
