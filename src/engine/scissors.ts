import {
  ExtensionType,
  extensions,
  Matrix,
  StencilMask,
  type Container,
  type Graphics,
  type Instruction,
  type InstructionSet,
  type RenderTarget,
  type WebGLRenderer,
} from 'pixi.js';

/** A rectangle in pixels from the bottom left corner, as WebGL needs it. */
interface Cutout {
  target: RenderTarget;
  left: number;
  right: number;
  bottom: number;
  top: number;
}

interface CropInstruction extends Instruction {
  /** The rectangle to crop to. Without one, the instruction ends the latest crop. */
  shape?: Graphics;
}

/**
 * Adds cropping with WebGL's scissor test to the renderer. Unlike a stencil mask it costs nothing, but it only works for rectangles that
 * are not rotated.
 */
class Scissors {
  static readonly extension = { type: [ExtensionType.WebGLPipes], name: 'scissors' } as const;
  private readonly cutouts: Cutout[] = [];
  /** The current scissor rectangle. */
  private cutting: Cutout | undefined = undefined;

  constructor(private readonly renderer: WebGLRenderer) {
    const { adaptor } = renderer.renderTarget;
    const start = adaptor.startRenderPass.bind(adaptor);
    // Drawing into another texture, for a filter, is not cropped. Afterwards the crop applies again.
    adaptor.startRenderPass = (target, clear, ...how) => {
      this.cut(undefined);
      if (target.isRoot && clear) this.cutouts.length = 0; // an error in the last frame may have left crop rectangles behind
      start(target, clear, ...how);
      this.cut(this.present);
    };
  }

  push(effect: StencilMask, _container: Container, instructions: InstructionSet): void {
    this.addCrop(instructions, effect.mask as Graphics);
  }

  pop(_effect: StencilMask, _container: Container, instructions: InstructionSet): void {
    this.addCrop(instructions);
  }

  execute({ shape }: CropInstruction): void {
    if (shape) this.cutouts.push(this.cutoutOf(shape));
    else this.cutouts.pop();
    this.cut(this.present);
  }

  destroy(): void {}

  /** Adds an instruction that crops to a shape. Without a shape, the last crop ends. */
  private addCrop(instructions: InstructionSet, shape?: Graphics): void {
    this.renderer.renderPipes.batch.break(instructions);
    const instruction: CropInstruction = { renderPipeId: 'scissors', canBundle: false, ...(shape && { shape }) };
    instructions.add(instruction);
  }

  /** The crop for the current render target. */
  private get present(): Cutout | undefined {
    const last = this.cutouts.at(-1);
    return last?.target === this.renderer.renderTarget.renderTarget ? last : undefined;
  }

  private cut(cutout: Cutout | undefined): void {
    if (cutout === this.cutting) return;
    this.cutting = cutout;
    const { gl } = this.renderer;
    if (!cutout) return gl.disable(gl.SCISSOR_TEST);
    const { left, right, bottom, top } = cutout;
    gl.enable(gl.SCISSOR_TEST);
    gl.scissor(left, bottom, Math.max(0, right - left), Math.max(0, top - bottom));
  }

  /** Converts the shape's corners to pixels, as the shaders do. */
  private cutoutOf(shape: Graphics): Cutout {
    const { renderTarget, globalUniforms } = this.renderer;
    const { renderTarget: target, viewport } = renderTarget;
    const { uProjectionMatrix, uWorldTransformMatrix } = globalUniforms.uniformGroup.uniforms as Record<string, Matrix>;
    const way = Matrix.shared.copyFrom(uProjectionMatrix!).append(uWorldTransformMatrix!).append(shape.groupTransform);
    const { maxX, maxY } = shape.bounds;
    const [x, y] = [way.tx, way.ty];
    const [endX, endY] = [way.a * maxX + way.c * maxY + x, way.b * maxX + way.d * maxY + y];
    const across = (at: number): number => Math.round(viewport.x + ((at + 1) / 2) * viewport.width);
    const floor = target.isRoot ? target.pixelHeight - viewport.height - viewport.y : viewport.y;
    const up = (at: number): number => Math.round(floor + ((at + 1) / 2) * viewport.height);
    const { left, right, bottom, top } = this.present ?? { left: 0, right: Infinity, bottom: 0, top: Infinity };
    return {
      target,
      left: Math.max(left, across(Math.min(x, endX))),
      right: Math.min(right, across(Math.max(x, endX))),
      bottom: Math.max(bottom, up(Math.min(y, endY))),
      top: Math.min(top, up(Math.max(y, endY))),
    };
  }
}

extensions.add(Scissors);

/** Whether a node is not rotated or skewed on the stage, so that the scissor test can be used. */
export function isSquare(node: Container): boolean {
  for (let each: Container | null = node; each; each = each.parent) {
    const { rotation, skew } = each;
    if ((rotation || skew.x || skew.y) && [rotation + skew.y, rotation - skew.x].some(turn => Math.abs(Math.sin(2 * turn)) > 1e-6))
      return false;
  }
  return true;
}
