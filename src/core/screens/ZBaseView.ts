import { clock } from '../../engine/Clock';
import type { Method } from '../../engine/Dispatcher';
import { Image } from '../../engine/Image';
import { loader, type FileItem, type LoadOptions } from '../../engine/Loader';
import type { Node } from '../../engine/Node';
import { stage } from '../../engine/Stage';
import { Tween } from '../../engine/Tween';
import { ViewNode } from '../../engine/view';
import { EventManager, type Brought } from '../EventManager';
import { EventName } from '../ids/EventName';
import { FormID } from '../ids/FormID';
import { LanguageUtil } from '../tables/LanguageUtil';
import { StringUtil } from '../tables/StringUtil';
import { LogUtil } from '../util/LogUtil';
import { FormEffect } from './FormEffect';
import { cover } from './cover';
import { darkGround } from './darkGround';
import { openForm } from './openForm';

/** Parts that a view may have; the base knows what to do with them. */
interface Parts {
  main?: Node;
  img_bg?: Node;
  lbl_form_title?: Node & { text: string };
  btn_back?: Node;
  btn_rule?: Node;
}

let nameless = 0;

/**
 * What all screens have in common: how they come and go, pictures that are there when they show, listeners that live as long as the
 * screen is somewhere, a title, the back and the rule button, and files that leave the memory with it. A screen's `name` is the key
 * to its title, its files and its rule picture.
 *
 * A screen's `init` calls `enter()` to come onto the stage; the back button leads to `exitForm()`.
 */
export class ZBaseView extends ViewNode {
  /** Its files are loaded and released under this name. */
  override group = this.name || `nameless view ${++nameless}`;
  /** What it hears of the rest of the game while it is somewhere. */
  private readonly heard: [EventName, Method<unknown>][] = [];
  /** The language that its texts are in. */
  private language = LanguageUtil.getLan();

  /** What must be there before the screen shows: the pictures of its view. One that needs more adds to them. */
  get files(): readonly (string | FileItem)[] {
    return this.pictures;
  }

  /** What comes and goes: the dark ground behind a `main` is there at once. */
  private get body(): Node {
    return (this as Parts).main ?? this;
  }

  /** What it is put on. */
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

  /** For the constructor: the method hears an event of the game for as long as the screen is somewhere. */
  protected listen<Name extends EventName>(name: Name, method: (this: this, ...args: Brought<Name>) => unknown): void {
    this.heard.push([name, method as unknown as Method<unknown>]);
  }

  /** Runs when the screen is put somewhere. Listeners to its own nodes may stay for good: the constructor binds them. */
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
   * Runs when the screen leaves: it comes back as new. Its files, its listeners to others and its own timers and tweens are gone by
   * themselves; what it has started for other nodes ends here.
   */
  protected clearData(): void {
    const { lbl_form_title } = this as Parts;
    if (lbl_form_title) lbl_form_title.text = '';
    this.body.alpha = 1; // its exit has made it transparent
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
    if (img_bg) cover(img_bg);
    if (img_bg instanceof Image) darkGround(img_bg);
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
