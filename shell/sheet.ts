import type { Bill, Payment } from './Phone';
import look from './sheet.css?inline';

/**
 * Opens a dialog of the phone over the game. Returns the value of the tapped button, or nothing after a tap beside the dialog. The
 * dialog covers the game until it has faded out, so that a double tap does not reach the game.
 */
function open(title: string, content: string, fill?: (sheet: HTMLElement) => void): Promise<string | undefined> {
  const dialog = document.createElement('dialog');
  dialog.className = 'phone';
  dialog.innerHTML = `<style>${look}</style><section tabindex="-1" autofocus><h1>${title}</h1>${content}</section>`;
  fill?.(dialog);
  dialog.addEventListener('click', ({ target }) => {
    const button = (target as Element).closest('button');
    if (target !== dialog && !button) return;
    const fade = { duration: 250, fill: 'forwards' } as const;
    dialog.animate({ opacity: 0 }, { ...fade, pseudoElement: '::backdrop' });
    dialog.animate({ opacity: 0 }, fade).onfinish = () => dialog.close(button?.value);
  });
  document.body.append(dialog);
  dialog.showModal();
  return new Promise(resolve => {
    dialog.addEventListener('close', () => {
      dialog.remove();
      resolve(dialog.returnValue || undefined);
    });
  });
}

/** Draws a moon. `lit` is the bright share, from 0 to 1. */
const moon = (lit: number): string => {
  const edge = Math.abs(lit * 2 - 1) * 30;
  const sweep = lit > 0.5 ? 1 : 0;
  return `<svg viewBox="0 0 80 80" aria-hidden="true">
    <defs><radialGradient id="moon" cx="0.4" cy="0.35"><stop stop-color="#fffdf2"/><stop offset="1" stop-color="#fbe0a4"/></radialGradient></defs>
    <circle cx="40" cy="40" r="30" fill="#6a66a6" opacity="0.55"/>
    <path d="M40 10A30 30 0 0 1 40 70A${edge} 30 0 0 ${sweep} 40 10Z" fill="url(#moon)"/>
  </svg>`;
};

const accounts = [
  { name: 'new', title: '新月', text: '翻开第一页', lit: 0.18 },
  { name: 'mid', title: '半月', text: '读到一半的故事', lit: 0.5 },
  { name: 'late', title: '满月', text: '所有的门都开着', lit: 1 },
];

/** Asks who plays: one of the ready-made players, or the one that the address names. */
export const askAccount = (named = ''): Promise<string | undefined> => {
  const hasOwn = named && !accounts.some(({ name }) => name === named);
  const choices = hasOwn ? [...accounts, { name: '', title: '', text: '接着自己的故事', lit: 0.75 }] : accounts;
  return open(
    '今晚你是谁',
    `<div class="accounts">${choices
      .map(({ name, title, text, lit }) => `<button value="${name}">${moon(lit)}<b>${title}</b><span>${text}</span></button>`)
      .join('')}</div>`,
    sheet => {
      const own = sheet.querySelector<HTMLButtonElement>('button[value=""]');
      if (!own) return;
      own.value = named; // set here and not in the markup, as the address may hold anything
      own.querySelector('b')!.textContent = named;
    },
  );
};

export const show = (title: string, text: string): void =>
  void open(title, '<p></p><button class="sure">知道了</button>', sheet => (sheet.querySelector('p')!.textContent = text));

/** The phone's payment dialog. Two more buttons let a developer try a late payment and a lost one. */
export const askPayment = async ({ name, money }: Bill): Promise<Payment> => {
  const answer = await open(
    '支付',
    `<p class="bill"><span></span><b>¥ ${money / 100}</b></p>
    <button class="sure" value="paid">确认支付</button> <button class="quiet" value="cancelled">取消</button>
    <p class="trial"><button value="slow">付款，但到账慢</button><button value="lost">付款，但手机断线</button></p>`,
    sheet => (sheet.querySelector('.bill span')!.textContent = name),
  );
  return (answer as Payment | undefined) ?? 'cancelled';
};

export const playVideo = async (): Promise<boolean> =>
  (await open(
    '视频',
    `<p>真正的手机会在这里播放一段视频，看完才有奖励。</p>
    <button class="sure" value="seen">看完了</button> <button class="quiet">不看了</button>`,
  )) === 'seen';

/** Shows a web page over the game, in a sandbox. */
export const openPage = (address: string): void =>
  void open(
    '网页',
    '<iframe sandbox="allow-scripts allow-forms"></iframe><button class="sure">关闭</button>',
    sheet => (sheet.querySelector('iframe')!.src = address),
  );
