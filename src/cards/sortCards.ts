import type { Button } from '../engine/Button';
import type { Image } from '../engine/Image';
import type { UserCardDTO } from '../net/answers/card';

type Key = 'cardQuality' | 'level';

const folder = 'chuyouNew/heroFoster/cardOperation';

/** What the two sort buttons above a grid of cards say. They say it for the whole run, also when the screen was away. */
export class CardSort {
  private key: Key = 'cardQuality';
  private readonly highFirst = { cardQuality: true, level: true };

  constructor(private readonly buttons: Readonly<Record<Key, Button>>) {}

  /** A tap turns the order round, also when it only changes to this key. */
  turn(key: Key): void {
    this.highFirst[key] = !this.highFirst[key];
    this.key = key;
    this.updateSiftArrow();
  }

  updateSiftArrow(): void {
    for (const key of ['cardQuality', 'level'] as const) {
      const button = this.buttons[key];
      const isActive = key === this.key;
      const arrow = button.child('img_arrow') as Image;
      button.selected = isActive;
      arrow.skin = isActive ? `${folder}/arrow_${this.highFirst[key] ? 'up' : 'down'}.png` : '';
    }
  }

  /** Cards that are equal in the key keep their order. */
  sortCardArray(cards: UserCardDTO[]): void {
    const { key } = this;
    const way = this.highFirst[key] ? -1 : 1;
    cards.sort((a, b) => way * (a[key] - b[key]));
  }
}
