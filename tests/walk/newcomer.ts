/** The player of the road test in a real page: she looks at the stage, and says where her finger taps next. */
import { CommonParams } from '../../src/core/CommonParams';
import { clock, STEP } from '../../src/engine/Clock';
import type { Node, Point } from '../../src/engine/Node';
import { stage } from '../../src/engine/Stage';
import { PlotMainChapter } from '../../src/polt/new_plot/PlotMainChapter';
import { inWindow, settle } from '../../tools/inPage';
import { Newcomer } from '../helpers/Newcomer';

declare global {
  /** A point of the window, or none when she only waits; nothing when her first fight is won. */
  var nextTap: () => Promise<{ at: Point | undefined } | undefined>;
}

let at: Point | undefined;

const she = new Newcomer({
  get player() {
    return CommonParams.userInfo;
  },
  tapAt: (x, y) => void (at = inWindow({ x, y })),
  run: async ms => clock.run(ms),
  async drag(target: Node | string, { x = 0, y = 0 }) {
    if (typeof target === 'string') throw new Error(`She draws nodes, not "${target}"`);
    const from = target.localToGlobal({ x: target.width / 2, y: target.height / 2 });
    stage.pointers.down(from.x, from.y);
    for (let i = 1; i <= 10; i++) {
      clock.run(STEP);
      stage.pointers.move(from.x + (x * i) / 10, from.y + (y * i) / 10);
    }
    stage.pointers.up(from.x + x, from.y + y);
  },
});

/** Two sections have brought two stars, so more of them are those of a fight. */
function hasWon(): boolean {
  const { displayed, view_reward } = PlotMainChapter.Instance;
  return displayed && Number(view_reward.lbl_tar_star.text) > 2;
}

globalThis.nextTap = async () => {
  await settle();
  if (hasWon()) return undefined;
  at = undefined;
  await she.act();
  return { at };
};
