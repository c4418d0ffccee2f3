import { stage } from '../../src/engine/Stage';
import { STEP } from '../../src/engine/Clock';
import type { DramaFile, DramaItem } from '../../src/core/dramas/DramaItem';
import type { Node, Point } from '../../src/engine/Node';
import type { LittleScene } from '../../src/active/LittleScene';
import { perform, type Performance } from '../drama/perform';
import { finger } from '../helpers/Finger';

/** The line with which the story continues after the interactive scenes. */
export const AFTER = '然后呢？';
export const line = (dialogText: string, more: DramaItem = {}): DramaItem => ({ roleID: '', dialogText, dialogFrameAnim: '1', ...more });
export const sceneStep = (hd_active: string, more: DramaItem = {}): DramaItem => ({ roleID: '', dialogText: '', hd_active, ...more });

interface ScenePlay extends Performance {
  /** The interactive scene that lies over the story. Throws when no scene of this class is shown. */
  scene: <Scene extends LittleScene>(type: new () => Scene) => Scene;
  /** `take` puts a finger on the node, `pull` drags it by a distance, and `lift` releases it. */
  take: (node: Node) => Promise<void>;
  pull: (by: Partial<Point>) => Promise<void>;
  lift: () => void;
}

/** Plays a drama of these steps, with the functions to operate its interactive scenes. */
export const playScene = (...steps: readonly DramaItem[]): Promise<ScenePlay> => playSceneWith({}, ...steps);

/** Like `playScene`, with further branches to which the steps may lead. */
export async function playSceneWith(branches: DramaFile, ...steps: readonly DramaItem[]): Promise<ScenePlay> {
  const story = await perform({ ...branches, drama: [...steps, line(AFTER, { chapterEnd: 1 })] });
  const { game, chapter } = story;
  const { pointers } = stage;
  return Object.assign(story, {
    scene: <Scene extends LittleScene>(type: new () => Scene): Scene => {
      const found = [...stage.children, ...chapter.box_inter_action.children].findLast(child => child instanceof type);
      if (!found) throw new Error(`${type.name} is not on the stage`);
      return found as Scene;
    },
    take: async (node: Node): Promise<void> => {
      const { x, y } = node.middleOnStage;
      if (!node.contains(stage.hit({ x, y }))) throw new Error(`${node.name} can't be touched`);
      finger.down(x, y);
      await game.run(STEP);
    },
    pull: async ({ x = 0, y = 0 }: Partial<Point>): Promise<void> => {
      const from = { ...pointers.last };
      for (let i = 1; i <= 10; i++) {
        finger.move(from.x + (x * i) / 10, from.y + (y * i) / 10);
        await game.run(STEP);
      }
    },
    lift: (): void => finger.up(pointers.last.x, pointers.last.y),
  });
}
