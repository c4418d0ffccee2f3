import { CommonParams } from '../core/CommonParams';
import { EventManager } from '../core/EventManager';
import { FunOpen } from '../core/FunOpen';
import type { Figure } from '../core/figures/Skeletons';
import { EventName } from '../core/ids/EventName';
import { FormID } from '../core/ids/FormID';
import { cover } from '../core/screens/cover';
import { HandlerRegistry } from '../core/screens/HandlerRegistry';
import { changeWhenLoaded, openForm } from '../core/screens/openForm';
import { UIUtil } from '../core/screens/UIUtil';
import { ownMusic } from '../core/sound/ownMusic';
import { SoundManager } from '../core/sound/SoundManager';
import { StringUtil } from '../core/tables/StringUtil';
import { loader, type FileItem } from '../engine/Loader';
import { Tween } from '../engine/Tween';
import { appointmentViewUI } from './ui/appointmentViewUI';

const SCENE = 'res/spine/scene/yuehuijiemian';

/** The overview of the dates with the current hero. Its buttons open his dates, recordings and diary, and the overview stays open below. */
export class AppointmentView extends appointmentViewUI {
  static get Instance(): AppointmentView {
    return (this.mInstance ??= new AppointmentView());
  }
  private static mInstance?: AppointmentView;

  private readonly buttons = [this.img_arm, this.img_dream, this.img_mld];

  constructor() {
    super('AppointmentView');
    ownMusic(this, SoundManager.playHaoganMusic);
    cover(this.box_spine);
    this.img_arm.on('click', this, () => openForm(FormID.GOTOAPPOINTMNET));
    this.img_dream.on('click', this, () => openForm(FormID.DREAMLAND));
    this.img_mld.on('click', this, () => openForm(FormID.MALEDIARY));
  }

  override get files(): readonly (string | FileItem)[] {
    return [...super.files, { url: `${SCENE}.sk`, type: 'buffer' }, `${SCENE}.png`];
  }

  /** Opens the overview. When the player comes back from one of the pages, the overview is still open and stays as it is. */
  init(): void {
    if (this.parent) return;
    this.enter();
    for (const [i, button] of this.buttons.entries()) {
      button.scale = 0;
      Tween.to(button, { scale: 1 }, 300, { ease: 'backOut', delay: CommonParams.exitFormTime + (i && 100), replace: true });
    }
    this.img_dream.disabled = !FunOpen.getDreamland();
    this.img_mld.disabled = !FunOpen.getGoToAppointment();
    UIUtil.createAsynSkeleton(`${SCENE}.sk`, HandlerRegistry.create(this, this.showScene));
  }

  private showScene(scene: Figure): void {
    scene.y = this.box_spine.height;
    this.box_spine.addChild(scene).play(0, true);
  }

  /** Waits for the files of the hero's screen. Otherwise neither screen would be open for a moment, and their music would begin anew. */
  protected override btnBackHandle(): void {
    changeWhenLoaded(FormID.CHUYOUHEROFOSTER, () => {
      EventManager.SendEvent(EventName.SHOW_ROOM, true);
      openForm(FormID.CHUYOUHEROFOSTER);
      this.exitForm();
    });
  }

  protected override changeLanHandle(): void {
    super.changeLanHandle();
    this.lbl_showPact.text = StringUtil.UtilText('appointment_lbl_showPact');
    this.lbl_showDream.text = StringUtil.UtilText('appointment_lbl_showDream');
    this.lbl_showSecret.text = StringUtil.UtilText('appointment_lbl_showSecret');
  }

  protected override clearData(): void {
    super.clearData();
    for (const button of this.buttons) Tween.clearAll(button);
    this.box_spine.destroyChildren();
  }

  protected override clearRes(): void {
    super.clearRes();
    UIUtil.clearTemplet(`${SCENE}.sk`);
    loader.clearRes(`${SCENE}2.png`);
    loader.clearTextureRes('res/ani/selectCG.atlas');
  }
}
