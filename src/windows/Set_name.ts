import { CommonParams } from '../core/CommonParams';
import { GameUtil } from '../core/GameUtil';
import { LanguageUtil } from '../core/tables/LanguageUtil';
import { RandomUtil } from '../core/util/RandomUtil';
import { TipDialog } from '../core/tips/TipDialog';
import { clock } from '../engine/Clock';
import { loader } from '../engine/Loader';
import type { Node } from '../engine/Node';
import { stage } from '../engine/Stage';
import type { TextInput } from '../engine/TextInput';
import { Tween } from '../engine/Tween';
import { NetDao } from '../net/NetDao';
import { wrongWith } from './nameRules';
import { set_nameUI } from './ui/set_nameUI';

/** The lists of random names. */
type List = 'first_name_config' | 'name_config' | 'cat_name';

const fileOf = (list: List): string => `res/json/${LanguageUtil.getLan()}/name/${list}.json`;

const FADE = 500;
/** Milliseconds for which the button is disabled after a name was sent. */
const SEND_LOCK = 3000;

/** The dialog in which a story asks for the name of the heroine or the cat. The story goes on when the server accepts the name. */
export class Set_name extends set_nameUI {
  static get Instance(): Set_name {
    return (Set_name.mInstance ??= new Set_name());
  }
  private static mInstance?: Set_name;

  private nameCallback: (() => void) | undefined = undefined;

  constructor() {
    super('Set_name');
    this.btn_random_first_name.on('click', this, this.randomHandle, this.txtInput_first_name, 'first_name_config');
    this.btn_random_name.on('click', this, this.randomHandle, this.txtInput_name, 'name_config');
    this.btn_cat_random_name.on('click', this, this.randomHandle, this.input_cat_name, 'cat_name');
    this.btn_sure.on('click', this, this.sureClickHandle);
    this.btn_cat_sure.on('click', this, this.catSureClickHandle);
  }

  showName(callback: () => void): void {
    this.open(this.box_people, callback, ['first_name_config', 'name_config']);
  }

  showCatName(callback: () => void): void {
    this.open(this.box_cat, callback, ['cat_name']);
  }

  protected override clearData(): void {
    super.clearData();
    clock.clearAll(this);
  }

  protected override clearRes(): void {
    super.clearRes();
    loader.clearTextureRes('res/ani/set_name.atlas');
  }

  private open(panel: Node, callback: () => void, lists: List[]): void {
    this.nameCallback = callback;
    for (const box of [this.box_people, this.box_cat]) box.visible = box === panel;
    for (const input of [this.txtInput_first_name, this.txtInput_name, this.input_cat_name]) input.text = '';
    this.allowSending();
    this.load(lists.map(fileOf), { insist: true });
    this.alpha = 0;
    stage.addChild(this);
    Tween.to<Set_name>(this, { alpha: 1 }, FADE, { replace: true });
  }

  private randomHandle(input: TextInput, list: List): void {
    const names = this.getRes<{ config: string[] }>(fileOf(list));
    if (names) input.text = RandomUtil.randomArray(names.config) ?? input.text;
  }

  private sureClickHandle(): void {
    const firstName = this.txtInput_first_name.text.trim();
    const lastName = this.txtInput_name.text.trim();
    const wrong = wrongWith(firstName, lastName);
    if (wrong) return TipDialog.showTipDialogEx(wrong);
    this.lockSending();
    NetDao.editName(
      { firstName, lastName },
      { success: isSaved => this.answered(isSaved, { firstName, lastName }), fail: () => TipDialog.showTipDialogEx('net_stable_no') },
    );
  }

  /** Spaces around the cat's name are kept, unlike those around the heroine's. */
  private catSureClickHandle(): void {
    const petName = this.input_cat_name.text;
    if (petName.length > 4) return TipDialog.showTipDialogEx('name_length_tips');
    if (GameUtil.isBlankString(petName)) return TipDialog.showTipDialogEx('name_length_tips_1');
    this.lockSending();
    NetDao.editPetName({ name: petName }, { success: isSaved => this.answered(isSaved, { petName }) });
  }

  private answered(isSaved: boolean, names: Partial<typeof CommonParams.userInfo>): void {
    if (!isSaved) return TipDialog.showTipDialogEx('set_name_error');
    Object.assign(CommonParams.userInfo, names);
    Tween.to<Set_name>(this, { alpha: 0 }, FADE, { ease: 'backIn', replace: true, done: () => this.removeSelf() });
    const { nameCallback } = this;
    this.nameCallback = undefined;
    nameCallback?.(); // the story goes on while the dialog fades out
  }

  private lockSending(): void {
    this.btn_sure.disabled = this.btn_cat_sure.disabled = true;
    clock.once(SEND_LOCK, this, this.allowSending);
  }

  private allowSending(): void {
    clock.clear(this, this.allowSending);
    this.btn_sure.disabled = this.btn_cat_sure.disabled = false;
  }
}
