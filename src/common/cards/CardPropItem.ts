import { ErrorTips } from '../../core/tips/ErrorTips';

/** One attribute of a card, as a screen shows it: 1 is analysis, 2 reason, 3 insight, 4 knowledge. */
export interface CardPropItem {
  id: number;
  num: number;
  /** At the level that she is about to choose. */
  previewNum?: number;
  /** Before the card grew. */
  lastPropNum?: number;
  /** What else counts for it in a case. */
  addPropNum?: number;
}

/** Reads "120,0,95,0". An attribute that is 0 is one that the card lacks. */
export function propsOf(cardAttribute: string): CardPropItem[] {
  const values = cardAttribute.split(',');
  if (values.length !== 4) ErrorTips.Instance.showErrorTips(`卡牌属性错了 ${cardAttribute}`);
  return values.flatMap((value, i) => (value === '0' ? [] : [{ id: i + 1, num: Number.parseInt(value) }]));
}
