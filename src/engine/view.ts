import { controls, type Controls } from './controls';
import type { List } from './List';
import { Box, type Node } from './Node';

export { everywhere, inTheMiddle, middle } from './Pins';

/**
 * The classes that a scene tree can name as the `runtime` of a control, by their paths. The control is then made from that class and not
 * from the one of its `type`. The module of such a class adds it to this interface, so that the field in the view has the right type.
 */
export interface Runtimes {}

type Same<A, B> = (<T>() => T extends A ? 1 : 2) extends <T>() => T extends B ? 1 : 2 ? true : false;
type Value = number | string | boolean | readonly (number | string)[] | undefined;
/** The properties that a scene tree can set: all writable ones with simple values. */
type Settable<C> = {
  [
    K in keyof C as C[K] extends Value ? (Same<{ [Q in K]: C[K] }, { -readonly [Q in K]: C[K] }> extends true ? K : never) : never
  ]?: Exclude<C[K], undefined>;
};

interface Common {
  /** Name of the node, and of the field in the view that holds it. */
  name?: string;
  /** A name only for `child()`, when a field of this name is not possible. */
  tag?: string;
  /** Named children become fields of this node and not of the view. For parts that a view contains several times. */
  own?: boolean;
  runtime?: keyof Runtimes & string;
  children?: readonly NodeDef[];
}

type Def<Kind extends keyof Controls> = Common & { type: Kind } & Omit<Settable<Controls[Kind]>, 'name'> &
  (Controls[Kind] extends List ? { cell?: NodeDef } : unknown);

/** A node of a scene tree. */
export type NodeDef = { [Kind in keyof Controls]: Def<Kind> }[keyof Controls];

/** The root of a scene tree. */
export type ViewDef = Omit<Def<'Box'>, 'type' | 'name'>;

type ControlOf<D> = D extends { runtime: infer Path extends keyof Runtimes }
  ? Runtimes[Path]
  : D extends { type: infer Kind extends keyof Controls }
    ? D extends { cell: infer C }
      ? List<Cell<C> & Node>
      : Controls[Kind]
    : never;

/** All nodes of a tree as a union type, without the children of nodes with fields of their own. */
type Nodes<D> = D extends { children: readonly (infer C)[] } ? (C extends { own: true } ? C : C | Nodes<C>) : never;
export type Fields<D> = {
  readonly [N in Nodes<D> as N extends { name: infer S extends string } ? S : never]: N extends { own: true }
    ? ControlOf<N> & Fields<N>
    : ControlOf<N>;
};
/** A list cell with its named children as fields. */
export type Cell<D> = ControlOf<D> & Fields<D>;

/** Declares a separate part of a tree, such as a cell, with exact types. */
export const scene = <const T extends NodeDef>(def: T): T => def;

const runtimes = new Map<string, new () => Node>();

/** Registers the classes of `Runtimes`. The compiler reports missing ones. */
export function registerRuntimes(types: { readonly [Path in keyof Runtimes]: new () => Runtimes[Path] }): void {
  for (const [path, type] of Object.entries<new () => Node>(types)) runtimes.set(path, type);
}

/** Base of all views. `created` is called when all nodes exist, before the screen's own constructor continues. */
export class ViewNode extends Box {
  constructor(name = '') {
    super();
    this.name = name;
    this.mouseEnabled = true; // taps must not reach the screen below
  }

  protected created(): void {}

  /** All pictures in the scene tree. */
  get pictures(): readonly string[] {
    return [];
  }
}

export type ViewClass = new (name?: string) => ViewNode;

/** All views by name, for tools and tests. */
export const views = new Map<string, { type: ViewClass; def: ViewDef }>();

/**
 * Creates the base class of a screen: `class BagUI extends View('ui.tasks.BagUI', { … }) {}` has a typed field for each named node. `base`
 * is an optional parent class.
 */
export function View<const T extends ViewDef, Base extends ViewClass = typeof ViewNode>(
  fullName: string,
  def: T,
  base?: Base,
): new (name?: string) => InstanceType<Base> & Fields<T> {
  const Parent: ViewClass = base ?? ViewNode;
  let pictures: string[] | undefined;
  const type = class extends Parent {
    constructor(name?: string) {
      super(name);
      fill(this, def, this);
      this.created();
    }

    override get pictures(): readonly string[] {
      return (pictures ??= skinsOf(def));
    }
  };
  views.set(fullName, { type, def });
  return type as never;
}

/** Builds a tree from a scene file. Its nodes have no fields; use `child()`. */
export function buildScene(def: NodeDef): Node {
  return build(def, undefined);
}

function buildCell(def: NodeDef): Node {
  return build({ ...def, own: true }, undefined);
}

function build(def: NodeDef, root: Node | undefined): Node {
  const Type = def.runtime ? runtimes.get(def.runtime) : controls[def.type];
  if (!Type) throw new Error(`A view names ${def.runtime ?? def.type}, which is not registered.`);
  const node: Node = new Type();
  return fill(node, def, def.own ? node : root);
}

const STRUCTURE = new Set(['type', 'name', 'tag', 'own', 'runtime', 'children', 'cell']);

function fill(node: Node, def: NodeDef | ViewDef, root: Node | undefined): Node {
  for (const [key, value] of Object.entries(def)) {
    if (STRUCTURE.has(key)) continue;
    // Finds misspelt properties, which the compiler does not report. Scene files may contain unknown ones.
    if (root && !(key in node)) throw new Error(`${nameOf(root)}: ${'type' in def ? def.type : 'a view'} has no "${key}".`);
    (node as unknown as Record<string, unknown>)[key] = value;
  }
  if ('cell' in def && def.cell) (node as List).newCell = () => buildCell(def.cell as NodeDef);
  for (const childDef of def.children ?? []) {
    const child = build(childDef, root);
    child.name = childDef.name ?? childDef.tag ?? '';
    node.addChild(child);
    if (childDef.name && root) setField(root, childDef.name, child);
  }
  return node;
}

const nameOf = (node: Node): string => node.name || node.constructor.name;

function setField(root: Node, name: string, child: Node): void {
  if (name in root) throw new Error(`${nameOf(root)}: the name "${name}" is taken by another node or a property. Give it a tag instead.`);
  (root as unknown as Record<string, Node>)[name] = child;
}

function skinsOf(def: NodeDef | ViewDef): string[] {
  const own = 'skin' in def && typeof def.skin === 'string' && def.skin ? [def.skin] : [];
  const cell = 'cell' in def && def.cell ? skinsOf(def.cell) : [];
  return [...new Set([...own, ...cell, ...(def.children ?? []).flatMap(skinsOf)])];
}
