import { everywhere, type NodeDef } from '../../../engine/view';

/** The content of a tab, in the `ViewStack` of its screen. */
export const page = <const Parts extends readonly NodeDef[]>(index: number, ...children: Parts) =>
  ({ type: 'Box', tag: `item${index}`, ...everywhere, mouseThrough: true, children }) as const;
