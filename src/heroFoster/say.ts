import { CommonParams } from '../core/CommonParams';
import { StringUtil } from '../core/tables/StringUtil';
import type { Image } from '../engine/Image';
import type { Label } from '../engine/Label';

/** Speaker number of the heroine. The numbers of the heroes are their ids. */
export const HEROINE = 0;

interface DialogueStrip {
  readonly img_dialog_bg: Image;
  readonly img_name_bg: Image;
  readonly nameText: Label;
  readonly dreamText: Label;
  readonly dreamText_ex: Label;
}

/** Shows a line in the dialogue strip, with the speaker's name. */
export function say({ img_dialog_bg, img_name_bg, nameText, dreamText, dreamText_ex }: DialogueStrip, speaker: number, text: string): void {
  const { firstName, lastName } = CommonParams.userInfo;
  img_dialog_bg.visible = true;
  img_name_bg.skin = `storyUI/person_1_${speaker}.png`;
  nameText.text = speaker === HEROINE ? firstName + lastName : StringUtil.UtilText(`lover_name_${speaker}`);
  dreamText.text = dreamText_ex.text = text;
}
