import { DramaDecoder } from '../../core/dramas/DramaDecoder';
import { EventManager } from '../../core/EventManager';
import { EventName } from '../../core/ids/EventName';
import { ErrorTips } from '../../core/tips/ErrorTips';
import { LogUtil } from '../../core/util/LogUtil';
import { loader } from '../../engine/Loader';

const FILE = 'drama/errorChoose.json';
const MISSING = 'DetailPoltQuery加载失败！！请检查配置格式！！';

/** Which answers of the story are fatal, and which questions cost nothing when they are asked again. */
export class DetailPoltQuery {
  static get Instance(): DetailPoltQuery {
    return (DetailPoltQuery.mInstance ??= new DetailPoltQuery());
  }
  private static mInstance?: DetailPoltQuery;

  /** By answer: 0 ends well, anything else badly; with 0 and 1 no answer to that question has a price. */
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

  /** Whether an answer is fatal. Without the table every one may be. */
  checkErrorChoice(plotId: string): boolean {
    const value = this.find(plotId, 'checkErrorChoice');
    return value === 'unknown' || Boolean(value);
  }

  /** Whether the question with this answer has no prices. Without the table none has. */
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
