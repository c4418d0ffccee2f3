import { Help } from '../../common/guide/Help';
import { CommonParams } from '../../core/CommonParams';
import { POLTID } from '../../core/dramas/PlotId';
import type { Figure } from '../../core/figures/Skeletons';
import { FunOpen } from '../../core/FunOpen';
import { EventName } from '../../core/ids/EventName';
import { FormID } from '../../core/ids/FormID';
import { HelpID } from '../../core/ids/HelpID';
import { cover } from '../../core/screens/cover';
import { mainRoom } from '../../core/screens/FormEntityMap';
import { HandlerRegistry } from '../../core/screens/HandlerRegistry';
import { changeWhenLoaded, openForm } from '../../core/screens/openForm';
import { UIUtil } from '../../core/screens/UIUtil';
import { TipDialog } from '../../core/tips/TipDialog';
import { NetDao } from '../../net/NetDao';
import { plot_entrance_mainUI } from './ui/plot_entrance_mainUI';

const DOORS = 'res/spine/form/plot_main/plot_main.sk';
const heroes = [1, 2, 3, 4] as const;

/** The entrance to the stories: the main story in the middle, and a door for each hero. */
export class PlotEntranceMain extends plot_entrance_mainUI {
  static get Instance(): PlotEntranceMain {
    return (PlotEntranceMain.mInstance ??= new PlotEntranceMain());
  }
  private static mInstance?: PlotEntranceMain;

  /** The buttons for the main story and for heroes 1 to 4. */
  private readonly ways = [this.btn_0, this.btn_1, this.btn_2, this.btn_3, this.btn_4];

  constructor() {
    super('PlotEntranceMain');
    cover(this.main); // its clouds reach both ends of the stage
    this.listen(EventName.RED_CHANE, this.redChangeHandle);
    this.listen(EventName.REFRESH_FUN_OPEN, this.showDoors);
    this.btn_close.on('click', this, this.closeLayerHandle);
    this.btn_0.on('click', this, this.openMain);
    for (const hero of heroes) this.ways[hero]!.on('click', this, this.openBranch, hero);
  }

  init(): void {
    this.refreshRed();
    if (this.displayed) return;
    this.enter();
    this.showDoors();
    Help.Instance.nextStep(HelpID.draw_card_ex);
    Help.Instance.nextStep(HelpID.new_branch_polt);
  }

  protected override clearData(): void {
    super.clearData();
    this.closeDoors();
    UIUtil.clearTemplet(DOORS);
  }

  /** Updates the red dots. The server sends five flags in one text. */
  private refreshRed(): void {
    const show = (flags = ''): void => {
      const news = flags.split(',');
      this.ways.forEach((way, index) => UIUtil.showRedPoint(way, news[index] === '1'));
    };
    show();
    NetDao.queryPlotRedDot({ success: show });
  }

  private redChangeHandle(id: FormID, shows: boolean): void {
    if (id === FormID.PLOTENTRANCEMAIN) UIUtil.showRedPoint(this.btn_0, shows);
  }

  /** Shows the heroes' doors open or locked. The player can reach the section that opens them while the map lies over this screen. */
  private showDoors(): void {
    const isOpen = FunOpen.getBranchPolt();
    for (const hero of heroes) {
      this.ways[hero]!.alpha = isOpen ? 1 : 0.5;
      this[`img_lock_${hero}`].visible = !isOpen;
    }
    this.initBgSpine(isOpen);
  }

  private initBgSpine(isOpen: boolean): void {
    const ready = HandlerRegistry.create(this, (doors: Figure) => {
      this.closeDoors();
      this.box_spine.addChild(doors);
      doors.play(isOpen ? 'nanzhu' : 'qiu', true);
    });
    UIUtil.createAsynSkeleton(DOORS, ready);
  }

  private closeDoors(): void {
    this.box_spine.destroyChildren();
  }

  private openMain(): void {
    CommonParams.poltRead = POLTID.MAIN;
    openForm(FormID.PLOTMAINCHAPTER);
  }

  private openBranch(hero: (typeof heroes)[number]): void {
    if (this[`img_lock_${hero}`].visible) return TipDialog.showTipDialogEx('tongguan_2_2');
    CommonParams.poltRead = POLTID.BRANCH;
    CommonParams.branchPersonID = hero;
    Help.Instance.nextStep(HelpID.new_branch_polt);
    openForm(FormID.POLTBRANCH);
  }

  private closeLayerHandle(): void {
    changeWhenLoaded(FormID.MAINR_ROOM, () => this.backToRoom());
  }

  private backToRoom(): void {
    openForm(FormID.MAINR_ROOM);
    const room = mainRoom();
    if (room?.displayed) {
      room.redDotHandler();
      room.checkHelp();
    }
    this.exitForm();
    for (const guide of [HelpID.draw_card_ex, HelpID.new_weituo, HelpID.new_branch_polt]) Help.Instance.nextStep(guide);
  }
}
