/** 1, also where a file writes it as a text. */
export type Flag = number | string;
export const isOn = (flag: Flag | undefined): boolean => Number(flag) === 1;

/** A place on the stage for one person: in the middle, left, right. */
export type Slot = 0 | 1 | 2;

/** What a step with `isChoiceDialog` is. */
export const ChoiceKind = {
  /** Each answer is a drama of its own. */
  DRAMA: 1,
  MEMORY: 3,
  INTERACTIVE: 4,
  /** Its answers change how the heroes feel. */
  FEELING: 5,
  /** Each answer can be taken once. */
  EXHAUSTIBLE: 6,
  /** Its answers are right or wrong. */
  GRADED: 7,
  NAME_CAT: 20,
  NAME_PLAYER: 21,
} as const;

/**
 * One step of a drama, as its file has it. Everything may be left out. Keys of pictures, sounds and figures are those of their
 * tables; "-1" mostly takes away what an earlier step has brought.
 */
export interface DramaItem {
  // The line
  /** With the places of names: [%NICK%], [%FIRST%], [%LAST%], [%CAT%]. */
  dialogText?: string;
  /** Who speaks, as the name plate shows it; "" is the narrator. A step without it shows no dialogue. */
  roleID?: string;
  /** 1: over the whole stage, without the frame. 2: the step does not bring the frame in. */
  dialogNoFrame?: number;
  /** The step brings the frame in. */
  dialogFrameAnim?: Flag;
  /** The frame goes after this line. */
  dialogFrameEndAnim?: Flag;
  /** A frameless line comes slowly. */
  dreamEnd?: Flag;
  /** How the heroine looks beside her line; "" hides her. */
  roleFace?: string;

  // What is heard
  voiceId?: string;
  /** In seconds. */
  voiceTime?: number;
  music?: string;
  /** The music ends when the dialogue closes. */
  stopMusic?: Flag;
  sounds?: string[];
  /** In frames. */
  soundDelayTimes?: number[];
  /** How often each plays; 0 is endless. */
  soundTimes?: number[];
  stopSounds?: string[];

  // The scene
  scenePic?: string;
  /** Takes the place of the picture without a transition. */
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
  /** The name of a prop that an earlier step has left beside the picture: it fades out, in `value` milliseconds. */
  effect?: string;
  weather?: string;
  weatherWaitTime?: number;

  // The people
  /** A picture, or a figure and what it does: "sp_lin,talk_1". */
  roleImg?: string;
  rolePos?: Slot;
  roleImgW?: number;
  roleImgH?: number;
  roleScale?: number;
  /** Who stays; the others go. */
  roleShowArray?: Slot[];

  // The camera
  action?: string;
  actionValue?: number;
  actionTime?: number;
  actionDelayTime?: number;
  actionChangeImg?: string;
  actionImg?: string;
  actionPic?: string;
  actionPics?: string[];
  /** "1800,720". */
  actionSize?: string;
  actionShowType?: Flag;
  actionPivotX?: number;
  actionPivotY?: number;
  actionPointX?: number;
  actionPointY?: number;
  moveRolePos?: Slot;
  moveRolePivotY?: number;
  /** Under which key the action "STORAGE" remembers a branch on the device. */
  storageKey?: string;
  /** What is said over the pictures of a memory. */
  actionDialogs?: string[];

  // Comic strips: "3,umbrella"
  storyBoardEx?: string;
  storyBoardAction?: string;
  fj_ActionTime?: number;

  // Little scenes for the hands
  hd_active?: string;
  value?: number;
  phone_name?: string;
  messageId?: string;

  // Questions, and where the story goes on
  isChoiceDialog?: number;
  /** "stay,10011;go,10012": the answers with the branches that they lead to. */
  choiceTab?: string;
  choiceEnd?: string;
  /** 1: she has five seconds. Any other number but 0: and silence is remembered as an answer. */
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
  /** The section is complete. */
  chapterEnd?: Flag;
}

/** With its dialogue the scene fades. */
export const endsScene = ({ dialogFrameEndAnim, sceneEndAnim }: DramaItem): boolean => isOn(dialogFrameEndAnim) && isOn(sceneEndAnim);

/** A drama's branches by name; it begins with "drama". */
export type DramaFile = Readonly<Record<string, readonly DramaItem[]>>;

/**
 * What follows a drama; whoever starts one says it. It gets the last step that she has read, and none when she has left before the
 * end.
 */
export type Ended = (last?: DramaItem) => void;

/** A copy to play with: the file keeps its steps as they are. What a file gives as null is not there. */
export const copyOf = (step: DramaItem): DramaItem =>
  JSON.parse(JSON.stringify(step, (_field, value: unknown) => value ?? undefined)) as DramaItem;
