import { Capital } from '../common/spending/Capital';
import { GoodsType } from '../core/ids/GoodsType';
import { mainRoom } from '../core/screens/FormEntityMap';
import { DailyPalace } from './DailyPalace';
import { DailyTask } from './DailyTask';
import { daily_mainUI } from './ui/daily_mainUI';

const MISSIONS = 0;
const GRID = 1;

/** The daily missions, and on a second tab the grid of tasks with the four heroes. */
export class DailyMain extends daily_mainUI {
  static get Instance(): DailyMain {
    return (this.mInstance ??= new DailyMain());
  }
  private static mInstance?: DailyMain;

  constructor() {
    super('DailyMain');
    this.sift_box.faint = '#e2dbfb';
    this.sift_box.selectHandler = tab => this.chooseSiftHandle(tab);
  }

  override get files() {
    return [...super.files, ...DailyTask.Instance.files, ...DailyPalace.Instance.files];
  }

  init(): void {
    this.enter();
    new Capital().showCapital([GoodsType.DIAMOND, GoodsType.CATCOIN], this);
    this.sift_box.init([{ info: 'dailyMain_task', isChoose: true }, { info: 'dailyMain_palace' }]);
    this.chooseSiftHandle(MISSIONS);
  }

  showAviteRedDotHandler(shows: boolean): void {
    this.sift_box.updataOneRedState(MISSIONS, shows);
  }

  showGridRedDotHandler(shows: boolean): void {
    this.sift_box.updataOneRedState(GRID, shows);
  }

  protected override btnBackHandle(): void {
    mainRoom()?.redDotHandler();
    this.exitForm();
  }

  protected override clearData(): void {
    super.clearData();
    this.daily_box.removeChildren();
    DailyPalace.Instance.clearPalaceTask();
  }

  private chooseSiftHandle(tab: number): void {
    this.daily_box.removeChildren();
    if (tab === MISSIONS) DailyTask.Instance.init(this.daily_box);
    else DailyPalace.Instance.init(this.daily_box);
  }
}
