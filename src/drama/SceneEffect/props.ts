import { cover } from '../../core/screens/cover';
import { DesignSize } from '../../core/screens/DesignSize';
import { ImageQuery } from '../../core/tables/ImageQuery';
import { Image } from '../../engine/Image';
import { Box, type Node } from '../../engine/Node';
import { stage } from '../../engine/Stage';
import { Tween } from '../../engine/Tween';
import { inTheMiddle, middle } from '../../engine/view';

const { designWidth: width, designHeight: height } = DesignSize;
/** As large as a scene, swelling out of its middle. */
export const sceneSize = { width, height, ...middle, x: width / 2, y: height / 2 } as const;

/** What effects have put beside a picture or over the stage, as long as it is there. */
const props = new Set<Node>();

/** When it is taken away, it is gone with everything that it has started. */
function lend<Prop extends Node>(prop: Prop): Prop {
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

/** Above the picture and below the people before it. */
export const putAbove = <Prop extends Node>(picture: Node, prop: Prop): Prop =>
  picture.parent!.addChildAt(lend(prop), picture.parent!.indexOf(picture) + 1);

/** A sheet as large as a scene that covers the whole stage. */
export function coverStage(look: Partial<Box> = {}): Box {
  const sheet = Object.assign(new Box(), { width, height, ...inTheMiddle, ...look });
  cover(sheet);
  return stage.addChild(lend(sheet));
}

/** A picture as large as a scene, by its path. */
export const scenery = (path: string, look: Partial<Image> = {}): Image => Object.assign(new Image(path), sceneSize, look);

/** The same by its key. */
export const sceneryOf = (key: string, look?: Partial<Image>): Image => scenery(ImageQuery.QueryImage(key), look);

/** They go, each in its own time: what comes meanwhile is not taken along. */
export function fadeAway(nodes: readonly Node[], ms: number, delay = 0): void {
  for (const node of nodes) Tween.to<Node>(node, { alpha: 0 }, ms, { delay, replace: true, done: () => node.destroy() });
}
