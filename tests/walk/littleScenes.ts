import type { MakeTea } from '../../src/active/scenes/MakeTea';
import type { SlideWipe } from '../../src/active/scenes/slideWipe';
import type { Node } from '../../src/engine/Node';
import type { Stage } from '../../src/engine/Stage';
import type { Hand } from '../helpers/Newcomer';

type Draw = (thing: Node, x: number, y?: number) => Promise<void>;

/** The interactive scenes before the first fight, found by a node in them, with the next drag that each needs. */
const scenes: Readonly<Record<string, (scene: Node, draw: Draw) => Promise<void>>> = {
  towel: (scene, draw) => {
    const { towel } = scene as SlideWipe;
    return draw(towel, towel.x < 780 ? 400 : -400);
  },
  teaLeaf: (scene, draw) => {
    const { wipe, teaLeaf, water } = scene as MakeTea;
    if (wipe.mouseEnabled) return draw(wipe, wipe.x < 400 ? 300 : -300);
    return teaLeaf.mouseEnabled ? draw(teaLeaf, 300, -170) : draw(water, -400);
  },
  main: (scene, draw) => draw(scene.child('main')!, 300),
};

/** Makes the next drag in the interactive scene that lies over the story. Returns `false` when there is none. */
export async function playScene(stage: Stage, hand: Hand): Promise<boolean> {
  const scene = stage.children.findLast(({ name, mouseEnabled }) => !name && mouseEnabled);
  const thing = Object.keys(scenes).find(name => scene?.child(name, true));
  if (!scene || !thing) return false;
  await scenes[thing]!(scene, (node, x, y = 0) => hand.drag(node, { x, y }));
  return true;
}
