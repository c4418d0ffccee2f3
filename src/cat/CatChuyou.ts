import { FormID } from '../core/ids/FormID';
import { FormEntityMap } from '../core/screens/FormEntityMap';
import { openWhenLoaded } from '../core/screens/openForm';
import { TipDialog } from '../core/tips/TipDialog';
import type { CatMapDTO, CatOutDTO } from '../net/answers/cat';
import { NetDao } from '../net/NetDao';
import { cat_out_custom } from './CatRules';
import { cat_chuyouUI } from './ui/cat_chuyouUI';

const reloadBalcony = (): void => FormEntityMap.getFormEntity(FormID.CAT_MAIN)?.reload();

/** Sending the cat out. The server names the area: the cat explores one completely before it goes to the next. */
export class CatChuyou extends cat_chuyouUI {
  static get Instance(): CatChuyou {
    return (this.mInstance ??= new CatChuyou());
  }
  private static mInstance?: CatChuyou;

  private mood = 0;
  private mapId = 0;
  private areas: CatMapDTO[] = [];

  constructor() {
    super('CatChuyou');
    this.img_bg.on('click', this, this.close);
    this.btn_explore.on('click', this, this.exploreClickHandle);
    this.list_explore.renderHandler = ({ img_icon, img_choose, img_lock, img_sch_bg, lbl_sch }, index) => {
      const { mapId, mapProcess } = this.areas[index]!;
      const isCurrent = mapId === this.mapId;
      const isKnown = isCurrent || mapProcess > 0;
      img_icon.skin = `cat/${mapId}.png`;
      img_icon.alpha = isKnown ? 1 : 0.62;
      img_choose.visible = isCurrent;
      img_lock.visible = !isKnown;
      img_sch_bg.visible = isKnown;
      lbl_sch.text = isKnown ? `${mapProcess}%` : '';
    };
  }

  init(mood: number, mapId: number): void {
    Object.assign(this, { mood, mapId });
    openWhenLoaded(this, () => {
      this.open();
      NetDao.cat_queryCatOutMapRecord({ owner: this, success: this.showAreas });
    });
  }

  private showAreas(areas: CatMapDTO[]): void {
    this.list_explore.array = this.areas = areas;
  }

  private exploreClickHandle(): void {
    if (this.mood < cat_out_custom) return TipDialog.showTipDialogEx('CatMain_lbl_cat_out_ex');
    // the cat may have come home from a lost outing already
    NetDao.cat_catOut({ mapId: this.mapId }, { owner: this, done: this.wentOut, fail: this.refused, reload: reloadBalcony });
  }

  private wentOut({ outTime }: CatOutDTO): void {
    FormEntityMap.getFormEntity(FormID.CAT_MAIN)?.showCatOutState(outTime);
    this.close();
  }

  private refused(why: unknown): void {
    if (why !== 'declined') return;
    TipDialog.showTipDialogEx('catOut_no');
    reloadBalcony(); // a new week may have begun since the balcony was opened, in which the cat starts at the first area again
    this.close();
  }

  protected override clearData(): void {
    super.clearData();
    this.showAreas([]);
  }
}
