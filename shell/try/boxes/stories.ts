/*
 * Test buttons that open stories by fixed ids. Branches, cards and dates have loading screens of
 * their own, with other arguments than the plain story screen takes.
 */
import { FormID } from '../../../src/core/ids/FormID';
import { openForm } from '../../../src/core/screens/openForm';

export default {
  'Story: chapter 1': () => openForm(FormID.LOAD_DRAMA, '100'),
  'Story: his branch': () => openForm(FormID.LOAD_BRANCH_DRAMA, '1_1_1', 1, 1),
  'Story: a card': () => openForm(FormID.LOAD_CARD_DRAMA, 'card_1_1', 1),
  'Story: everything': () => openForm(FormID.LOAD_DRAMA, 'everything'),
  'Story: all hands': () => openForm(FormID.LOAD_DRAMA, 'hands'),
  'Story: a date': () => openForm(FormID.LOAD_FUYUE_DRAMA, 'fuyue_1_1_1'),
};
