import { everywhere, View, type NodeDef } from '../../../engine/view';
import { layTree } from '../layTree';
import { trees } from '../trees';

/** The ten choice trees of the main story, in their order. A tree is laid out when it is first needed, not at the start of the game. */
export const treeViews = trees.map((tree, index) => {
  let sections: NodeDef[] | undefined;
  const panel = {
    type: 'Panel',
    name: 'panel_1',
    scroll: 'x',
    ...everywhere,
    top: tree.top ?? 0,
    get children() {
      return (sections ??= layTree(index + 1, tree));
    },
  } as const;
  return View(`ui.plotUI.${tree.view}`, { ...everywhere, children: [panel] });
});
export type TreeView = InstanceType<(typeof treeViews)[number]>;
