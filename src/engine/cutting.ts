import {
  defaultFilterVert,
  Filter,
  GlProgram,
  Matrix,
  Mesh,
  MeshGeometry,
  Shader,
  Texture,
  type FilterSystem,
  type RenderSurface,
} from 'pixi.js';
import type { Picture } from './Picture';

/** Shader code that finds a point of a picture in its texture, with size, nine-slice borders and trimmed edges. */
const pick = `
float along(float at, float size, float whole, float first, float last) {
  float fit = min(1.0, size / max(first + last, 0.001));
  if (at < first * fit) return at / fit;
  if (at > size - last * fit) return whole - (size - at) / fit;
  return first + (at - first * fit) * (whole - first - last) / max(size - (first + last) * fit, 0.001);
}

vec4 pick(sampler2D art, vec4 how[4], vec2 at) {
  vec4 size = how[0];
  vec4 grid = how[1];
  vec4 part = how[2];
  vec4 place = how[3];
  vec2 texel = vec2(along(at.x, size.x, size.z, grid.w, grid.y), along(at.y, size.y, size.w, grid.x, grid.z)) - part.xy;
  if (texel.x < 0.0 || texel.y < 0.0 || texel.x > part.z || texel.y > part.w) return vec4(0.0);
  return texture(art, (place.xy + clamp(texel, vec2(0.5), part.zw - 0.5)) * place.zw);
}

uniform sampler2D uMask;
uniform vec4 uMaskHow[4];
uniform float uMaskAlpha;

float cut(vec2 at) {
  vec2 edge = clamp(min(at, uMaskHow[0].xy - at) + 0.5, 0.0, 1.0); // smooths the edges of a rotated mask
  return pick(uMask, uMaskHow, at).a * edge.x * edge.y * uMaskAlpha;
}`;

const maskUniforms = () => ({
  uMaskHow: { value: new Float32Array(16), type: 'vec4<f32>' as const, size: 4 },
  uMaskAlpha: { value: 1, type: 'f32' as const },
  uToMask: { value: new Matrix(), type: 'mat3x3<f32>' as const },
});

type MaskNumbers = { uMaskHow: Float32Array; uMaskAlpha: number; uToMask: Matrix };

const numbersOf = <Numbers>(shader: Shader): Numbers => shader.resources['cutting'].uniforms as Numbers;

function takeMask(shader: Shader, mask: Picture): MaskNumbers {
  const numbers = numbersOf<MaskNumbers>(shader);
  mask.describe(numbers.uMaskHow);
  numbers.uMaskAlpha = mask.alpha;
  shader.resources['uMask'] = mask.art.source;
  return numbers;
}

const square = new MeshGeometry({ positions: new Float32Array([0, 0, 1, 0, 1, 1, 0, 1]), indices: new Uint32Array([0, 1, 2, 0, 2, 3]) });

/** Draws a picture with another picture as its mask, in a single draw call. */
export class MaskedPicture extends Mesh<MeshGeometry, Shader> {
  constructor() {
    const uniforms = { ...maskUniforms(), uArtHow: { value: new Float32Array(16), type: 'vec4<f32>' as const, size: 4 } };
    super({
      geometry: square,
      shader: new Shader({
        glProgram: GlProgram.from({
          name: 'cut-picture',
          preferredFragmentPrecision: 'highp',
          vertex: `
            in vec2 aPosition;
            out vec2 vAt;
            out vec2 vMaskAt;
            out vec4 vColor;
            uniform mat3 uProjectionMatrix;
            uniform mat3 uWorldTransformMatrix;
            uniform mat3 uTransformMatrix;
            uniform vec4 uWorldColorAlpha;
            uniform vec4 uColor;
            uniform vec4 uArtHow[4];
            uniform mat3 uToMask;

            void main(void) {
              gl_Position = vec4((uProjectionMatrix * uWorldTransformMatrix * uTransformMatrix * vec3(aPosition, 1.0)).xy, 0.0, 1.0);
              vAt = aPosition * uArtHow[0].xy;
              vMaskAt = (uToMask * vec3(vAt, 1.0)).xy;
              vColor = uColor * uWorldColorAlpha;
            }`,
          fragment: `
            in vec2 vAt;
            in vec2 vMaskAt;
            in vec4 vColor;
            out vec4 finalColor;
            uniform sampler2D uArt;
            uniform vec4 uArtHow[4];
            ${pick}

            void main(void) {
              finalColor = pick(uArt, uArtHow, vAt) * vColor * cut(vMaskAt);
            }`,
        }),
        resources: { cutting: uniforms, uArt: Texture.EMPTY.source, uMask: Texture.EMPTY.source },
      }),
    });
  }

  override destroy(): void {
    this.shader?.destroy(); // frees the textures
    super.destroy();
  }

  /** Updates the mask's position, size and picture. Called before each frame. The mask is a child of the picture. */
  follow(picture: Picture, mask: Picture): void {
    const shader = this.shader!;
    const { uToMask } = takeMask(shader, mask);
    const { x, y } = picture.begin;
    mask.updateLocalTransform();
    uToMask.copyFrom(mask.localTransform).invert().translate(-mask.begin.x, -mask.begin.y);
    uToMask.translate(uToMask.a * x + uToMask.c * y, uToMask.b * x + uToMask.d * y);
    const { uArtHow } = numbersOf<{ uArtHow: Float32Array }>(shader);
    picture.describe(uArtHow);
    shader.resources['uArt'] = picture.art.source;
    this.position.set(x, y);
    this.scale.set(uArtHow[0], uArtHow[1]);
  }
}

/** A filter that masks a node and its children with a picture. */
export class MaskFilter extends Filter {
  constructor(private readonly mask: Picture) {
    super({
      glProgram: GlProgram.from({
        name: 'cut',
        preferredFragmentPrecision: 'highp',
        vertex: defaultFilterVert,
        fragment: `
          in vec2 vTextureCoord;
          out vec4 finalColor;
          uniform sampler2D uTexture;
          uniform mat3 uToMask;
          ${pick}

          void main(void) {
            finalColor = texture(uTexture, vTextureCoord) * cut((uToMask * vec3(vTextureCoord, 1.0)).xy);
          }`,
      }),
      resources: { cutting: maskUniforms(), uMask: Texture.EMPTY.source },
      resolution: 'inherit',
    });
  }

  override apply(system: FilterSystem, input: Texture, output: RenderSurface, clear: boolean): void {
    const { mask } = this;
    const { uToMask } = takeMask(this, mask);
    const { width, height } = mask.texture.orig;
    // Converts texture coordinates to points.
    system.calculateSpriteMatrix(uToMask, mask).scale(width, height).translate(-mask.begin.x, -mask.begin.y);
    system.applyFilter(this, input, output, clear);
  }
}
