import { everywhere, View } from '../../../engine/view';
import { layTree } from '../layTree';
import { trees } from '../trees';

/** The choice trees of the data chapters, from the first on. */
export const treeViews = trees.map((tree, index) =>
  View(`ui.plotUI.${tree.view}`, {
    ...everywhere,
    children: [{ type: 'Panel', name: 'panel_1', scroll: 'x', ...everywhere, top: tree.top ?? 0, children: layTree(index + 1, tree) }],
  }),
);
export type TreeView = InstanceType<(typeof treeViews)[number]>;
