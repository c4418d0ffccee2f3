import type { Texture } from 'pixi.js';
import { solid } from './covering';
import { sidesOf, type Sides } from './geometry';
import { Node } from './Node';
import { Picture } from './Picture';
import { textures, type TextureUser } from './textures';

/**
 * A picture by its path: a member of an atlas or a file of its own. Without a set size it is as large as the picture.
 * Events: `loaded` when the picture has come, `failed` when there is none to wait for.
 */
export class Image extends Node implements TextureUser {
  private readonly art: Picture;
  private mSkin = '';
  private mGrid = '';
  private grid: Sides | undefined = undefined;
  private mTexture: Texture | undefined = undefined;
  /** Tells the size: the texture that shows, or the one that a release has taken, until it is back. */
  private measure: Texture | undefined = undefined;
  /** The path that this image is counted for as a user. */
  private used = '';

  constructor(skin = '') {
    const art = new Picture();
    super(art);
    this.art = art;
    if (skin) this.skin = skin;
  }

  override get runsOn(): boolean {
    return this.spans;
  }

  get skin(): string {
    return this.mSkin;
  }
  set skin(path: string) {
    if (path === this.mSkin) {
      if (this.used && !this.mTexture) textures.use(path, this, this.homeGroup); // it did not come, and is asked for again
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

  /** The texture that shows; a texture can also be given directly, it then stays the giver's. */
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

  /** What shows of the picture: controls whose picture holds several states cut one out. */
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
    else if (this.mSkin) this.fetch(this.measure); // a texture that was given directly stays as it is
  }

  /** Off the stage an image is no user of its picture: a release may take it, and it comes back when the image does. */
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
