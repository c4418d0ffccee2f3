import { GetFeel } from '../../common/plot/GetFeel';
import { UserPlotData } from '../../common/plot/UserPlotData';
import { clock } from '../../engine/Clock';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { PhoneChat } from '../PhoneChat';

const folder = 'activeUI/sendMessage';
const ADD_FEEL_NUM = 5;

/** The replies of the two rounds. `key` is the id of the reply for the server, `feel` the affection that the screen shows as gained. */
const answers = [
  [
    { choice: '1A', text: 'two_message_text_2', sent: 'mess1A', key: '200100100100100100221111', feel: 0 },
    { choice: '1B', text: 'two_message_text_4', sent: 'mess1B', key: '200100100100100100221112', feel: ADD_FEEL_NUM },
  ],
  [
    { choice: '2A', text: 'two_message_text_3', sent: 'mess2A', key: '200100100100100100221311', feel: 0 },
    { choice: '2B', text: 'two_message_text_5', sent: 'mess2B', key: '200100100100100100221312', feel: 0 },
  ],
] as const;

/** A chat in which the player writes first, and then replies twice. */
export class SendMessage extends PhoneChat {
  protected override readonly needsChoice = true;

  init(callback: SceneContext['callback']): void {
    this.begin(callback);
    this.title.skin = `${folder}/delmune.png`;
    const next = (): void => this.listen('qin1', () => this.answer(0));
    this.showReplies({ skin: `${folder}/choose0.png`, text: 'two_message_text_1', sent: `${folder}/mess0.png`, next });
  }

  private answer(round: 0 | 1): void {
    const replies = answers[round].map(({ choice, text, sent, key, feel }) => ({
      skin: `${folder}/choose${choice}.png`,
      text,
      sent: `${folder}/${sent}.png`,
      next: (): void => {
        UserPlotData.addGoodFeel(key);
        if (feel) GetFeel.Instance.showHaogan([{ haoganBelong: 2, haoganNum: feel }], 0);
        if (round === 0) this.listen('qin2', () => this.answer(1));
        else clock.once(1500, this, () => this.finish());
      },
    }));
    this.showReplies(...replies);
  }

  /** Shows for a moment that the hero is typing, then his message. */
  private listen(message: string, next: () => void): void {
    clock.once(1000, this, () => {
      const bubble = this.show(`${folder}/zhengzai.png`);
      clock.once(500, this, () => {
        bubble.skin = `${folder}/${message}.png`;
        next();
      });
    });
  }
}

/** A chat with three replies, one after the other. Each of them gets an answer. */
export class SendMessage2 extends PhoneChat {
  private readonly textArr = ['sendMessage2_textArr_1', '........', 'sendMessage2_textArr_2'];

  init(callback: SceneContext['callback']): void {
    this.begin(callback);
    this.title.skin = 'activeUI/4mes_1/title.png';
    this.show('activeUI/4mes_2/ta.png');
    this.write(1);
  }

  private write(count: number): void {
    const answer = (part = ''): void => void this.show(`activeUI/4mes_2/ta${count}${part}.png`);
    const next = (): void => (count < 3 ? this.write(count + 1) : clock.once(500, this, () => this.finish()));
    const answered = (): void => {
      answer();
      if (count !== 2) return next();
      clock.once(800, this, () => {
        answer('s');
        next();
      });
    };
    const [skin, sent] = [`activeUI/4mes_2/choose${count}.png`, `activeUI/4mes_2/wo${count}.png`];
    this.showReplies({ skin, text: this.textArr[count - 1]!, sent, next: () => clock.once(1500, this, answered) });
  }
}

/** A chat in which the player sends two messages and gets no answer. The server is told when both messages are sent. */
export class SendMessage3 extends PhoneChat {
  private isSent = false;

  init(callback: SceneContext['callback']): void {
    const over = (): void => {
      callback();
      if (this.isSent) UserPlotData.addGoodFeel('40042');
    };
    this.begin(over);
    this.title.skin = 'activeUI/4mes_3/title.png';
    this.write(1);
  }

  private write(count: 1 | 2): void {
    const next = (): void => {
      if (count === 1) return this.write(2);
      this.isSent = true;
      clock.once(1000, this, () => this.finish());
    };
    const [skin, sent] = [`activeUI/4mes_3/choose${count}.png`, `activeUI/4mes_3/wo${count}.png`];
    this.showReplies({ skin, text: `sendMessage3_textArr_${count}`, sent, next });
  }
}

/** A chat with one message, and the answer of one of the four heroes. */
export class CommonSendMessage extends PhoneChat {
  init(callback: SceneContext['callback'], value: number): void {
    this.begin(callback);
    this.title.skin = `${folder}/title${value}.png`;
    const answer = (): void => {
      this.show(`${folder}/role${value}.png`);
      clock.once(1000, this, () => this.finish(500));
    };
    const next = (): void => clock.once(1500, this, answer);
    this.showReplies({ skin: `${folder}/choose1.png`, text: 'three_message_text', sent: `${folder}/message1.png`, next });
  }
}

const phone = 'res/ani/activeUI/sendMessage.atlas';

export const rows: ActiveRows = {
  SENDMESSAGE: { files: phone, start: ({ callback }) => new SendMessage().init(callback) },
  FOURMESSAGE2: {
    files: [phone, 'res/ani/activeUI/4mes_1.atlas', 'res/ani/activeUI/4mes_2.atlas'],
    start: ({ callback }) => new SendMessage2().init(callback),
  },
  FOURMESSAGE3: { files: [phone, 'res/ani/activeUI/4mes_3.atlas'], start: ({ callback }) => new SendMessage3().init(callback) },
  THREEMESSAGE: { files: phone, start: ({ callback, item }) => new CommonSendMessage().init(callback, item.value ?? 1) },
};
