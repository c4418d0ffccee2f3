import { DramaDecoder } from '../../core/dramas/DramaDecoder';
import { EventManager } from '../../core/EventManager';
import { EventName } from '../../core/ids/EventName';
import { ErrorTips } from '../../core/tips/ErrorTips';
import { LogUtil } from '../../core/util/LogUtil';
import { loader } from '../../engine/Loader';

const FILE = 'drama/errorChoose.json';
const MISSING = 'DetailPoltQuery加载失败！！请检查配置格式！！';

/** Knows which answers of the story lead to a bad ending, and which questions can be answered again for free. */
export class DetailPoltQuery {
  static get Instance(): DetailPoltQuery {
    return (DetailPoltQuery.mInstance ??= new DetailPoltQuery());
  }
  private static mInstance?: DetailPoltQuery;

  /**
   * A number for each answer: 0 leads to a good ending, other numbers to a bad one. 0 and 1 also mean that all answers to the same question
   * are free.
   */
  private table: Readonly<Record<string, number>> | undefined;

  private constructor() {
    this.read();
    EventManager.on(EventName.CHANGE_LAN, this, this.changeLanHandle);
  }

  private changeLanHandle(): void {
    loader.load(DramaDecoder.changeUrl(FILE), { done: () => this.read() });
  }

  private read(): void {
    const path = DramaDecoder.changeUrl(FILE);
    this.table = DramaDecoder.decodeBuyUrl(path);
    loader.clearRes(path);
    if (!this.table) LogUtil.error(`${path} ${MISSING}`);
  }

  /** Whether an answer leads to a bad ending. True for all answers if the table is missing. */
  checkErrorChoice(plotId: string): boolean {
    const value = this.find(plotId, 'checkErrorChoice');
    return value === 'unknown' || Boolean(value);
  }

  /**
   * Whether an answer, and all other answers to the same question, can be chosen again for free. True for all answers if the table is
   * missing.
   */
  checkErrorTree(plotId: string): boolean {
    const value = this.find(plotId, 'checkErrorTree');
    return value === 'unknown' || value === 0 || value === 1;
  }

  private find(plotId: string, asker: string): number | 'unknown' | undefined {
    if (this.table) return Object.hasOwn(this.table, plotId) ? this.table[plotId] : undefined;
    ErrorTips.Instance.showErrorTips(`${asker} ${MISSING}！！`);
    return 'unknown';
  }
}
