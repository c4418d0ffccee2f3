import { clock } from '../../engine/Clock';
import { loader, type FileItem, type LoadOptions } from '../../engine/Loader';
import type { Node } from '../../engine/Node';
import { Tween } from '../../engine/Tween';
import { ViewNode } from '../../engine/view';
import { CommonParams } from '../CommonParams';
import { EventManager } from '../EventManager';
import { EventName } from '../ids/EventName';
import { FormID } from '../ids/FormID';
import { LanguageUtil } from '../tables/LanguageUtil';
import { StringUtil } from '../tables/StringUtil';
import { LogUtil } from '../util/LogUtil';
import { openForm } from './openForm';

/** Parts that a view may have; the base knows what to do with them. */
interface Parts {
  img_bg?: Node;
  lbl_form_title?: Node & { text: string };
  btn_back?: Node;
  btn_rule?: Node;
}

let nameless = 0;

/**
 * What all screens have in common: pictures that are there when it shows, listeners that live as long as the screen is somewhere, a
 * title, the back and the rule button, and files that leave the memory with it. A screen's `name` is the key to its title, its files
 * and its rule picture.
 */
export class ZBaseView extends ViewNode {
  /** Its files are loaded and released under this name. */
  private readonly group = this.name || `nameless view ${++nameless}`;
  /** The language that its texts are in. */
  private language = LanguageUtil.getLan();

  /** What must be there before the screen shows: the pictures of its view. One that needs more adds to them. */
  get files(): readonly (string | FileItem)[] {
    return this.pictures;
  }

  /**
   * Runs when the screen is put somewhere. What it hears from others, such as the `EventManager`, is bound here and let go in
   * `removeEvent`. Listeners to its own nodes may stay for good: the constructor binds them.
   */
  protected addEvent(): void {
    const { btn_back, btn_rule } = this as Parts;
    btn_back?.on('click', this, this.btnBackHandle);
    btn_rule?.on('click', this, this.btnRuleClickHandle);
  }

  protected removeEvent(): void {
    const { btn_back, btn_rule } = this as Parts;
    btn_back?.off('click', this, this.btnBackHandle);
    btn_rule?.off('click', this, this.btnRuleClickHandle);
  }

  protected btnBackHandle(): void {}

  protected btnRuleClickHandle(): void {
    openForm(FormID.ALERTRULEIMAGE, this.name);
  }

  /**
   * Runs when the screen leaves: it comes back as new. Its files, its listeners to others and its own timers and tweens are gone by
   * themselves; what it has started for other nodes ends here.
   */
  protected clearData(): void {
    const { lbl_form_title } = this as Parts;
    if (lbl_form_title) lbl_form_title.text = '';
  }

  /** Runs after that. */
  protected clearRes(): void {
    loader.clearResByGroup(this.group);
  }

  /** The language changed: texts that stand for longer than one opening are set again. */
  protected changeLanHandle(): void {
    this.showTitle();
  }

  /** Loads files that are released when the screen leaves. */
  load(files: string | readonly (string | FileItem)[], options: Omit<LoadOptions, 'group'> = {}): void {
    loader.load(files, { ...options, group: this.group });
  }

  getRes<Content>(path: string): Content | undefined {
    return loader.getRes<Content>(path);
  }

  protected override created(): void {
    const { img_bg } = this as Parts;
    if (img_bg) img_bg.scale = CommonParams.nMaxScale;
    this.on('added', this, this.addHandle);
    this.on('removed', this, this.removeLayerHandle);
  }

  private addHandle(): void {
    LogUtil.trace(`我被添加到舞台了 ${this.name}`);
    this.removeEvent(); // a screen that only changes its place is added again without having been removed
    this.addEvent();
    EventManager.on(EventName.CHANGE_LAN, this, this.followLanguage);
    if (this.language === LanguageUtil.getLan()) this.showTitle();
    else this.followLanguage();
    this.enterButtons();
  }

  private removeLayerHandle(): void {
    this.removeEvent();
    EventManager.off(EventName.CHANGE_LAN, this, this.followLanguage);
    this.clearData();
    clock.clearAll(this);
    Tween.clearAll(this);
    this.clearRes();
  }

  private followLanguage(): void {
    this.language = LanguageUtil.getLan();
    this.changeLanHandle();
  }

  private showTitle(): void {
    const { lbl_form_title } = this as Parts;
    if (lbl_form_title) lbl_form_title.text = StringUtil.UtilText(`form_title_${this.name}`);
  }

  private enterButtons(): void {
    const { btn_back, btn_rule } = this as Parts;
    if (btn_back?.x === 0 && btn_back.y === 0) {
      btn_back.x = -150;
      Tween.to(btn_back, { x: 0, y: 0 }, 200, { replace: true });
    }
    if (btn_rule) {
      btn_rule.alpha = btn_rule.scale = 0;
      Tween.to(btn_rule, { alpha: 1, scale: 1 }, 200, { ease: 'backOut', delay: 100, replace: true });
    }
  }
}
