import type { Texture } from 'pixi.js';

/** A control that shows a picture. */
export interface TextureUser {
  /** The picture has come; undefined when there is none under this path. */
  textureReady(path: string, texture: Texture | undefined): void;
}

/**
 * The pictures by path, each with the controls on the stage that show it. A release takes a picture from the memory only when
 * nobody shows it; whoever shows it later makes it load again.
 */
export interface TextureStore {
  /** Counts the user and answers through `textureReady`, at once when the picture is there. Loads it otherwise, alone or with its atlas. */
  use(path: string, user: TextureUser, group?: string): void;
  leave(path: string, user: TextureUser): void;
  /** The picture if it is loaded now. */
  peek(path: string): Texture | undefined;
}
