/** Kinds of locks on the story. During an `action` the player can't leave the drama either; during an `anim` the player can. */
export type LockKind = 'action' | 'anim';

/**
 * Locks on the story: as long as there is one, neither taps nor timers continue it. An effect that has to be seen to its end takes a lock
 * when it starts and releases the lock when it ends.
 *
 *   const release = chapter.locks.take('action');
 *   Tween.to(picture, { alpha: 1 }, 1000, { done: () => release() && chapter.goOn() });
 */
export class StoryLocks {
  private readonly taken = new Map<symbol, LockKind>();

  /** Locks the story. The returned function releases the lock, and returns false when that was done before or when the drama has ended. */
  take(kind: LockKind): () => boolean {
    const hold = Symbol(kind);
    this.taken.set(hold, kind);
    return () => this.taken.delete(hold);
  }

  has(kind: LockKind): boolean {
    return [...this.taken.values()].includes(kind);
  }

  /** Releases all locks when the drama ends. */
  clear(): void {
    this.taken.clear();
  }
}
