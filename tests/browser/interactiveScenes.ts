import type { MakeTea } from '../../src/active/scenes/MakeTea';
import type { SlideWipe } from '../../src/active/scenes/slideWipe';
import type { Node } from '../../src/engine/Node';
import type { Stage } from '../../src/engine/Stage';
import type { PlayerInput } from '../helpers/PlayerBot';

type Drag = (thing: Node, x: number, y?: number) => Promise<void>;

/** Makes the next drag in each interactive scene before the first fight. The key is the name of a node that only this scene has. */
const scenes: Readonly<Record<string, (scene: Node, drag: Drag) => Promise<void>>> = {
  towel: (scene, drag) => {
    const { towel } = scene as SlideWipe;
    return drag(towel, towel.x < 780 ? 400 : -400);
  },
  teaLeaf: (scene, drag) => {
    const { wipe, teaLeaf, water } = scene as MakeTea;
    if (wipe.mouseEnabled) return drag(wipe, wipe.x < 400 ? 300 : -300);
    return teaLeaf.mouseEnabled ? drag(teaLeaf, 300, -170) : drag(water, -400);
  },
  main: (scene, drag) => drag(scene.child('main')!, 300),
};

/** Makes the next drag in the interactive scene that lies over the story. Returns `false` when there is none. */
export async function playScene(stage: Stage, input: PlayerInput): Promise<boolean> {
  const scene = stage.children.findLast(({ name, mouseEnabled }) => !name && mouseEnabled);
  const thing = Object.keys(scenes).find(name => scene?.child(name, true));
  if (!scene || !thing) return false;
  await scenes[thing]!(scene, (node, x, y = 0) => input.drag(node, { x, y }));
  return true;
}
