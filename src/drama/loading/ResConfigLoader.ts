import { FrameAnimUtil } from '../../core/figures/FrameAnimUtil';
import { FormID } from '../../core/ids/FormID';
import { openForm } from '../../core/screens/openForm';
import { BitmapFontManager } from '../../core/tables/BitmapFontManager';
import { StringUtil } from '../../core/tables/StringUtil';
import { TipDialog } from '../../core/tips/TipDialog';
import { LogUtil } from '../../core/util/LogUtil';
import { loader, type FileItem, type FileKind } from '../../engine/Loader';
import { LoadDrama } from './LoadDrama';

const res_config_url = 'res/json/res_config.json';
/** The atlas that stays loaded, since many screens use it. */
const LASTING = 'res/ani/bg.atlas';

type Config = Partial<Record<'json' | 'image' | 'atlas' | 'font' | 'sound', readonly string[]>>;
const kinds: readonly (readonly [keyof Config, FileKind])[] = [
  ['json', 'json'],
  ['image', 'image'],
  ['atlas', 'atlas'],
  ['font', 'font'],
  ['sound', 'sound'],
];

let configData: Config | undefined;

/** The files to load before the game starts, in the order of the config file. */
function getConfigRes(): FileItem[] | undefined {
  if (!configData) {
    TipDialog.showTipDialog(StringUtil.UtilText('res_config_error'));
    return undefined;
  }
  const config = configData;
  const files = kinds.flatMap(([list, type]) =>
    (config[list] ?? []).filter(url => list === 'image' || url.includes('res')).map((url): FileItem => ({ url, type })),
  );
  return [...files, ...FrameAnimUtil.getImgList('playguy').map((url): FileItem => ({ url, type: 'image' }))];
}

/** Registers each font "res/bitmap_font/NAME.fnt" under the name NAME. */
function createBitMapFont(): void {
  for (const path of configData?.font ?? []) {
    if (!path.includes('res')) continue;
    const [, file] = path.split('res/bitmap_font/');
    const [name, rest] = file?.split('.fnt') ?? [];
    if (file === undefined) LogUtil.trace('字体配置错误2 ： ', path);
    else if (!name || rest === undefined) LogUtil.trace('字体配置错误1 ： ', path);
    else BitmapFontManager.register(path, name);
  }
}

/** Loads the files that the game needs at its start, behind the loading screen. */
export const ResConfigLoader = {
  /** Opens the main room afterwards, unless `onDone` is given. */
  init(onDone?: () => void): void {
    const completeHandle = () => {
      for (const url of configData?.atlas ?? []) if (url !== LASTING) loader.clearTextureRes(url);
      createBitMapFont();
      if (onDone) onDone();
      else openForm(FormID.MAINR_ROOM);
    };
    const configCame = () => {
      configData = loader.getRes<Config>(res_config_url);
      LoadDrama.Instance.loadRes(getConfigRes(), completeHandle);
    };
    loader.load(res_config_url, { done: configCame });
  },
};
