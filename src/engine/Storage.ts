/** Stores texts by key in the browser. If the browser refuses, they are kept until the page closes. */
class Storage {
  private readonly unstored = new Map<string, string>();
  private refused = false;

  get(key: string): string | undefined {
    return this.unstored.get(key) ?? this.try(store => store.getItem(key)) ?? undefined;
  }

  set(key: string, value: string): void {
    this.unstored.set(key, value);
    this.try(store => {
      store.setItem(key, value);
      this.unstored.delete(key);
    });
  }

  remove(key: string): void {
    this.unstored.delete(key);
    this.try(store => store.removeItem(key));
  }

  /** The browser throws an error in a private window at any access, and when the storage is full. */
  private try<Result>(act: (store: globalThis.Storage) => Result): Result | undefined {
    try {
      return typeof window === 'undefined' ? undefined : act(window.localStorage);
    } catch (error) {
      if (!this.refused) console.warn('the browser stores nothing, so settings last only until the page closes:', error);
      this.refused = true;
      return undefined;
    }
  }
}

export const storage = new Storage();
