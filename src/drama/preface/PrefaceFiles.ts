import { DramaDecoder } from '../../core/dramas/DramaDecoder';
import type { DramaFile } from '../../core/dramas/DramaItem';
import { voicePath, type DramaResItem } from '../../core/dramas/DramaQuery';
import { FrameAnimUtil } from '../../core/figures/FrameAnimUtil';
import { UIUtil } from '../../core/screens/UIUtil';
import { SoundManager } from '../../core/sound/SoundManager';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { SpineQuery } from '../../core/tables/SpineQuery';
import { ErrorTips } from '../../core/tips/ErrorTips';
import { LogUtil } from '../../core/util/LogUtil';
import { loader } from '../../engine/Loader';

const LIST = 'preface_drama_res.json';
/** The atlas that other dramas need too. */
const SHARED_ATLAS = 'res/ani/storyUI.atlas';
const OWN_ATLAS = 'res/ani/preface_chapter.atlas';

/** The files of the prologue in its resource list: paths, or keys of the tables. */
type Entry = Partial<Record<'json' | 'images' | 'image' | 'atlas' | 'sound' | 'spine' | 'atmos', readonly string[]>>;

function entryOf(key: string, asker: string): Entry | undefined {
  const list = DramaDecoder.decodeBuyUrl<Record<string, Entry>>(DramaDecoder.changeUrl(`drama/preface_drama/${LIST}`));
  if (!list) {
    const line = `${asker} 配置错误，检查配置！！ 路径：${LIST} `;
    LogUtil.error(line);
    ErrorTips.Instance.showErrorTips(line);
  }
  return list && (list[key] ?? {});
}

/** The ids without repetitions. "cough,2" counts as the same voice as "cough,1". */
function each(ids: readonly (string | undefined)[]): string[] {
  const known = new Map<string, string>();
  for (const id of ids) if (id && !known.has(id.split(',')[0]!)) known.set(id.split(',')[0]!, id);
  return [...known.values()];
}

/**
 * The files of the prologue, from its own resource list: "000" has the files to load before, "000_ex" all files. Those that "000" lacks load
 * while the prologue plays, and all are released afterwards.
 */
export const PrefaceFiles = {
  /** A script of the prologue. */
  getDrama: (name: string): DramaFile | undefined =>
    DramaDecoder.decodeBuyUrl<DramaFile>(DramaDecoder.changeUrl(`drama/preface_drama/${name}.json`)),

  /** The files to load; empty when the list is missing, and the prologue can't start. */
  getDramaResDataBuyIndex(key: string): DramaResItem[] {
    const entry = entryOf(key, 'getDramaResDataBuyIndex');
    return entry ? [...PrefaceFiles.getUrlList(entry), { url: OWN_ATLAS, type: 'atlas' }] : [];
  },

  /** All files, to load with low priority. */
  getAllFiles: (): DramaResItem[] => PrefaceFiles.getUrlList(entryOf('000_ex', 'getAllFiles') ?? {}),

  getUrlList({ json = [], images = [], atlas = [], sound = [], spine = [], atmos = [] }: Entry): DramaResItem[] {
    return [
      ...json.map((path): DramaResItem => ({ url: DramaDecoder.changeUrl(path) })),
      ...images.map((url): DramaResItem => ({ url, type: 'image' })),
      ...atlas.map((url): DramaResItem => ({ url, type: 'atlas' })),
      ...sound.map((id): DramaResItem => ({ url: SoundManager.querySoundUrl(id), type: 'sound' })),
      ...spine.map((id): DramaResItem => ({ url: SpineQuery.QuerySpine(id), type: 'buffer' })),
      ...atmos.flatMap(FrameAnimUtil.getImgListEx),
    ];
  },

  getDramaResDataBuyIndexEx(): string[] {
    return PrefaceFiles.getUrlListEX(entryOf('000_ex', 'getDramaResDataBuyIndexEx'));
  },

  getUrlListEX(entry: Entry | undefined): string[] {
    if (!entry) return [];
    const { json = [], images = [], image = [], atlas = [], sound = [], spine = [], atmos = [] } = entry;
    return [
      ...image.map(id => ImageQuery.QueryImage(id)),
      ...images,
      ...atlas,
      ...sound.map(SoundManager.querySoundUrl),
      ...spine.map(SpineQuery.QuerySpine),
      ...json.map(DramaDecoder.changeUrl),
      ...atmos.flatMap(FrameAnimUtil.getImgList),
    ];
  },

  getSpineResDataBuyIndexEx: (key: string): string[] => (entryOf(key, 'getSpineResDataBuyIndexEx')?.spine ?? []).map(SpineQuery.QuerySpine),

  /** Music, sounds and voices of all scripts. */
  GetDramaSoundResList(): string[] {
    const { json = [], sound = [] } = entryOf('000_ex', 'GetDramaSoundResList') ?? {};
    return [...sound.map(SoundManager.querySoundUrl), ...json.flatMap(PrefaceFiles.getSoundsBuyDrama)];
  },

  getSoundsBuyDrama(path: string): string[] {
    const name = PrefaceFiles.GetDramaKeyBuyUrl(path);
    const steps = Object.values(PrefaceFiles.getDrama(name) ?? {}).flat();
    return [
      ...each(steps.map(({ music }) => music)).map(SoundManager.querySoundUrl),
      ...each(steps.flatMap(({ sounds = [] }) => sounds)).map(SoundManager.querySoundUrl),
      ...each(steps.map(({ voiceId }) => voiceId)).map(id => voicePath(name, id)),
    ];
  },

  GetDramaKeyBuyUrl: (path: string): string => path.slice(path.lastIndexOf('/') + 1).split('.')[0]!,

  /** Releases all files of the prologue. */
  unloadRes(key: string): void {
    PrefaceFiles.getSpineResDataBuyIndexEx(key).forEach(UIUtil.clearTemplet);
    PrefaceFiles.GetDramaSoundResList().forEach(SoundManager.destroySound);
    const files = PrefaceFiles.getDramaResDataBuyIndexEx();
    loader.cancelLoadByUrls(files); // the player may leave before all are loaded
    for (const path of files)
      if (path === SHARED_ATLAS) loader.clearTextureRes(path);
      else loader.clearRes(path);
    loader.clearRes(OWN_ATLAS);
    FrameAnimUtil.cleanAll();
  },
};
