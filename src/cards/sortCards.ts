import type { Button } from '../engine/Button';
import type { Image } from '../engine/Image';
import type { UserCardDTO } from '../net/answers/card';

type Key = 'cardQuality' | 'level';

const folder = 'chuyouNew/heroFoster/cardOperation';

/** The order of a grid of cards, chosen with two buttons above. The order is kept until the game is closed. */
export class CardSort {
  private key: Key = 'cardQuality';
  private readonly highFirst = { cardQuality: true, level: true };

  constructor(private readonly buttons: Readonly<Record<Key, Button>>) {}

  /** Sorts by this key, and reverses its order with each tap. */
  toggle(key: Key): void {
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

  /** Sorts the cards. Those with equal keys keep their order. */
  sortCardArray(cards: UserCardDTO[]): void {
    const { key } = this;
    const way = this.highFirst[key] ? -1 : 1;
    cards.sort((a, b) => way * (a[key] - b[key]));
  }
}
