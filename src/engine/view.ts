import { controls, type Controls } from './controls';
import type { List } from './List';
import { Box, type Node } from './Node';

export { everywhere, inTheMiddle, middle } from './Pins';

/**
 * Classes that a scene tree names by their source path; a control with such a path is built as that class, whatever kind it
 * declares. A module that brings one adds it to this interface, so that the view's field has its type.
 */
export interface Runtimes {}

type Same<A, B> = (<T>() => T extends A ? 1 : 2) extends <T>() => T extends B ? 1 : 2 ? true : false;
type Value = number | string | boolean | readonly (number | string)[] | undefined;
/** What a scene tree may set of a control: its plain, writable values. */
type Settable<C> = {
  [
    K in keyof C as C[K] extends Value ? (Same<{ [Q in K]: C[K] }, { -readonly [Q in K]: C[K] }> extends true ? K : never) : never
  ]?: Exclude<C[K], undefined>;
};

interface Common {
  /** The node's name; also the name of the view's field that holds it. */
  name?: string;
  /** A name for look-ups by `child()` only, where a field of this name would be in the way. */
  tag?: string;
  /** Named children become fields of this node instead of the view: for sub-trees that stand several times in a view. */
  own?: boolean;
  runtime?: keyof Runtimes & string;
  children?: readonly NodeDef[];
}

type Def<Kind extends keyof Controls> = Common & { type: Kind } & Omit<Settable<Controls[Kind]>, 'name'> &
  (Controls[Kind] extends List ? { cell?: NodeDef } : unknown);

/** One node of a scene tree. */
export type NodeDef = { [Kind in keyof Controls]: Def<Kind> }[keyof Controls];

/** The top of a view's scene tree: a box with a size. */
export type ViewDef = Omit<Def<'Box'>, 'type' | 'name'>;

type ControlOf<D> = D extends { runtime: infer Path extends keyof Runtimes }
  ? Runtimes[Path]
  : D extends { type: infer Kind extends keyof Controls }
    ? D extends { cell: infer C }
      ? List<Cell<C> & Node>
      : Controls[Kind]
    : never;

/** A node and its descendants as one union; what has fields of its own is not entered. */
type Nodes<D> = D extends { children: readonly (infer C)[] } ? (C extends { own: true } ? C : C | Nodes<C>) : never;
export type Fields<D> = {
  readonly [N in Nodes<D> as N extends { name: infer S extends string } ? S : never]: N extends { own: true }
    ? ControlOf<N> & Fields<N>
    : ControlOf<N>;
};
/** A list's cell: a node whose named children are its fields. */
export type Cell<D> = ControlOf<D> & Fields<D>;

/** Keeps the exact names of a tree that stands alone: a cell, or a part that several views share. */
export const scene = <const T extends NodeDef>(def: T): T => def;

const runtimes = new Map<string, new () => Node>();

/** Every class that a module has added to `Runtimes`: the compiler names the one that is forgotten. */
export function registerRuntimes(types: { readonly [Path in keyof Runtimes]: new () => Runtimes[Path] }): void {
  for (const [path, type] of Object.entries<new () => Node>(types)) runtimes.set(path, type);
}

/** The base of all views. `created` runs when the tree stands and its fields are set, before the constructors of the screen go on. */
export class ViewNode extends Box {
  constructor(name = '') {
    super();
    this.name = name;
    this.mouseEnabled = true; // a screen does not let taps through to the one below it
  }

  protected created(): void {}

  /** All pictures that the view shows when it opens. */
  get pictures(): readonly string[] {
    return [];
  }
}

export type ViewClass = new (name?: string) => ViewNode;

/** Every view by its full dotted name, with its tree: tools and tests build them all. */
export const views = new Map<string, { type: ViewClass; def: ViewDef }>();

/**
 * The base class of a screen: `class BagUI extends View('ui.tasks.BagUI', { … }) {}` has a typed field for every named node.
 * A view that lives as screens do gives the base class as third argument.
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

/** Builds a tree that is not known when the program is written: a scene file. Its nodes are found with `child()`. */
export function buildScene(def: NodeDef): Node {
  return build(def, undefined);
}

/** Builds a list's cell. */
export function buildCell(def: NodeDef): Node {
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
    // The compiler lets a misspelt one through. A scene file may know more than this program does.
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
