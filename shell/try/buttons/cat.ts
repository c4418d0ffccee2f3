/*
 * Test buttons for the cat's dialogs and for the two clue screens. The dialogs are called on their
 * instances, the clue screens go through openForm.
 */
import { CatChuyou } from '../../../src/cat/CatChuyou';
import { CatEntrust } from '../../../src/cat/CatEntrust';
import { CatExchangeShop } from '../../../src/cat/CatExchangeShop';
import { FormID } from '../../../src/core/ids/FormID';
import { openForm } from '../../../src/core/screens/openForm';

/**
 * A clue record with full progress and no clues in its list. The background takes the id of the
 * case, so 9 gives 9 for both. The `as const` keeps isLock at the literal 2 instead of any number.
 */
const broken = (caseId: number) => ({ caseId, backgroundId: caseId, culeProcess: 100, isLock: 2 as const, culeList: [] });

export default {
  'Cat: its shop': () => CatExchangeShop.Instance.init(),
  'Cat: where it may go': () => CatChuyou.Instance.init(640, 102),
  'Cat: in no mood for it': () => CatChuyou.Instance.init(120, 101),
  'Cat: leave it to others': () => CatEntrust.Instance.show(1, () => {}),
  'Clues: a story': () => openForm(FormID.CLUESTORY, broken(9), []),
  'Clues: no story yet': () => openForm(FormID.CLUEBREAK, []),
};
