import { cover } from '../../core/screens/cover';
import { DesignSize } from '../../core/screens/DesignSize';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { Image } from '../../engine/Image';
import { Box, type Node } from '../../engine/Node';
import { stage } from '../../engine/Stage';
import { Tween } from '../../engine/Tween';
import { inTheMiddle, middle } from '../../engine/view';

const { designWidth: width, designHeight: height } = DesignSize;
/** Size and position of a picture that covers a scene and grows from its middle. */
export const sceneSize = { width, height, ...middle, x: width / 2, y: height / 2 } as const;

/** Nodes that effects have added beside a background or over the stage. */
const props = new Set<Node>();

/** Registers a prop. When it is removed, it is destroyed with its timers and tweens. */
function registerProp<Prop extends Node>(prop: Prop): Prop {
  props.add(prop);
  prop.on('removed', prop, () => {
    props.delete(prop);
    prop.destroy();
  });
  return prop;
}

export function clearProps(): void {
  for (const prop of props) prop.destroy();
}

/** Adds a prop above the background and below the people. */
export const putAbove = <Prop extends Node>(picture: Node, prop: Prop): Prop =>
  picture.parent!.addChildAt(registerProp(prop), picture.parent!.indexOf(picture) + 1);

/** Adds a sheet that covers the whole stage. */
export function coverStage(look: Partial<Box> = {}): Box {
  const sheet = Object.assign(new Box(), { width, height, ...inTheMiddle, ...look });
  cover(sheet);
  return stage.addChild(registerProp(sheet));
}

/** A picture that covers a scene, by its path. */
export const scenery = (path: string, look: Partial<Image> = {}): Image => Object.assign(new Image(path), sceneSize, look);

/** A picture that covers a scene, by its key. */
export const sceneryOf = (key: string, look?: Partial<Image>): Image => scenery(ImageQuery.QueryImage(key), look);

/** Fades nodes out and destroys them. Nodes that are added meanwhile stay. */
export function fadeAway(nodes: readonly Node[], ms: number, delay = 0): void {
  for (const node of nodes) Tween.to<Node>(node, { alpha: 0 }, ms, { delay, replace: true, done: () => node.destroy() });
}
