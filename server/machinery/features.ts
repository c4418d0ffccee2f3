import type { Path } from '../../src/net/catalogue';
import type { GoodsStorage } from '../rules/goods';
import type { TrackOf } from '../rules/starTrack';
import type { Feature, PlatformCall, World } from './Feature';
import type { AtStart, Player } from './Player';
import { redDotRoutes, type RedDots } from './redDots';

type AnyRoute = (fields: object, player: Player | undefined, world: World) => unknown;
type Files = Record<string, () => Promise<{ feature: Feature }>>;

/** The contents of all features' files, merged. */
export interface Features {
  routes: ReadonlyMap<string, AnyRoute>;
  startData: ReadonlyMap<string, AtStart<unknown>>;
  goods: readonly AtStart<Record<number, number>>[];
  platform: ReadonlyMap<string, PlatformCall>;
  beforeCalls: readonly NonNullable<Feature['beforeCall']>[];
  storages: ReadonlyMap<string, GoodsStorage>;
  starTracks: ReadonlyMap<string, TrackOf>;
  sells: World['sells'];
  /** Files that could not be loaded, each with the reason. Only their own routes and data are missing. */
  broken: readonly string[];
}

/** Loads each file by itself, so that a broken one affects no other. */
export async function gather(files: Files): Promise<Features> {
  const broken: string[] = [];
  const read = async ([file, load]: [string, Files[string]]): Promise<[string, Feature][]> => {
    try {
      const { feature } = await load();
      if (!feature) throw new Error('it exports no feature');
      return [[file, feature]];
    } catch (error) {
      broken.push(`${file} can't be read: ${String(error)}`);
      return [];
    }
  };
  const features = (await Promise.all(Object.entries(files).map(read))).flat();
  const redDots = together<RedDots[keyof RedDots]>(features, ({ redDots }) => redDots);
  features.push(['the red dots', { routes: redDotRoutes(Object.fromEntries(redDots)) }]);
  return {
    routes: together(features, ({ routes }) => routes as Record<Path, AnyRoute> | undefined),
    startData: together(features, ({ startData }) => startData),
    goods: features.flatMap(([, { goods }]) => goods ?? []),
    platform: together(features, ({ platform }) => platform),
    beforeCalls: features.flatMap(([, { beforeCall }]) => beforeCall ?? []),
    storages: together(features, ({ storage }) => storage),
    starTracks: together(features, ({ starTracks }) => starTracks),
    sells: features.flatMap(([, { sells }]) => sells ?? []),
    broken,
  };
}

/** Merges one part of all features into a map. Throws if two files use the same name, since only one of them would work. */
function together<Part>(features: [string, Feature][], part: (feature: Feature) => Record<string, Part> | undefined): Map<string, Part> {
  const owners = new Map<string, string>();
  const all = new Map<string, Part>();
  for (const [file, feature] of features)
    for (const [name, one] of Object.entries(part(feature) ?? {})) {
      const owner = owners.get(name);
      if (owner) throw new Error(`${owner} and ${file} both have "${name}"`);
      owners.set(name, file);
      all.set(name, one);
    }
  return all;
}

export const features = await gather(import.meta.glob<{ feature: Feature }>('../features/*.ts'));
