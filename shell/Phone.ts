import { signOf } from '../server/machinery/sign';
import type { NativeSide } from '../src/engine/NativeBridge';
import type { Advertising } from '../src/store/Advertising';
import type { StoreUtil } from '../src/store/StoreUtil';
import type { LoginWin } from '../src/windows/LoginWin';

/** What she has to pay, and for what. */
export interface Bill {
  name: string;
  /** Fen. */
  money: number;
}

/** How a payment ends: at once; the money takes its time; it has arrived, and the phone has not heard of it; not at all. */
export type Payment = 'paid' | 'slow' | 'lost' | 'cancelled';

/** What the phone itself does for the app. */
export interface System {
  platform: NativeSide['platform'];
  /** Asks who plays. Nobody, when the player closes the question. */
  askAccount(): Promise<string | undefined>;
  /** The platform's login: the game server accepts this ticket. */
  signIn(account: string): Promise<{ uuid: string; token: string; appId: string }>;
  /** A page of the phone's own. */
  show(title: string, text: string): void;
  deviceId(): string;
  isOnline(): boolean;
  askPayment(bill: Bill): Promise<Payment>;
  /** Whether she has watched it to its end. */
  playVideo(): Promise<boolean>;
  /** Tells the game server something of the player who is logged in. */
  tell(name: string, fields: Readonly<Record<string, string>>): Promise<void>;
}

type Method = (...texts: string[]) => string | void;

/** These take texts on an iPhone although their names don't say so. */
const withoutColons = ['paySucceedRecord', 'payFaildRecord'];

/**
 * The stand-in phone. The game calls its classes by name, and it calls back through what the game has put on the window.
 *
 * A new native call is a new row in `app`. A call that only one of the two systems knows goes into `onlyOn`: the other one
 * fails, as a real phone does.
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
      const { uuid, token, appId } = await system.signIn(account);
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

  /** A phone plays them only on Android. */
  async function playVideo(adId: number, personId = ''): Promise<void> {
    if (!(await system.playVideo())) return;
    await system.tell('videoWatched', { adId: `${adId}`, personId });
    hooks.Advertising.adCallBackHandle(`video ${adId}`);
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
    limitPay: () => queueMicrotask(() => hooks.StoreUtil.queryPayInfo('1')), // she is old enough, and there is one way to pay
    doPay: (_userId, _role, _product, name = '', money, tradeNo = '') => void takeMoney({ name, money: Number(money) }, tradeNo),
    paySucceedRecord: () => {},
    payFaildRecord: () => {},
    paySuccess: () => {},
    vibrate: () => {}, // a computer lies still
    doUserCenter: userId => system.show('用户中心', `你的玩家编号是 ${userId}。`),
  };
  const onlyOn: Record<NativeSide['platform'], Record<string, Method>> = {
    android: {
      setRegister: () => {},
      antiAddiction: () => {}, // a grown-up plays
      doCollectInfo: () => {},
      trackingSetOrder: () => {},
      showADByRewardDiamond: () => void playVideo(1),
      showADByFreeTouch: (_userId, personId) => void playVideo(3, personId),
      showADByFreeCard: () => void playVideo(4),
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
    keepScreenOn: () => {}, // a computer looks after its own screen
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
