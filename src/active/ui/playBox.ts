import { main } from '../../common/ui/parts/wholeStage';

/** The picture area of a scene. `begin` of `LittleScene` enlarges it until it covers the stage, like the story's pictures. */
export { main };
/** The area of a large object, such as a phone. It keeps its size on a wide stage, so that the whole object is seen. */
export const overStory = { ...main, name: 'overStory' } as const;
/** The middle of the picture area, which is visible on every stage. Everything that the player touches lies in it. */
export const playBox = { type: 'Box', x: 140, width: 1280, height: 720 } as const;
/** The light behind a thing that can be touched. */
export const light = { type: 'Image', alpha: 0, mouseEnabled: false } as const;
