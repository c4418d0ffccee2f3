import { UserPlotData } from '../../common/plot/UserPlotData';
import { SoundManager } from '../../core/sound/SoundManager';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { StringUtil } from '../../core/tables/StringUtil';
import { LogUtil } from '../../core/util/LogUtil';
import { clock } from '../../engine/Clock';
import { Image } from '../../engine/Image';
import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import type { ActiveRows, SceneContext } from '../ActiveLauncher';
import { commonMessageUI } from '../ui/commonMessageUI';

/** Frames from one message to the next, and the vertical gap between them. */
const PACE = 120;
const GAP = 20;

/**
 * A conversation that is defined by texts and pictures whose keys begin with the id of the message. The text "<id>" lists the two choices,
 * "{11/12}". Choice 11 has the picture and text "<id>_11" and as many messages as "<id>_pic_11" says, with the pictures "<id>_11_1",
 * "<id>_11_2" and so on. "<id>_addFeel" tells whether the choice is reported to the server.
 */
export class CommonMessage extends commonMessageUI {
  private messageId = '';
  private chooseId = '';

  init(callback: SceneContext['callback'], messageId: string): void {
    const choices = choicesOf(messageId);
    if (!choices) {
      LogUtil.error(`The message "${messageId}" offers no two answers, so nothing is written`);
      return callback();
    }
    this.messageId = messageId;
    this.begin(callback, { fade: 0 });
    this.title.skin = ImageQuery.QueryImg(messageId);
    [this.choose_1, this.choose_2].forEach((offer, i) => {
      offer.skin = ImageQuery.QueryImg(`${messageId}_${choices[i]}`);
      offer.on('click', this, this.messageHandle, choices[i]!);
    });
    this.btn_send.on('click', this, this.sendMouseDownHandle);
  }

  private messageHandle(choice: string): void {
    this.chooseId = choice;
    this.context.text = StringUtil.UtilText(`${this.messageId}_${choice}`);
  }

  private sendMouseDownHandle(): void {
    const { messageId, chooseId } = this;
    if (!chooseId) return;
    SoundManager.playCommonClick();
    if (StringUtil.UtilText(`${messageId}_addFeel`) === 'true') UserPlotData.addGoodFeel(chooseId);
    this.box_input.visible = false;
    // A text holds the number of messages to show. If this text is missing or no number, only the player's own message shows.
    this.rollPic(1, Math.max(1, Number.parseInt(StringUtil.UtilText(`${messageId}_pic_${chooseId}`), 10) || 1));
  }

  private rollPic(number: number, last: number): void {
    this.showOneMsg(number);
    if (number < last) clock.frameOnce(PACE, this, this.rollPic, number + 1, last);
    else clock.once(1500, this, this.finish, 0);
  }

  private showOneMsg(number: number): void {
    const { box } = this;
    const y = box.children.reduce((end, { y, height }) => Math.max(end, y + height + GAP), 0);
    const message = Object.assign(new Image(ImageQuery.QueryImg(`${this.messageId}_${this.chooseId}_${number}`)), { y, alpha: 0 });
    box.addChild(message);
    Tween.to<Node>(message, { alpha: 1 }, 100);
    box.scrollBar.value = box.scrollBar.max;
  }
}

function choicesOf(messageId: string): readonly string[] | undefined {
  const [, list = ''] = /\{([^}]*)\}/.exec(StringUtil.UtilText(messageId)) ?? [];
  const choices = list.split('/').filter(Boolean);
  return choices.length > 1 ? choices : undefined;
}

export const rows: ActiveRows = {
  FOURMESSAGE1: {
    files: 'res/ani/activeUI/message/common.atlas',
    start: ({ callback, item }) => new CommonMessage().init(callback, item.messageId ?? ''),
  },
};
