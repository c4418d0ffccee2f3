/**
 * Makes the files of the prologue from its section. The prologue has a player of its own: the heroine looks round a room and taps four
 * things. Each of them has two files, one for when the heroine looks at this thing first.
 */
import type { DramaFile, DramaItem } from '../../src/core/dramas/DramaItem';
import type { PrefaceItem } from '../../src/drama/preface/PrefaceItem';
import type { Line, Option, Section, Speech } from './screenplay';
import { Script } from './Script';
import { voiceOf } from './voices';

const silent = { roleID: '', dialogText: '' };
const room = 'scene_moon_room_night_clear';

/** The heroine wakes up and sees the ceiling. */
const waking: PrefaceItem = { scenePic: 'sushetianhuaban', action: 'SUSHE_WAKEUP', closeBlackFrame: 0, dialogNoFrame: 2 };

/** Glass breaks when the heroine pushes the door. */
const breaking: PrefaceItem = {
  scenePic: 'black',
  particleAnim: 'boli',
  dialogNoFrame: 1,
  dialogFrameEndAnim: '1',
  autoPlay: 1,
  autoPlayTime: 1000,
};

/** The blurred room, as the background of a memory. */
const blurredRoom = 'lishijie_mohu';

/**
 * The four things in the room: the file, the number, the hero of the memory, the picture seen close up, what the player does there, and the
 * option of the last question.
 */
const things = [
  { file: '9', visit: 1, who: '顾清晏', seen: 'preface_shards', action: 'DEBRIS', offer: { key: '24', text: 'ChoiceDialog_rjb' } },
  {
    file: '5',
    visit: 2,
    who: '陆小川',
    seen: 'preface_gallery',
    action: 'PICTURE_1',
    turned: 'preface_painting',
    offer: { key: '25', text: 'ChoiceDialog_gh' },
  },
  {
    file: '1',
    visit: 3,
    who: '林知远',
    seen: 'preface_book',
    action: 'SLIDE_LEFT',
    turned: 'book_2',
    offer: { key: '26', text: 'ChoiceDialog_hxj' },
  },
  { file: '13', visit: 4, who: '秦朔', seen: 'flower_1', action: 'FLOWER_CHANGE', offer: { key: '27', text: 'ChoiceDialog_qwh' } },
] as const;

interface Prologue {
  /** The drama files, by their names without "preface_drama_". */
  files: Record<string, DramaFile>;
  texts: Record<string, string>;
}

export function prologueOf(section: Section): Prologue {
  const branchOf = (name: string) => section.branches.find(({ key }) => key === name);
  const play = (file: string, ...names: string[]): DramaItem[] =>
    stepsOf(
      section,
      (names.length ? names : [file]).flatMap(name => branchOf(name)?.lines ?? []),
      file,
    );
  const [push, ...before] = play('14');
  const files: Record<string, PrefaceItem[]> = {
    '0_1': [...play('0_1'), { ...silent, dragLsj: 2 }],
    finish_exit: [
      ...play('finish_exit').map(step => without(step, ['scenePic'])),
      { isChoiceDialog: 10, choiceTab: exitOf(branchOf('finish_exit')?.question ?? []) },
    ],
    14: [{ ...push, ...breaking }, ...before, { nextDramaIndex: 'preface_drama_23' }],
    30: [
      ...stepsOf(section, section.branches.find(({ joins }) => joins)?.lines ?? [], '30'),
      { ...silent, action: 'PREFACE_END' },
      { isSubmit: 1 },
    ],
  };
  for (const thing of things) {
    const { file, visit } = thing;
    const memoryIn = (name: string): DramaItem[] => backFrom(approach(play(name, name, `${file}+`), thing), visit);
    files[file] = memoryIn(file);
    files[`${file}_first`] = memoryIn(`${file}_first`);
  }
  const offers = branchOf('14')?.question ?? [];
  const offerOf = (key: string): string => `${offers.find(option => option.key === key)?.label ?? key},preface_drama_${key};`;
  files['23'] = [
    {
      isChoiceDialog: 1,
      siftChoice: 1,
      choiceTab: offers
        .map(({ key }) => offerOf(key))
        .join('')
        .slice(0, -1),
    },
  ];
  for (const { offer } of things) {
    const [first, ...rest] = play(offer.key);
    const remembers = { action: 'STORAGE', storageKey: 'preface', actionChangeImg: `preface_${offer.key}` };
    files[offer.key] = [{ ...first, ...remembers }, ...rest, { nextDramaIndex: 'preface_drama_30' }];
  }
  return {
    files: Object.fromEntries(Object.entries(files).map(([name, drama]) => [name, { drama: closed(drama) }])),
    texts: Object.fromEntries(things.map(({ offer }) => [offer.text, offerOf(offer.key)])),
  };
}

/** The options at the door. Only the first one leads out; an empty key stays in the room. */
const exitOf = (options: readonly Option[]): string =>
  options.map(({ key, label }) => `${label},${key === '14' ? 'preface_drama_14' : ''}`).join(';');

/** Begins a memory with a close-up of the object and the player's interaction with it. */
function approach([first, ...steps]: DramaItem[], { seen, action, ...thing }: (typeof things)[number]): DramaItem[] {
  const begins = { ...first, scenePic: seen };
  const hand = { ...silent, action };
  // the page of the book is turned, or the heroine goes nearer to the painting
  if ('turned' in thing) return [begins, hand, { ...steps[0], scenePic: thing.turned, scenePicEff: 1 }, ...steps.slice(1)];
  // the music plays on until the memory begins
  const memory = steps.findIndex(({ scenePic }) => scenePic);
  const { stopMusic } = steps[memory - 1]!;
  const before = steps.slice(0, memory).map(step => without(step, ['stopMusic']));
  return [begins, ...before, { ...hand, ...(stopMusic && { stopMusic, dialogFrameEndAnim: '1' }) }, ...steps.slice(memory)];
}

/** Leads back into the room. A last step without text is merged with the step back, or the player would have to tap a silent picture. */
function backFrom(steps: DramaItem[], visit: number): PrefaceItem[] {
  const last = steps.at(-1)!;
  const back = { ...silent, action: 'SHOW_LSJ', saveNode: visit, dragLsj: 1 };
  if (last.dialogText || last.action) return [...sceneOf(steps), back];
  return [...sceneOf(steps.slice(0, -1)), { ...without(last, ['roleShowArray', 'scenePic']), ...back }];
}

/** Closes the scene with its last line, and ends the rain. */
function sceneOf(steps: DramaItem[]): DramaItem[] {
  const last = steps.at(-1)!;
  return [...steps.slice(0, -1), { ...last, dialogFrameEndAnim: '1', sceneEndAnim: '1', weather: last.weather ?? 'STOP_RAIN' }];
}

/** The voices of a memory: the stranger in it speaks with the voice of the hero. */
function voicesIn(name: string): (speech: Speech) => DramaItem {
  const stranger = things.find(({ file }) => file === name.replace('_first', ''))?.who;
  const speak = voiceOf(`preface_drama_${name}`);
  return speech => speak(speech.who === '？？？' && stranger ? { ...speech, who: stranger } : speech);
}

function stepsOf({ id, file, title }: Section, lines: Line[], name: string): DramaItem[] {
  const branch = { key: '', isDead: true, joins: false, lines, question: [] };
  let scene = blurredRoom;
  return new Script({ id, file, title, texts: {}, branches: [branch] }, { voiceOf: voicesIn(name) }).drama['drama']!.flatMap(step => {
    const { hd_active, storyBoardEx } = step;
    if (hd_active === 'NAME_CAT') return [{ isChoiceDialog: 2 }];
    if (hd_active === 'NAME_HER') return [{ isChoiceDialog: 21 }];
    const line = without(step, ['storyBoardEx', 'storyBoardAction', 'fj_ActionTime', 'roleFace']);
    if (line.dialogText) line.dialogText = line.dialogText.replaceAll('[%NICK%]', '[%NICK_EX%]');
    // Objects fill the stage in the prologue, without roles. The scene comes back afterwards.
    scene = line.scenePic ?? scene;
    if (storyBoardEx === '-1') line.scenePic = scene;
    else if (storyBoardEx) Object.assign(line, { scenePic: `cg_${storyBoardEx.replace(/^3,thing_|_aside$/g, '')}`, roleShowArray: [] });
    if (line.scenePic?.startsWith('wakeupscene_ceiling')) return [{ ...without(line, ['dialogFrameAnim']), ...waking }];
    if (line.action === 'PIVOT_SCALE') return [without(line, ['action', 'actionPivotX', 'actionPivotY', 'actionValue', 'actionTime'])];
    // Shakes the picture when the room, which falls with the heroine in it, arrives.
    return line.scenePic === room ? [{ ...silent, action: 'SHAKE_BG' }, without(line, ['scenePic', 'scenePicEff'])] : [line];
  });
}

/** Hides the dialogue box before a step without text. Sounds that the next step would stop are stopped with the line before. */
const closed = (steps: readonly PrefaceItem[]): PrefaceItem[] =>
  steps.map((step, i) => {
    const next = steps[i + 1];
    const { stopSounds } = next ?? {};
    const line = without(step, ['stopSounds']);
    return next?.dialogText && !stopSounds ? line : { ...line, dialogFrameEndAnim: '1', ...(stopSounds && { stopSounds }) };
  });

const without = (step: DramaItem, fields: readonly (keyof DramaItem)[]): DramaItem =>
  Object.fromEntries(Object.entries(step).filter(([field]) => !fields.includes(field as keyof DramaItem)));
