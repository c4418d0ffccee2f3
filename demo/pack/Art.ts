import { readdir, rm } from 'node:fs/promises';
import { availableParallelism } from 'node:os';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { wantedFile } from '../drama/wanted';
import type { Job, Order } from './jobs';
import { kept, keptSo, recordOf, writeWhole } from './kept';
import { Stamps } from './stamps';
import { gatherRecipes, Studio } from './studio';

const demo = join(dirname(fileURLToPath(import.meta.url)), '..');
const cores = availableParallelism();

/** What a player sees first is drawn first: the way to her room, the room, and the prologue of who is new. */
const first = [
  ...['healthAdvice', 'loginUI', 'loadingAnim', 'commonUI', 'tipDialog', 'loadDrama', 'storyUI', 'wordart'].map(name => `res/ani/${name}`),
  ...['ani/mainRoom', 'image/main_room/', 'spine/tesvaro_maoer/', 'anim/simple_anim/ani_phone/'].map(path => `res/${path}`),
  ...['sound/', 'spine/', 'chapter/preface/', 'ani/'].map(path => `res/${path}`),
];

/** Neighbours often show the same person or place, so a painter takes several at a time. */
const atATime = 8;

/** What there is to draw, until a recipe is edited. */
interface List {
  jobs: Job[];
  /** Those of sources that can't be read now: what they made earlier serves until they are mended. */
  resting: Job[];
  failures: string[];
}

interface Surroundings {
  folder: string;
  /** The files of the pack that nobody draws. What the stories want drawn stands in one of them. */
  plain: Promise<readonly string[]>;
  /** Hears what can't be drawn. */
  tell: (failure: string) => void;
}

/** The pictures, figures and sounds of the pack. Each is drawn when somebody asks for it, and the rest behind that. */
export class Art {
  /** By each file that comes of it. */
  private readonly orders = new Map<string, Order>();
  private readonly studio: Studio;
  private readonly calmStudio: Studio;

  private constructor(
    private readonly around: Surroundings,
    /** What the recipes were. */
    readonly stamp: string,
    recipes: Promise<string>,
  ) {
    const common = { folder: around.folder, recipes };
    // Each painter writes files beside its drawing, so a few of them keep the whole processor busy.
    this.studio = new Studio({ ...common, painters: Math.max(1, cores - 1) });
    this.calmStudio = new Studio({ ...common, painters: Math.ceil(cores / 4), calm: true });
  }

  /** Answers the one before when no recipe was edited since. */
  static async open(around: Surroundings, before?: Art): Promise<Art> {
    const stamps = await stampSources();
    const recipes = gatherRecipes(around.folder, JSON.stringify([...stamps]));
    await around.plain;
    const stamp = JSON.stringify([...stamps, new Stamps().of(join(around.folder, wantedFile))]);
    if (stamp === before?.stamp) return before;
    before?.close();
    const art = new Art(around, stamp, recipes);
    const list = await kept<List>(recordOf(around.folder, 'list'), stamp, earlier => art.list(earlier));
    art.tellAll(list.failures);
    for (const { name, files, sources, about = '' } of list.jobs) {
      const order = { job: name, stamp: sources.map(source => stamps.get(source)).join(' ') + about };
      for (const file of files) art.orders.set(file, order);
    }
    return art;
  }

  /** Answers when a file is there as its recipe says now, or when that can't be drawn. */
  async bring(file: string): Promise<void> {
    const order = this.orders.get(file);
    if (order && !(await this.isDrawn(order))) this.tellAll(await this.studio.draw([order]));
  }

  /** Draws all that is missing. Calm painters leave the processor to whoever plays meanwhile. */
  async drawAll({ calm = false } = {}): Promise<void> {
    const orders = [...new Set(this.orders.values())].toSorted((a, b) => rank(a) - rank(b));
    const drawn = await Promise.all(orders.map(order => this.isDrawn(order)));
    const missing = orders.filter((_, i) => !drawn[i]);
    const batches = Array.from({ length: Math.ceil(missing.length / atATime) }, (_, i) => missing.slice(i * atATime, (i + 1) * atATime));
    const studio = calm ? this.calmStudio : this.studio;
    await Promise.all(batches.map(async batch => this.tellAll(await studio.draw(batch))));
    this.close();
  }

  /** The painters go home. Whoever still wants a picture calls one back. */
  close(): void {
    this.studio.close();
    this.calmStudio.close();
  }

  private tellAll(failures: readonly string[]): void {
    for (const failure of failures) this.around.tell(failure);
  }

  private async isDrawn(order: Order): Promise<boolean> {
    const failure = await keptSo<string>(recordOf(this.around.folder, order.job), order.stamp);
    if (failure) this.around.tell(failure);
    return failure !== undefined;
  }

  private async list(earlier: List = { jobs: [], resting: [], failures: [] }): Promise<List> {
    const { folder, plain } = this.around;
    const offer = await this.studio.offer();
    const before = [...earlier.jobs, ...earlier.resting];
    const resting = before.filter(({ sources }) => sources.some(source => source in offer.broken));
    const jobs = offer.jobs.filter(({ name }) => !resting.some(job => job.name === name));

    const names = new Set([...jobs, ...resting].map(({ name }) => name));
    const files = new Set([...(await plain), ...[...jobs, ...resting].flatMap(job => job.files)]);
    const gone = [
      ...before.filter(({ name }) => !names.has(name)).map(({ name }) => recordOf(folder, name)),
      ...before.flatMap(job => job.files.filter(file => !files.has(file)).map(file => join(folder, file))),
    ];
    await Promise.all(gone.map(file => rm(file, { force: true })));
    const atlases = [...jobs, ...resting].flatMap(({ name, pictures }) => pictures.map(path => [path, name]));
    await writeWhole(join(folder, 'fileconfig.json'), JSON.stringify(Object.fromEntries(atlases)));
    return {
      jobs,
      resting,
      failures: [...Object.entries(offer.broken).map(([source, error]) => `demo/${source}: ${error}`), ...offer.twice],
    };
  }
}

const rank = ({ job }: Order): number => {
  const at = first.findIndex(start => job.startsWith(start));
  return at < 0 ? first.length : at;
};

/** What each source was when it was last edited. */
async function stampSources(): Promise<Map<string, string>> {
  const stamps = new Stamps();
  const tables = (await readdir(join(demo, 'pictures'))).filter(name => name.endsWith('.ts')).map(name => `pictures/${name}`);
  const sources = [...tables, 'figures/index.ts', 'sounds/index.ts', 'drama/recipes.ts'];
  return new Map(sources.map(source => [source, stamps.of(join(demo, source), join(demo, 'pack/jobs.ts'))]));
}
