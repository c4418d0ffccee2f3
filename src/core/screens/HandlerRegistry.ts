import type { Node } from '../../engine/Node';

type Life = { over: boolean };

/** The current life of each owner: it begins with its first handler and ends when the owner leaves the stage. */
const lives = new WeakMap<Node, Life>();

function end(this: Node): void {
  const life = lives.get(this);
  if (life) life.over = true;
  lives.delete(this);
  this.off('undisplay', this, end);
  this.off('removed', this, end);
}

function lifeOf(owner: Node): Life {
  let life = lives.get(owner);
  if (life) return life;
  lives.set(owner, (life = { over: false }));
  owner.on('undisplay', owner, end);
  owner.on('removed', owner, end);
  return life;
}

/** For what comes late, above all the answers of the server: `NetDao.queryMail({ owner: this, success: this.mailCame })`. */
export const HandlerRegistry = {
  /** A function that calls the owner's method until the owner leaves the display, and then does nothing for good. */
  create<Owner extends Node, Args extends unknown[], Answer>(owner: Owner, method: (this: Owner, ...args: Args) => Answer) {
    const life = lifeOf(owner);
    return (...args: Args): Answer | undefined => (life.over ? undefined : method.apply(owner, args));
  },
};
