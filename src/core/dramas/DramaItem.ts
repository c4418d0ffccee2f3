/** A switch in a drama file: 1 or "1" is on. */
export type Flag = number | string;
export const isOn = (flag: Flag | undefined): boolean => Number(flag) === 1;

/** Position of a person on the stage: middle, left, right. */
export type Slot = 0 | 1 | 2;

/** Kinds of choices, for a step's `isChoiceDialog`. */
export const ChoiceKind = {
  /** A choice in which each answer leads to a branch of the drama. */
  DRAMA: 1,
  MEMORY: 3,
  INTERACTIVE: 4,
  /** A choice whose answers change the affection of the heroes. */
  FEELING: 5,
  /** A choice whose answers can be chosen once each. The question returns until all answers are used. */
  EXHAUSTIBLE: 6,
  /** A choice whose answers are right or wrong. */
  GRADED: 7,
  NAME_CAT: 20,
  NAME_PLAYER: 21,
} as const;

/**
 * One step of a drama file. All fields are optional. Pictures, sounds and figures are named by the keys of their tables; "-1" mostly
 * removes what an earlier step has shown.
 */
export interface DramaItem {
  // The spoken line
  /** The text, with placeholders for names: [%NICK%], [%FIRST%], [%LAST%], [%CAT%]. */
  dialogText?: string;
  /** The speaker on the name plate; "" is the narrator. Without it the step shows no dialogue. */
  roleID?: string;
  /** 1: the text covers the whole stage, without the dialogue frame. 2: the frame does not slide in. */
  dialogNoFrame?: number;
  /** The dialogue frame slides in. */
  dialogFrameAnim?: Flag;
  /** The dialogue frame leaves after this line. */
  dialogFrameEndAnim?: Flag;
  /** A text without a frame appears slowly. */
  dreamEnd?: Flag;
  /** The heroine's expression beside her line; "" hides her. */
  roleFace?: string;

  // Sound
  voiceId?: string;
  /** Length of the voice recording in seconds. */
  voiceTime?: number;
  music?: string;
  /** The music stops when the dialogue closes. */
  stopMusic?: Flag;
  sounds?: string[];
  /** Delay of each sound in frames. */
  soundDelayTimes?: number[];
  /** How often each sound plays; 0 repeats without end. */
  soundTimes?: number[];
  stopSounds?: string[];

  // The scene
  scenePic?: string;
  /** Changes the background without a transition. */
  setBgPic?: string;
  scenePicEff?: Flag;
  whiteMaskSwitch?: Flag;
  showPeople?: Flag;
  picEntracnce?: Flag;
  tempPic?: string;
  particleAnim?: string;
  particleDelayTime?: number;
  particleMirror?: Flag;
  stopParticleAnim?: string;
  particlesId?: string;
  spineAnim?: string;
  frameAnim?: string;
  frameAnimEx?: string;
  frameAnimEx_1?: string;
  effectId?: string;
  /** Name of a prop that an earlier step has left over the background: it fades out in `value` milliseconds. */
  effect?: string;
  weather?: string;
  weatherWaitTime?: number;

  // The people
  /** A picture, or a figure with its animation: "sp_lin,talk_1". */
  roleImg?: string;
  rolePos?: Slot;
  roleImgW?: number;
  roleImgH?: number;
  roleScale?: number;
  /** The positions whose people stay; the others leave. */
  roleShowArray?: Slot[];

  // Effects
  action?: string;
  actionValue?: number;
  actionTime?: number;
  actionDelayTime?: number;
  actionChangeImg?: string;
  actionImg?: string;
  actionPic?: string;
  actionPics?: string[];
  /** Width and height of the action's picture: "1800,720". */
  actionSize?: string;
  actionShowType?: Flag;
  actionPivotX?: number;
  actionPivotY?: number;
  actionPointX?: number;
  actionPointY?: number;
  moveRolePos?: Slot;
  moveRolePivotY?: number;
  /** Key under which the action "STORAGE" stores a branch on the device. */
  storageKey?: string;
  /** Texts over the pictures of a memory. */
  actionDialogs?: string[];

  // Comic strips: number and action, "3,umbrella"
  storyBoardEx?: string;
  storyBoardAction?: string;
  fj_ActionTime?: number;

  // Interactive scenes
  hd_active?: string;
  value?: number;
  phone_name?: string;
  messageId?: string;

  // Choices, and the next drama
  isChoiceDialog?: number;
  /** Answers with the names of their branches: "stay,10011;go,10012". */
  choiceTab?: string;
  choiceEnd?: string;
  /** 1: the choice has a time limit of five seconds. Other numbers but 0: the time-out is stored as an answer too. */
  showCuntDown?: number;
  lookFor?: Flag;
  nextDramaIndex?: string;
  nextDrama?: string;
  netDrama?: string;
  resultDrama?: string;
  choiceDialogResult?: string;
  activeId?: number;

  // The end
  sceneEndAnim?: Flag;
  sceneEndTime?: number;
  giftID?: number;
  /** The section is completed. */
  chapterEnd?: Flag;
}

/** Whether the scene fades out together with its dialogue. */
export const endsScene = ({ dialogFrameEndAnim, sceneEndAnim }: DramaItem): boolean => isOn(dialogFrameEndAnim) && isOn(sceneEndAnim);

/** The branches of a drama by name. The first is "drama". */
export type DramaFile = Readonly<Record<string, readonly DramaItem[]>>;

/** Called when a drama ends, with the last step; without a step when the player has left before the end. */
export type Ended = (last?: DramaItem) => void;

/** A copy that can be changed without touching the file. Fields that are null in the file are left out. */
export const copyOf = (step: DramaItem): DramaItem =>
  JSON.parse(JSON.stringify(step, (_field, value: unknown) => value ?? undefined)) as DramaItem;
