import type { Node } from '../../engine/Node';

type Life = { over: boolean };

/** State of each owner: from its first handler until the owner leaves the stage. */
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

/** Wraps handlers of late events, above all server answers: `NetDao.mail_queryAllEmail({ owner: this, success: this.mailsCame })`. */
export const HandlerRegistry = {
  /** Returns a function that calls the owner's method, and does nothing once the owner has left the stage. */
  create<Owner extends Node, Args extends unknown[], Answer>(owner: Owner, method: (this: Owner, ...args: Args) => Answer) {
    const life = lifeOf(owner);
    return (...args: Args): Answer | undefined => (life.over ? undefined : method.apply(owner, args));
  },
};
