import { DetailPoltQuery } from '../../common/plot/DetailPoltQuery';
import { Image } from '../../engine/Image';
import { Label } from '../../engine/Label';
import { stemOf } from './layTree';
import { badEndSkin, layers, skinOf } from './pieces';
import type { TreeView } from './ui/treeViews';

/** Endings of the names of an answer's lines, plates and texts. */
const ENDINGS = ['', '_ex', '_ex_1', '_ex_2'];

/** Shows whether the player has chosen an answer. A chosen answer is light, with the lines to it. */
export function lightAnswer(tree: TreeView, id: string, isChosen: boolean): void {
  const paint = (name: string, isLight = isChosen): void => {
    const piece = tree.child(name, true);
    if (piece instanceof Label) piece.color = '#ffffff';
    if (!(piece instanceof Image)) return;
    piece.skin = skinOf(piece.skin, isLight);
    if (piece.zOrder < layers.plate) piece.zOrder = isLight ? layers.light : layers.dark;
  };
  for (const kind of ['lbl_', 'img_', 'img_title_bg_']) for (const ending of ENDINGS) paint(`${kind}${id}${ending}`);
  paint(`img_point_${id}`);

  const plate = tree.child(`img_title_bg_${id}`, true);
  if (plate instanceof Image && DetailPoltQuery.Instance.checkErrorChoice(id)) plate.skin = badEndSkin;

  if (!isChosen) return;
  const half = Number(id.at(-1)) <= 2 ? 0 : 1;
  for (const each of [0, 1]) for (const ending of ['', '_ex']) paint(stemOf(id.slice(0, -1), each) + ending, each === half);
}
