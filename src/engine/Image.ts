import type { Texture } from 'pixi.js';
import { solid } from './covering';
import { sidesOf, type Sides } from './geometry';
import { Node } from './Node';
import { Picture } from './Picture';
import { textures, type TextureUser } from './textures';

/**
 * Shows a picture: a member of an atlas or a single file. Without a set size it has the size of the picture. Events: `loaded`, and `failed`
 * when the picture can't be loaded.
 */
export class Image extends Node implements TextureUser {
  private readonly art: Picture;
  private mSkin = '';
  private mGrid = '';
  private grid: Sides | undefined = undefined;
  private mTexture: Texture | undefined = undefined;
  /** Texture that determines the size: the visible one, or after a release the last one. */
  private measure: Texture | undefined = undefined;
  /** The path for which this image is registered as a user. */
  private used = '';

  constructor(skin = '') {
    const art = new Picture();
    super(art);
    this.art = art;
    if (skin) this.skin = skin;
  }

  override get isBackdrop(): boolean {
    return this.spans;
  }

  get skin(): string {
    return this.mSkin;
  }
  set skin(path: string) {
    if (path === this.mSkin) {
      if (this.used && !this.mTexture) textures.use(path, this, this.homeGroup); // tries a failed picture again
      return;
    }
    this.mSkin = path;
    this.fetch(undefined);
  }

  /** Nine-slice borders "top,right,bottom,left". */
  get sizeGrid(): string {
    return this.mGrid;
  }
  set sizeGrid(grid: string) {
    this.mGrid = grid;
    this.grid = sidesOf(grid);
    this.draw();
  }

  /** The visible texture. A texture that is set directly still belongs to the caller. */
  get texture(): Texture | undefined {
    return this.mTexture;
  }
  set texture(texture: Texture | undefined) {
    this.giveBack();
    this.mSkin = '';
    this.setTexture(texture, texture);
  }

  textureReady(path: string, texture: Texture | undefined): void {
    if (path !== this.mSkin) return;
    this.setTexture(texture, texture ?? this.measure);
    this.event(texture ? 'loaded' : 'failed');
  }

  override get isSolid(): boolean {
    return this.mTexture !== undefined && solid.has(this.mTexture);
  }

  override destroy(): void {
    this.giveBack();
    super.destroy();
  }

  /** The visible part of the picture, for controls whose picture contains several states. */
  protected partOf(texture: Texture): Texture {
    return texture;
  }

  protected override contentWidth(): number {
    return this.measure ? this.partOf(this.measure).orig.width : 0;
  }
  protected override contentHeight(): number {
    return this.measure ? this.partOf(this.measure).orig.height : 0;
  }

  protected override sized(): void {
    super.sized();
    this.draw();
  }

  protected override shown(displayed: boolean): void {
    if (!displayed) this.giveBack();
    else if (this.mSkin) this.fetch(this.measure); // a texture that was set directly stays
  }

  /**
   * Loads the picture and registers the image as its user. Images that are not on the stage don't count, so their pictures can be released.
   */
  private fetch(measure: Texture | undefined): void {
    this.giveBack();
    const texture = this.mSkin ? textures.peek(this.mSkin) : undefined;
    this.setTexture(texture, texture ?? measure);
    if (!this.mSkin || !this.displayed) return;
    this.used = this.mSkin;
    textures.use(this.mSkin, this, this.homeGroup);
  }

  private giveBack(): void {
    if (!this.used) return;
    const path = this.used;
    this.used = '';
    textures.leave(path, this);
  }

  private setTexture(texture: Texture | undefined, measure: Texture | undefined): void {
    if (texture === this.mTexture && measure === this.measure) return;
    this.mTexture = texture;
    this.measure = measure;
    this.contentResized();
    this.draw();
  }

  protected draw(): void {
    const { mTexture: texture, width, height, grid } = this;
    this.art.draw(texture && this.partOf(texture), { width, height, grid });
    this.redraw();
  }
}
