/** An `action` also keeps the player from leaving; an animation (`anim`) does not. */
export type HoldKind = 'action' | 'anim';

/**
 * Who holds the story, and who lets it go. Whatever must be seen to its end before a tap or a timer may lead on takes a hold when it
 * begins and lets it go when it is over. Nobody else can let go for it, and nobody has to remember to.
 *
 *   const letGo = chapter.holds.take('action');
 *   Tween.to(picture, { alpha: 1 }, 1000, { done: () => letGo() && chapter.goOn() });
 */
export class Holds {
  private readonly taken = new Map<symbol, HoldKind>();

  /** The answer lets go. It says whether that still matters to anybody: not twice, and not when the drama is over. */
  take(kind: HoldKind): () => boolean {
    const hold = Symbol(kind);
    this.taken.set(hold, kind);
    return () => this.taken.delete(hold);
  }

  has(kind: HoldKind): boolean {
    return [...this.taken.values()].includes(kind);
  }

  /** The drama is over. */
  clear(): void {
    this.taken.clear();
  }
}
