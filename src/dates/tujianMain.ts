import { lookDetail } from '../common/goods/lookDetail';
import { PlotQuery } from '../common/plot/PlotQuery';
import { FormEffect } from '../core/screens/FormEffect';
import { HandlerRegistry } from '../core/screens/HandlerRegistry';
import { ImageQuery } from '../core/tables/ImageQuery';
import { StringUtil } from '../core/tables/StringUtil';
import { TipDialog } from '../core/tips/TipDialog';
import { loader } from '../engine/Loader';
import type { CgDTO } from '../net/answers/dates';
import { tujianMainUI } from './ui/tujianMainUI';

type Cell = NonNullable<ReturnType<tujianMainUI['list_cg']['getCell']>>;

/** Id in place of a picture that the player has not unlocked. */
const LOCKED = -1;

/** The gallery with all pictures of the story and the dates. Pictures that are still locked have an empty frame. */
export class tujianMain extends tujianMainUI {
  static get Instance(): tujianMain {
    return (this.mInstance ??= new tujianMain());
  }
  private static mInstance?: tujianMain;

  private allHaveCgList: readonly CgDTO[] = [];

  constructor() {
    super('tujianMain');
    this.list_cg.renderHandler = (cell, index) => upCgList(cell, this.allHaveCgList[index]!);
    this.list_cg.clickHandler = index => this.cgClickHande(this.allHaveCgList[index]!);
  }

  init(): void {
    this.enter();
    PlotQuery.queryCg({ owner: this, success: this.showPictures }, true);
  }

  private showPictures(owned: CgDTO[]): void {
    const size = Number(StringUtil.UtilText('cg_array_length')) || 0;
    const locked = Array.from({ length: Math.max(0, size - owned.length) }, () => ({ cgId: LOCKED }));
    const all = [...owned, ...locked];
    this.allHaveCgList = all;
    this.list_cg.array = all;
    FormEffect.showListItemEnter(this.list_cg);
  }

  private cgClickHande({ cgId }: CgDTO): void {
    if (cgId === LOCKED) return;
    const picture = pictureOf(cgId);
    const show = () => {
      if (loader.has(picture)) lookDetail.Instance.initCG(cgId);
      else TipDialog.showTipDialogEx('net_stable_no');
    };
    this.load(picture, { done: HandlerRegistry.create(this, show) });
  }

  override exitForm(): void {
    this.removeSelf();
  }

  protected override clearData(): void {
    super.clearData();
    this.allHaveCgList = this.list_cg.array = [];
  }
}

const pictureOf = (cgId: CgDTO['cgId']): string => (typeof cgId === 'number' ? ImageQuery.QueryCGImg(cgId) : ImageQuery.QueryImage(cgId));

function upCgList(cell: Cell, { cgId }: CgDTO): void {
  const isOwned = cgId !== LOCKED;
  cell.img_cg_no.visible = !isOwned;
  cell.img_cg.visible = cell.img_name_bg.visible = isOwned;
  cell.img_have_kuang.skin = `tujianUI/item_${isOwned ? '' : 'no_'}have.png`;
  cell.img_cg.skin = isOwned ? ImageQuery.QueryImage(`cg_small_${cgId}`) : '';
  cell.img_cg_name.text = isOwned ? StringUtil.UtilText(`cg_${cgId}`) : '';
}
