import { Help } from '../common/guide/Help';
import { ShowReward } from '../common/rewards/ShowReward';
import { FrameLoopManager } from '../core/FrameLoopManager';
import { clock } from '../engine/Clock';
import type { Point } from '../engine/Node';
import { NetDao } from '../net/NetDao';
import { CatGrass } from './CatGrass';
import { grass } from './CatRules';
import { playTweento } from './thought';
import type { cat_mainUI } from './ui/cat_mainUI';

/** The place of a blade in the bed. A higher `zOrder` is further in front. */
interface GrassSlot {
  readonly point: Point;
  readonly zOrder: number;
}
const slot = (x: number, y: number, zOrder: number): GrassSlot => ({ point: { x, y }, zOrder });

/** The places in the order in which the blades grow. */
const m_posArr: readonly GrassSlot[] = [
  slot(78, 86, 0),
  slot(207, 99, 1),
  slot(155, 79, 2),
  slot(82, 132, 4),
  slot(322, 72, 5),
  slot(384, 84, 6),
  slot(32, 141, 21),
  slot(163, 137, 22),
  slot(263, 79, 7),
  slot(396, 125, 9),
  slot(221, 139, 12),
  slot(453, 72, 13),
  slot(481, 129, 14),
  slot(426, 139, 15),
  slot(289, 132, 10),
  slot(33, 73, 18),
  slot(563, 75, 16),
  slot(516, 93, 17),
  slot(344, 138, 19),
  slot(120, 118, 3),
];
const m_gold_posArr: readonly GrassSlot[] = [slot(28, 117, 20), slot(454, 136, 23), slot(328, 107, 8), slot(169, 107, 11)];

/** Seconds until another blade grows. */
const GROW_TIME = 60;
/** Number of blades after which the server is asked for golden grass. */
const GOLD_EVERY = 5;
const LOOP = 'cat_grass';
/** Milliseconds until the picked blades have reached the counter. */
const FLIGHT = 900;

/** The bed of moon-hill grass. The server counts the grass; between its answers the bed grows by itself. */
export class GrassBed {
  private normal: CatGrass[] = [];
  private gold: CatGrass[] = [];
  /** Seconds since the last blade has grown. */
  private seconds = 0;

  /** `reload` shows what the server knows of the balcony. */
  constructor(
    private readonly view: cat_mainUI,
    private readonly reload: () => void,
  ) {}

  showGrass(normal: number, gold: number): void {
    this.clear();
    this.growTo(normal);
    this.growGoldTo(gold);
    this.starAddGrass();
  }

  /** Picks all the grass. */
  harvest(): void {
    const { box_grass, img_grass_tips } = this.view;
    // This may be the kept answer to an earlier harvest. Grass that has grown since is still in the bed.
    const reload = () => clock.once(FLIGHT, box_grass, () => ShowReward.Instance.afterwards(this.reload));
    if (this.normal.length || this.gold.length) NetDao.cat_doReceiveCatGrass({ owner: box_grass, done: this.picked, reload });
    else if (!img_grass_tips.visible) playTweento(img_grass_tips, 550);
  }

  clear(): void {
    FrameLoopManager.RemoveLoopFun(LOOP);
    this.view.box_grass.removeChildren();
    this.restoreLayer();
    this.normal = [];
    this.gold = [];
  }

  private readonly picked = ({ getGrassNum }: { getGrassNum: number }): void => {
    const { box_grass, lbl_capital_pos } = this.view;
    const counter = box_grass.globalToLocal(lbl_capital_pos.localToGlobal({ x: 0, y: 0 }));
    for (const blade of [...this.normal, ...this.gold]) blade.reatGrass(counter);
    this.normal = [];
    this.gold = [];
    this.starAddGrass();
    this.view.box_cat_main.addChild(box_grass); // the blades fly past the cat, not behind it
    clock.once(FLIGHT, box_grass, () => {
      this.restoreLayer();
      ShowReward.Instance.init([grass(getGrassNum)]);
    });
    Help.Instance.hide();
  };

  /** Puts the bed back into its layer, below the thoughts of the cat. */
  private restoreLayer(): void {
    const { box_cat_main, box_grass, img_grass_tips } = this.view;
    const others = box_cat_main.children.filter(child => child !== box_grass);
    box_cat_main.addChildAt(box_grass, others.indexOf(img_grass_tips));
  }

  private starAddGrass(): void {
    FrameLoopManager.RemoveLoopFun(LOOP);
    this.seconds = 0;
    if (this.normal.length < m_posArr.length) FrameLoopManager.AddLoopFun(LOOP, seconds => this.grow(seconds));
  }

  private grow(seconds: number): void {
    const before = this.normal.length;
    this.seconds += seconds;
    this.growTo(before + Math.floor(this.seconds / GROW_TIME));
    this.seconds %= GROW_TIME;
    const { length } = this.normal;
    if (Math.floor(length / GOLD_EVERY) > Math.floor(before / GOLD_EVERY)) this.requestGoldGrass();
    if (length === m_posArr.length) FrameLoopManager.RemoveLoopFun(LOOP);
  }

  private requestGoldGrass(): void {
    NetDao.cat_queryCatGoldGrassCount({ owner: this.view.box_grass, success: count => this.growGoldTo(count) });
  }

  private growTo(count: number): void {
    for (const place of m_posArr.slice(this.normal.length, Math.max(0, count))) this.normal.push(this.plant(place, false));
  }

  private growGoldTo(count: number): void {
    for (const place of m_gold_posArr.slice(this.gold.length, Math.max(0, count))) this.gold.push(this.plant(place, true));
  }

  private plant({ point, zOrder }: GrassSlot, golden: boolean): CatGrass {
    const blade = new CatGrass(golden);
    blade.init(this.view.box_grass, point, zOrder);
    return blade;
  }
}
