import { clock } from '../../engine/Clock';
import type { Method } from '../../engine/Dispatcher';
import { Image } from '../../engine/Image';
import { loader, type FileItem, type LoadOptions } from '../../engine/Loader';
import type { Node } from '../../engine/Node';
import { stage } from '../../engine/Stage';
import { Tween } from '../../engine/Tween';
import { ViewNode } from '../../engine/view';
import { EventManager, type EventArgs } from '../EventManager';
import { EventName } from '../ids/EventName';
import { FormID } from '../ids/FormID';
import { LanguageUtil } from '../tables/LanguageUtil';
import { StringUtil } from '../tables/StringUtil';
import { LogUtil } from '../util/LogUtil';
import { FormEffect } from './FormEffect';
import { cover } from './cover';
import { darkGround } from './darkGround';
import { openForm } from './openForm';

/** Children that a view may have, which this base class handles. */
interface Parts {
  main?: Node;
  img_bg?: Node;
  lbl_form_title?: Node & { text: string };
  btn_back?: Node;
  btn_rule?: Node;
}

let nameless = 0;

/**
 * Base class of all screens. It handles opening and closing, the pictures that a screen needs, listeners that end with the screen, the
 * title, and the back and rule buttons. A screen's `name` is the key of its title, its files and its rule picture.
 *
 * A screen's `init` calls `enter()` to put the screen on the stage; the back button calls `exitForm()`.
 */
export class ZBaseView extends ViewNode {
  /** The loader's group for the files of this screen. */
  override group = this.name || `nameless view ${++nameless}`;
  /** The events of the game that the screen listens to while it is open. */
  private readonly heard: [EventName, Method<unknown>][] = [];
  /** Whether the server has answered a call of the screen since the screen was opened. */
  hasContent = false;
  /** The language of the texts that the screen shows. */
  private language = LanguageUtil.getLan();

  /** Files to load before the screen shows: the pictures of its view. Override this to add more. */
  get files(): readonly (string | FileItem)[] {
    return this.pictures;
  }

  /** The node that is faded: `main` if there is one, so that the dark ground behind it shows at once. */
  private get body(): Node {
    return (this as Parts).main ?? this;
  }

  /** The parent that the screen is added to. */
  protected get ground(): Node {
    return stage;
  }

  /** Puts the screen on the stage, where it takes taps a moment later. */
  protected enter(): void {
    this.ground.addChild(this);
    FormEffect.enterForm(this.body);
  }

  /** Takes the screen from the stage. */
  exitForm(): void {
    FormEffect.exitForm(this.body, () => this.removeSelf());
  }

  /** Leaves a screen that is still empty, since the player doesn't want to wait for its content any longer. */
  leaveIfEmpty(): void {
    if (!this.hasContent && this.parent === this.ground) this.btnBackHandle();
  }

  /** For the constructor: calls the method on an event of the game while the screen is open. */
  protected listen<Name extends EventName>(name: Name, method: (this: this, ...args: EventArgs<Name>) => unknown): void {
    this.heard.push([name, method as unknown as Method<unknown>]);
  }

  /** Runs when the screen is added. Listeners to the screen's own nodes belong in the constructor. */
  protected addEvent(): void {
    const { btn_back, btn_rule } = this as Parts;
    for (const [name, method] of this.heard) EventManager.eventDispatcher.on(name, this, method);
    btn_back?.on('click', this, this.btnBackHandle);
    btn_rule?.on('click', this, this.btnRuleClickHandle);
  }

  protected removeEvent(): void {
    const { btn_back, btn_rule } = this as Parts;
    for (const [name, method] of this.heard) EventManager.off(name, this, method);
    btn_back?.off('click', this, this.btnBackHandle);
    btn_rule?.off('click', this, this.btnRuleClickHandle);
  }

  protected btnBackHandle(): void {
    this.exitForm();
  }

  protected btnRuleClickHandle(): void {
    openForm(FormID.ALERTRULEIMAGE, this.name);
  }

  /**
   * Runs when the screen is removed, and resets it for the next opening. Files, listeners to other objects, and the screen's own timers and
   * tweens are released without this; timers and tweens on other nodes have to be stopped here.
   */
  protected clearData(): void {
    const { lbl_form_title } = this as Parts;
    if (lbl_form_title) lbl_form_title.text = '';
    this.body.alpha = 1; // the closing animation has made it transparent
  }

  /** Releases the screen's files, after `clearData`. */
  protected clearRes(): void {
    loader.clearResByGroup(this.group);
  }

  /** Runs when the language has changed. Override this to set texts that are not set at each opening. */
  protected changeLanHandle(): void {
    this.showTitle();
  }

  /** Loads files that are released when the screen is removed. */
  load(files: string | readonly (string | FileItem)[], options: Omit<LoadOptions, 'group'> = {}): void {
    loader.load(files, { ...options, group: this.group });
  }

  getRes<Content>(path: string): Content | undefined {
    return loader.getRes<Content>(path);
  }

  protected override created(): void {
    const { img_bg } = this as Parts;
    if (img_bg) cover(img_bg);
    if (img_bg instanceof Image) darkGround(img_bg);
    this.on('added', this, this.addHandle);
    this.on('removed', this, this.removeLayerHandle);
  }

  private addHandle(): void {
    LogUtil.trace(`我被添加到舞台了 ${this.name}`);
    this.removeEvent(); // a screen that moves to another parent is added again without having been removed
    this.addEvent();
    EventManager.on(EventName.CHANGE_LAN, this, this.followLanguage);
    if (this.language === LanguageUtil.getLan()) this.showTitle();
    else this.followLanguage();
    this.enterButtons();
  }

  private removeLayerHandle(): void {
    this.removeEvent();
    this.hasContent = false;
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
