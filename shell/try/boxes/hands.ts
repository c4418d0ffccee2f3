/*
 * Makes a test button for each interactive scene in the table. The table pairs the type of a scene
 * with the words for its caption; the export turns this round, so that the caption becomes the key
 * and the type ends up in the id of the story to load.
 */
import { FormID } from '../../../src/core/ids/FormID';
import { openForm } from '../../../src/core/screens/openForm';

/** A little story for each scene in which her hands have something to do. */
const hands = {
  SLIDE_WIPE: 'an old sign',
  SLIDE_UP_DOWN: 'a slide to the right',
  SLIDE_BOX: 'a slide to the left',
  SLIDE_CUP: 'two glasses',
  SHAKE_TIAOJIU: 'a drink',
  TOUCHTATTER: 'a rag',
  SHAKE_DICE: 'three rounds of dice',
  COOK: 'dumplings',
  TEA: 'tea',
  DRINKCOFFEE: 'coffee',
  MIXCOLOR: 'paint',
  SLIDE_PHONE: 'a phone that rings',
  CALLBACK: 'a missed call',
  DANCE: 'a dance',
  PICKPIC: 'a photograph',
  SENDMESSAGE: 'a chat with answers',
  FOURMESSAGE1: 'a chat from the tables',
  FOURMESSAGE2: 'a chat at night',
  FOURMESSAGE3: 'two messages',
  THREEMESSAGE: 'one message',
  JIANLI: 'three files',
  PASS_WORD_CALC: 'a locked door',
  COMPUTERINPUT: 'a locked computer',
  ATM: 'a cash machine',
  PRY_FLOOR: 'a loose board',
  FEED_CAT_FOOD: 'a bowl to fill',
  PICK_UP_BANK_CARD: 'a card under a bowl',
  KEY_MOVE: 'a key and a paper',
  EVIDENCENOTE: 'a note and a flashlight',
  HOUSTENTRANCE: 'a key in the grass',
  ROOMEXPLORATION: 'a bedroom',
  ROOMEXPLORATIONTWO: 'the other bedroom',
  PET_HOSPITAL_CHOICE: 'two ways to go on',
  COMPUTER_LABORATORY: 'three clues behind the post office',
  ARCHIVES_INFORMATION: 'three clues in the archive',
  EXPRESSPROBLEM: 'nine parcels',
} as const;

/**
 * TEA, for example, gives the row 'Hands: tea', and a tap on it opens LOAD_DRAMA with 'hand_TEA'.
 * The captions are keys, so two scenes with the same words would leave one button, that of the
 * later scene.
 */
export default Object.fromEntries(
  Object.entries(hands).map(([type, what]) => [`Hands: ${what}`, () => openForm(FormID.LOAD_DRAMA, `hand_${type}`)]),
);
