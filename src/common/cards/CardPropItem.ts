import { ErrorTips } from '../../core/tips/ErrorTips';

/** An attribute of a card, as a screen shows it. `id`: 1 analysis, 2 reason, 3 insight, 4 knowledge. */
export interface CardPropItem {
  id: number;
  num: number;
  /** The value at the level that the player has selected. */
  previewNum?: number;
  /** The value before the upgrade. */
  lastPropNum?: number;
  /** The bonus that a case adds. */
  addPropNum?: number;
}

/**
 * Reads the attributes of a card from a text such as "120,0,95,0". Attributes of 0 are left out. On a developer's machine a message names the
 * card whose text is broken.
 */
export function propsOf(cardAttribute: string, cardId?: number): CardPropItem[] {
  const values = cardAttribute.split(',');
  if (values.length !== 4) ErrorTips.Instance.showErrorTips(`卡牌属性错了 ${cardId ?? cardAttribute}`);
  return values.flatMap((value, i) => {
    const num = Number.parseInt(value);
    return num ? [{ id: i + 1, num }] : [];
  });
}
