import { loader, type FileItem } from '../../engine/Loader';
import { DramaDecoder } from './DramaDecoder';
import type { DramaFile, DramaItem } from './DramaItem';
import { ErrorTips } from '../tips/ErrorTips';
import { EventManager } from '../EventManager';
import { EventName } from '../ids/EventName';
import { choiceButtonFrames, framesOf } from '../figures/FrameAnimTable';
import { ImageQuery } from '../tables/ImageQuery';
import { LogUtil } from '../util/LogUtil';
import { SoundTable } from '../sound/SoundTable';
import { SpineQuery } from '../tables/SpineQuery';

/** A file that a drama needs. */
export interface DramaResItem extends FileItem {
  /** Marks a frame of a frame animation. */
  anim?: true;
}

/** A drama's row in the resource table: its atlases, and the right answers as "correct1" and so on. */
type DramaRes = { atlas?: string[] } & Record<string, unknown[] | undefined>;

/** A file of a drama, and whether it is only to be released, not loaded beforehand. */
interface Use extends DramaResItem {
  only?: 'release';
}

const SHARED_ATLAS = 'res/ani/storyUI.atlas';

const paths = {
  jsonData: 'drama/drama_config.json',
  resData: 'drama/drama_res.json',
  branchData: 'drama/drama_branch_res.json',
  cardData: 'drama/card_drama/card_drama_res.json',
} as const;

const baseName = (path: string): string => path.slice(path.lastIndexOf('/') + 1).replace(/\.[^.]*$/, '');
/** A role with a comma is a figure and its animation, "sp_card_58,talk"; one without a comma is a picture. */
const figureOf = (role: string | undefined) => (role?.includes(',') ? role.split(',')[0] : undefined);
const pictureOf = (role: string | undefined) => (role?.includes(',') ? undefined : role);

/** Voices lie in a folder per drama. */
export const voicePath = (drama: string, voice: string): string => `res/sound/chapte_voice/${drama}/${voice}.wav`;

/** The ids without gaps and repetitions. */
const each = (ids: (string | undefined)[]): string[] => [...new Set(ids)].flatMap(id => id || []);

/** The figures of a hero's dreams share one texture. */
function textureOf(figure: string, file: string): string {
  const hero = /^sp_(delmune|tesvaro|coriath|ambrel)_mj$/.exec(figure)?.[1];
  return hero ? `res/spine/mengjing/${hero}/${hero}.png` : file.replace('.sk', '.png');
}

function filesOfFigures(figures: string[]): { file: string; texture: string }[] {
  return figures.flatMap(figure => {
    const file = SpineQuery.QuerySpine(figure);
    return file ? [{ file, texture: textureOf(figure, file) }] : [];
  });
}

function report(line: string): void {
  LogUtil.trace(line);
  ErrorTips.Instance.showErrorTips(line);
}

/** Finds the file of a drama, the files that it needs, and the right answers of its choices. */
export class DramaQuery {
  static get Instance(): DramaQuery {
    return (DramaQuery.mInstance ??= new DramaQuery());
  }
  private static mInstance?: DramaQuery;

  private jsonData: Record<string, string> | undefined;
  private resData: Record<string, DramaRes> | undefined;
  branchData: unknown;
  cardData: unknown;

  private constructor() {
    EventManager.on(EventName.CHANGE_LAN, this, this.changeLanHandle);
  }

  /** Reads the tables of the current language. Until they are loaded, or when one is missing, the earlier tables stay. */
  changeLanHandle(): void {
    const shipped = Object.values(paths).map(DramaDecoder.changeUrl);
    loader.load(shipped, { done: () => this.read() });
  }

  private read(): void {
    for (const [field, path] of Object.entries(paths)) {
      const shipped = DramaDecoder.changeUrl(path);
      const content = DramaDecoder.decodeBuyUrl<never>(shipped);
      if (content) this[field as keyof typeof paths] = content;
      else report(`${shipped} DramaQuery加载失败！！请检查配置格式！！`);
      loader.clearRes(shipped);
    }
  }

  /** The shipped path of a drama's file. */
  GetDramaUrl(key: string): string {
    const path = this.pathOf(key);
    if (path) return DramaDecoder.changeUrl(path);
    if (this.jsonData) report(`GetDramaUrl 配置错误，检查配置！！${key} 路径： ${path}`);
    return '';
  }

  /** The branches of a drama; its file has to be loaded. */
  GetDramaDatas(key: string): DramaFile | undefined {
    const path = this.pathOf(key);
    const file = path && DramaDecoder.decodeBuyUrl<DramaFile>(DramaDecoder.changeUrl(path));
    if (file) return file;
    if (this.jsonData) report(`GetDramaDatas 配置错误，检查配置！！${key} 路径： ${path}`);
    return undefined;
  }

  GetDramaData(key: string): readonly DramaItem[] {
    return this.GetDramaDatas(key)?.['drama'] ?? [];
  }

  /** The files to load before a drama starts. */
  GetDramaResData(key: string): DramaResItem[] {
    return [...this.getLoadOrUnloadRes(this.pathOf(key)), ...this.getAtlas(key).map(url => ({ url, type: 'atlas' as const }))];
  }

  /** The backgrounds of a drama, those of its first branch first. */
  GetSceneResList(key: string): string[] {
    return this.usesOf(this.pathOf(key)).flatMap(({ url, only }) => (url && only ? [url] : []));
  }

  /** The files to release after a drama, with the shared atlas, which stays loaded. */
  GetDramaResList(key: string): string[] {
    return [...this.getUnloadRes(this.pathOf(key)), ...this.getAtlas(key)];
  }

  /** The files of the figures that speak in a drama. */
  GetSpineResList(key: string): string[] {
    const steps = this.stepsOf(this.pathOf(key), path => `GetSpineResList 配置错误，检查配置！！${key} 路径： ${path}`) ?? [];
    const figures = each(steps.map(({ roleImg }) => figureOf(roleImg)));
    return filesOfFigures(figures).flatMap(({ file, texture }) => [file, texture]);
  }

  GetDramaSoundResList(key: string): string[] {
    const path = this.pathOf(key);
    const steps = this.stepsOf(path, () => `GetDramaSoundResList 配置错误，检查配置！！${key} 路径： ${path}`) ?? [];
    return [...each(steps.map(({ music }) => music)).map(SoundTable.querySoundUrl), ...this.voicesOf(path, steps)];
  }

  /** The right answers of a graded choice; undefined when the table has none. */
  getCorrectArr(key: string, choice: number): unknown[] | undefined {
    const res = this.resOf(key);
    if (res) return res[`correct${choice}`];
    report(`getCorrectArr 配置错误，检查配置！！${key}  ${choice}`);
    return [];
  }

  getAtlas(key: string): string[] {
    const { atlas } = this.resOf(key) ?? {};
    return atlas?.length ? atlas : [SHARED_ATLAS];
  }

  /** The files to load for a drama file. Backgrounds are missing: they are loaded when the story shows them. */
  getLoadOrUnloadRes(path: string | undefined): DramaResItem[] {
    return this.usesOf(path).filter(({ only }) => !only);
  }

  /** The paths to release for a drama file, backgrounds included. */
  getUnloadRes(path: string | undefined): string[] {
    return this.usesOf(path).map(({ url }) => url);
  }

  private usesOf(path: string | undefined): Use[] {
    if (!path) return [];
    const steps = this.stepsOf(path, shipped => `getLoadOrUnloadRes 配置错误，检查配置！！${shipped}`);
    if (!steps) return [];
    const scenes = each(steps.flatMap(({ scenePic, setBgPic, tempPic }) => [scenePic, setBgPic, tempPic]));
    const roles = each(steps.map(({ roleImg }) => pictureOf(roleImg)));
    const figures = each(steps.flatMap(({ roleImg, spineAnim }) => [figureOf(roleImg), spineAnim]));
    const sounds = [...each(steps.map(({ music }) => music)), ...each(steps.flatMap(step => step.sounds ?? []))];
    const frames = each(steps.map(({ particleAnim }) => particleAnim)).flatMap(framesOf);
    const image = (url: string): Use => ({ url, type: 'image' });
    const sound = (url: string): Use => ({ url, type: 'sound' });
    return [
      ...scenes.map((id): Use => ({ ...image(ImageQuery.QueryImage(id)), only: 'release' })),
      ...roles.map(id => image(ImageQuery.QueryImage(id))),
      ...sounds.map(id => sound(SoundTable.querySoundUrl(id))),
      ...this.voicesOf(path, steps).map(sound),
      ...filesOfFigures(figures).flatMap(({ file, texture }): Use[] => [image(texture), { url: file, type: 'buffer' }]),
      ...[...frames, ...choiceButtonFrames].map((url): Use => ({ ...image(url), anim: true })),
    ];
  }

  private stepsOf(path: string | undefined, complaint: (shipped: string | undefined) => string): DramaItem[] | undefined {
    const shipped = path && DramaDecoder.changeUrl(path);
    const file = shipped && DramaDecoder.decodeBuyUrl<DramaFile>(shipped);
    if (file) {
      const { drama = [], ...others } = file;
      return [drama, ...Object.values(others)].flat();
    }
    report(complaint(shipped));
    return undefined;
  }

  private voicesOf(path: string | undefined, steps: DramaItem[]): string[] {
    const voices = each(steps.map(({ voiceId }) => voiceId));
    return voices.map(id => voicePath(this.voiceFolderOf(path ?? ''), id));
  }

  /** The voice folder is named after the drama's key, or after the file for dramas of the prologue, which have no key. */
  private voiceFolderOf(path: string): string {
    const name = baseName(path);
    const keys = Object.entries(this.jsonData ?? {});
    const exact = keys.find(([, other]) => baseName(other) === name);
    return (exact ?? keys.find(([, other]) => other.includes(name)))?.[0] ?? name;
  }

  private pathOf(key: string): string | undefined {
    return this.jsonData && Object.hasOwn(this.jsonData, key) ? this.jsonData[key] : undefined;
  }

  private resOf(key: string): DramaRes | undefined {
    return this.resData && Object.hasOwn(this.resData, key) ? this.resData[key] : undefined;
  }
}
