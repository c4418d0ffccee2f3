import { Color, defaultFilterVert, Filter, GlProgram, Texture, TexturePool, type FilterSystem, type RenderSurface } from 'pixi.js';
import { SoftFilter } from './SoftFilter';

const fragment = `
in vec2 vTextureCoord;
out vec4 finalColor;
uniform sampler2D uTexture;
uniform sampler2D uLight;
uniform vec4 uColor;

void main(void) {
  vec4 own = texture(uTexture, vTextureCoord);
  float light = min(1.0, texture(uLight, vTextureCoord).a * uColor.a) * (1.0 - own.a);
  finalColor = own + vec4(uColor.rgb, 1.0) * light;
}`;

/** Draws a coloured glow around the node. */
export class GlowFilter extends Filter {
  // With more than two passes the blur would overwrite the input texture.
  private readonly blurring = new SoftFilter(2, 9);

  constructor() {
    super({
      glProgram: GlProgram.from({ vertex: defaultFilterVert, fragment, name: 'glow' }),
      resources: { glow: { uColor: { value: new Float32Array(4), type: 'vec4<f32>' } }, uLight: Texture.EMPTY.source },
      resolution: 'inherit',
    });
  }

  /** `blur` is the size of the glow, as in a text shadow. A `strength` above 1 makes it denser, not wider. */
  set(color: string, blur: number, strength: number): void {
    const [red, green, blue] = new Color(color).toArray();
    const uniforms = this.resources['glow'].uniforms as { uColor: Float32Array };
    uniforms.uColor.set([red!, green!, blue!, strength]);
    this.blurring.reach(blur / 4);
    this.padding = Math.ceil(blur * 1.6);
  }

  override destroy(): void {
    this.blurring.destroy();
    super.destroy();
  }

  override apply(system: FilterSystem, input: Texture, output: RenderSurface, clear: boolean): void {
    const light = TexturePool.getSameSizeTexture(input);
    this.blurring.apply(system, input, light, true);
    this.resources['uLight'] = light.source;
    system.applyFilter(this, input, output, clear);
    this.resources['uLight'] = Texture.EMPTY.source; // the pool may destroy the texture later
    TexturePool.returnTexture(light);
  }
}
