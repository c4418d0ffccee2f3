import type { DramaItem } from '../../src/core/dramas/DramaItem';
import { showingHer } from '../pictures/stories/showingHer';
import { places } from '../pictures/stories/places';
import { interactiveSceneOf } from './interactiveScenes';
import { endsOf } from './branches';
import type { Branch, Direction, Line, Section, Speech } from './screenplay';
import { companyIn, RolesOnStage } from './RolesOnStage';
import { cameras, clothes, gestures, hours, isRole, moods, transitions, unseen, voices, weatherEffects, weathers } from './words';

/** The state of the stage at a point of the story. It doesn't depend on the branch by which the player has come. */
interface StageState {
  roles: RolesOnStage;
  scene: string;
  /** What an interactive scene has left in the background. */
  prop?: string | undefined;
  weather: string | undefined;
  /** Ids of the looping sounds that are playing. */
  loops: string[];
  /** Ids of the looping sounds that belong to the place, such as rain. They end when the story leaves it. */
  ambience: readonly string[];
}

interface Options {
  /** Returns the voice fields of a line. Only a few stories have voices. */
  voiceOf?: (speech: Speech) => DramaItem;
  /** Options of branch stories that a later line asks about. The server itself remembers only options of the main story. */
  remembered?: ReadonlySet<string>;
  /** The music of a section that names none. */
  music?: string | undefined;
}

const jump = (branch: string): DramaItem => ({ nextDrama: `${branch},${branch}` });
/** The full id of an option. Ids with two digits belong to the prologue, shorter ones to this section. */
export const idOf = (option: string, { id }: Pick<Section, 'id'>): string =>
  option.length > 2 ? option : option.length === 2 ? `preface_${option}` : `${id}_${option}`;

/** Moves the object that a step shows to the side, when a role stands in the middle. */
function moveAside(step: DramaItem): DramaItem {
  const { storyBoardEx: held = '', roleShowArray } = step;
  return held.startsWith('3,thing_') && roleShowArray?.includes(0) ? { ...step, storyBoardEx: `${held}_aside` } : step;
}

const withoutObject = ({ storyBoardEx: _object, storyBoardAction: _action, fj_ActionTime: _time, ...step }: DramaItem): DramaItem => step;

const namesMusic = ({ branches }: Section): boolean =>
  branches.some(({ lines }) => lines.some(({ does }) => does.kind === 'direction' && ['乐', '乐停'].includes(does.name)));

/** Frames until a comic strip shows its last panel, with which one hears the sounds of the line. */
const LAST_PANEL = 120;
/** The number of times for a sound that plays until it is stopped. */
const ENDLESS = 0;

const silent = { roleID: '', dialogText: '' };
/** Lets a step without text continue without a tap. The game goes on by itself after removing a prop, even if there is none. */
const passes = { hd_active: 'DESTROY' };

/** Translates a section of a screenplay into the branches of a drama file. */
export class Script {
  readonly drama: Record<string, DramaItem[]> = {};
  /** The right answers of the section's interactive scenes. */
  readonly correct: (readonly number[])[] = [];
  readonly faults: string[] = [];

  private branch: DramaItem[] = [];
  private now: StageState = { roles: new RolesOnStage(), scene: '', weather: undefined, loops: [], ambience: [] };
  /** Fields that will be added to the next step. */
  private next: DramaItem = {};
  /** The object or comic page that the last steps have shown. */
  private held: string | undefined;
  private readonly weatherSteps: string[] = [];
  private interactiveScenes = 0;
  /** Number of phone conversations so far; their texts stand in the tables. */
  private messages = 0;
  private tests = 0;

  constructor(
    private readonly section: Section,
    private readonly options: Options = {},
  ) {
    const { branches } = section;
    const ends = endsOf(section);
    const names = new Map(branches.map((branch, i) => [branch, i ? branch.key || `on_${i}` : 'drama']));
    const after = new Map<Branch, StageState>();
    for (const { key, label } of branches.flatMap(({ question }) => question))
      if (!branches.some(branch => branch.key === key))
        this.faults.push(`${section.file}: ${section.id} has no branch for ${key} ${label}`);
    for (const branch of branches) {
      const before = branches.filter(other => {
        const end = ends.get(other)!;
        return branch.key ? other.question.some(({ key }) => key === branch.key) : end.to === 'branch' && end.branch === branch;
      });
      this.open(names.get(branch)!, ...before.flatMap(other => after.get(other) ?? []));
      if (branch === branches[0] && options.music && !namesMusic(section)) this.next.music = options.music;
      if (branch.key) this.remember(branch.key);
      this.play(branch.lines);
      const end = ends.get(branch)!;
      if (end.to === 'question') this.ask(branch);
      else if (end.to === 'branch') this.goTo(names.get(end.branch)!);
      else this.finish(branch);
      after.set(branch, this.now);
    }
  }

  /**
   * Begins a branch and repeats its scene, as the player may return to the branch after a dead end. When several branches lead to it,
   * `others` has the state at their ends.
   */
  private open(name: string, state = this.now, ...others: readonly StageState[]): void {
    this.branch = this.drama[name] = [];
    this.now = { ...state, roles: state.roles.copy().meet(others.map(({ roles }) => roles)), loops: [...state.loops] };
    this.next = state.scene ? { scenePic: state.scene } : {};
    this.held = undefined;
  }

  private push(item: DramaItem): void {
    const weather = this.next.weather || item.weather || this.isFogEarly ? undefined : this.weatherSteps.shift();
    this.branch.push(this.keepObject(moveAside({ ...this.next, ...(weather && { weather }), ...item })));
    this.next = {};
  }

  /** Whether the next scene fades in over the old one, and not from black. */
  private get fadesOver(): boolean {
    const { scenePicEff, whiteMaskSwitch } = this.next;
    return scenePicEff !== undefined || whiteMaskSwitch !== undefined;
  }

  /** Whether fog is due while the scene still fades in from black. There it would look like smoke, so it waits for the next step. */
  private get isFogEarly(): boolean {
    return this.weatherSteps[0] === 'FOG' && this.next.scenePic !== undefined && !this.fadesOver;
  }

  /** Lets an object stay that the last line has shown too. Otherwise it would leave and slide in again. */
  private keepObject(step: DramaItem): DramaItem {
    const { storyBoardEx } = step;
    if (storyBoardEx?.startsWith('3,') && storyBoardEx === this.held) return withoutObject(step);
    this.held = storyBoardEx ?? this.held;
    return step;
  }

  private get hasNotBegun(): boolean {
    return !this.branch.length && Object.keys(this.drama).length === 1;
  }

  /** Adds a step that only leads to another branch. */
  private route(item: DramaItem): void {
    while (this.showsMore) this.pause(passes);
    this.branch.push(item);
  }

  /** Whether directions wait for the next step. */
  private get showsMore(): boolean {
    return this.weatherSteps.length > 0 || Object.keys(this.next).some(field => field !== 'scenePic');
  }

  /** Hides the dialogue box after the last line, for a step that shows something without text. */
  private closeLine(marks: DramaItem = {}): boolean {
    const last = this.branch.at(-1);
    if (!last?.dialogText) return false;
    Object.assign(last, { dialogFrameEndAnim: '1' }, marks);
    return true;
  }

  /** Adds a step without text. */
  private pause(item: DramaItem = {}): void {
    this.closeLine();
    this.push({ ...silent, roleShowArray: this.now.roles.shown, ...item });
  }

  /** Lets roles come in before a line. */
  private bringIn(line?: Speech): void {
    if (this.now.scene.startsWith('cg_')) return;
    const roles = this.now.roles.arrivals(line);
    // An object waits until everybody has come in, as only then its place is known. It also waits for a scene that fades over the old one,
    // as such a step shows no objects.
    const { storyBoardEx = '' } = this.next;
    const isSceneFirst = this.fadesOver || this.isFogEarly;
    const waits = (roles.length > 0 || isSceneFirst) && storyBoardEx.startsWith('3,');
    if (waits) this.next = withoutObject(this.next);
    if ((waits || this.isFogEarly) && !roles.length) this.pause(passes);
    for (const role of roles) this.pause({ ...role, ...passes });
    if (waits) this.showObject(storyBoardEx);
  }

  private showObject(storyBoardEx: string): void {
    Object.assign(this.next, { storyBoardEx, storyBoardAction: 'SHOW_UP', fj_ActionTime: 500 });
  }

  private goTo(branch: string): void {
    this.route(jump(branch));
  }

  private finish({ isDead }: Branch): void {
    // After lines that only some players see, an empty step ends the section by itself.
    if (!this.branch.at(-1)?.dialogText) this.pause(this.showsMore || this.branch.length ? {} : passes);
    if (!isDead) Object.assign(this.branch.at(-1)!, { chapterEnd: 1 }, this.section.gift && { giftID: this.section.gift });
  }

  private ask({ question }: Branch): void {
    const isMain = /^\d/.test(this.section.id);
    // The game skips a question of the main story that was answered before, with everything else in the same step. So the rest gets a step
    // of its own.
    if (isMain && Object.keys(this.next).length) this.pause(passes);
    this.closeLine();
    this.push({ isChoiceDialog: isMain ? 5 : 4, choiceTab: question.map(({ key, label }) => `${label},${key}`).join(';') });
    this.now.roles.stepAside();
  }

  private remember(option: string): void {
    const id = `${this.section.id}_${option}`;
    if (this.options.remembered?.has(id)) Object.assign(this.next, { action: 'STORAGE', storageKey: this.section.id, actionChangeImg: id });
  }

  /** Plays lines. `company` has the roles of the scene in which they begin. */
  private play(lines: readonly Line[], company: readonly string[] = companyIn(lines)): void {
    for (let i = 0; i < lines.length; i++) {
      const line = lines[i]!;
      const { does, marks } = line;
      if (line.outcome) this.faults.push(`${this.section.file}:${line.at} no interactive scene leads to ——${line.outcome}：`);
      const alike = lines.slice(i).findIndex(other => JSON.stringify(other.marks) !== JSON.stringify(marks));
      if (marks.length) {
        const group = lines.slice(i, alike < 0 ? undefined : i + alike);
        const unmarked = group.map(each => ({ ...each, marks: each.marks.slice(1) }));
        this.onlyIf(line, () => this.play(unmarked, company));
        i += group.length - 1;
      } else if (does.kind === 'speech') {
        this.checkManner(does, line);
        this.say(does, company);
      } else if (does.name === '手') {
        const outcomes = lines.slice(i + 1);
        const count = outcomes.findIndex(({ outcome }) => !outcome);
        this.playInteractiveScene(line, outcomes.slice(0, count < 0 ? undefined : count), company);
        i += count < 0 ? outcomes.length : count;
      } else {
        if (['景', 'CG'].includes(does.name)) company = companyIn(lines.slice(i));
        this.direct(does, line, company);
        if (does.name === '景') this.now.roles.begin(lines.slice(i));
      }
    }
  }

  /**
   * Plays lines only if an option was taken, or only if not. The fields of `netDrama`: the branch if not taken, the branch if taken, the
   * option.
   */
  private onlyIf({ marks: [mark] }: Line, then: () => void): void {
    const { option, taken } = mark!;
    this.bringIn();
    const [yes, on] = [`if_${++this.tests}`, `on_if_${this.tests}`];
    const id = idOf(option, this.section);
    this.route({ netDrama: (taken ? [on, yes, id] : [yes, on, id]).join(',') });
    const before = this.now;
    this.open(yes);
    then();
    this.goTo(on);
    this.open(on, this.now, before);
  }

  private checkManner({ manner }: Pick<Speech, 'manner'>, { at }: Line): void {
    const unknown = manner.filter(word => ![moods, gestures].some(known => word in known) && ![...voices, ...unseen].includes(word));
    for (const word of unknown) this.faults.push(`${this.section.file}:${at} nobody knows how （${word}） looks`);
  }

  private checkRole([name, ...manner]: readonly string[], line: Line): void {
    if (!isRole(name)) this.faults.push(`${this.section.file}:${line.at} ${name} has no figure`);
    this.checkManner({ manner }, line);
  }

  private say(speech: Speech, company: readonly string[]): void {
    const { who = '', manner, text } = speech;
    if (this.next.scenePic && this.next.scenePic !== this.now.scene) this.closeLine();
    const face = showingHer.has(this.now.scene) ? '' : moods[manner.find(word => word in moods) ?? '平静']!.hers;
    const hers = who === '[%NICK%]' && { roleFace: face };
    const isShown = this.next.storyBoardEx?.startsWith('3,');
    this.bringIn(speech);
    const roles = this.now.scene.startsWith('cg_') ? { roleShowArray: [] } : this.now.roles.rolesFor(speech, company);
    const voice = this.options.voiceOf?.({ ...speech, who: this.now.roles.speakerOf(speech) ?? who });
    this.push({ roleID: who, dialogText: text, dialogFrameAnim: '1', ...hers, ...roles, ...voice });
    if (isShown) this.next.storyBoardEx = '-1';
  }

  private direct({ name, words }: Direction, line: Line, company: readonly string[]): void {
    const [word = ''] = words;
    switch (name) {
      case '景':
        return this.changeScene(words);
      case 'CG':
        return this.showScene(`cg_${word}`);
      case '位':
        for (const word of words) this.checkRole(word.split(' ').slice(1), line);
        return this.now.roles.put(words);
      case '来':
        for (const word of words) this.checkRole(word.split(' '), line);
        return this.now.roles.enter(words, company);
      case '坐':
      case '站':
        if (this.now.roles.seat(words, name === '坐')) this.pause(passes);
        return;
      case '衣':
        for (const what of words.map(each => each.split(' ')[1] ?? ''))
          if (!(what in clothes)) this.faults.push(`${this.section.file}:${line.at} nobody has the clothes "${what}"`);
        return this.now.roles.dress(words);
      case '退':
        return words.forEach(who => this.now.roles.leave(who));
      case '乐':
        this.next.music = word;
        return;
      case '乐停':
        if (this.hasNotBegun) return; // a section begins in silence
        if (!this.closeLine({ stopMusic: 1 })) this.pause({ ...passes, stopMusic: 1, dialogFrameEndAnim: '1' });
        return;
      case '声':
        this.now.ambience = this.now.ambience.filter(id => id !== word); // a sound that the story names outlasts the place
        return this.sound(word, words[1] === '循环' ? ENDLESS : Number(words[1] ?? 1));
      case '声停':
        this.next.stopSounds = word ? words.slice() : this.now.loops;
        this.now.loops = this.now.loops.filter(id => !this.next.stopSounds!.includes(id));
        this.now.ambience = this.now.ambience.filter(id => this.now.loops.includes(id));
        return;
      case '天':
        return this.changeWeather(word === '停' ? undefined : word);
      case '物':
        return this.showObject(`3,thing_${word}`);
      case '板':
        this.next.storyBoardEx = `8,board_${word}`;
        return;
      case '板停':
        this.next.storyBoardEx = '-1';
        return;
      case '效':
        if (cameras[word]!.action && this.next.action) this.pause(passes);
        Object.assign(this.next, cameras[word]);
        if (word === '眨眼') this.next.scenePic = `wakeup${this.now.scene}`;
        return;
      case '静':
        return this.beSilent(Number(word));
      case '注':
        return;
      default:
        this.faults.push(`${this.section.file}:${line.at} nobody knows ［${name}］`);
    }
  }

  private changeScene([place, ...rest]: readonly string[]): void {
    const hour = hours[rest.find(word => word in hours) ?? '夜']!;
    const weather = weathers[rest.find(word => word in weathers) ?? '晴']!;
    const cut = rest.find(word => word in transitions);
    this.showScene(place === 'black' ? place : `scene_${place}_${hour}_${weather}`, cut);
    const { isOutdoors, isAtSea } = places.get(place!) ?? {};
    const rain = weather === 'rain' && (isOutdoors ? 'rain' : 'rain_inside');
    if (place !== 'black') this.hearPlace([rain, isAtSea && 'sea'].filter(id => typeof id === 'string'));
    this.changeWeather(isOutdoors ? { rain: '雨', fog: '雾' }[weather] : undefined);
  }

  /** Whether there is fog over the scene, also if it ends with the next step. */
  private get isFoggy(): boolean {
    return this.now.weather === '雾' || this.weatherSteps.includes('STOP_FOG');
  }

  /** Changes the scene. Fog would look like smoke over a dark stage, so the scene after a foggy one fades in over it. */
  private showScene(scenePic: string, cut = this.isFoggy ? '切：叠' : undefined): void {
    if (cut) this.removeObject();
    if (this.next.scenePic && this.next.scenePic !== this.now.scene && this.next.scenePic !== scenePic) this.pause();
    this.closeLine();
    this.now.roles.clear();
    this.now.scene = this.next.scenePic = scenePic;
    delete this.next.setBgPic; // the new scene replaces the picture that an interactive scene has removed
    if (this.now.prop) this.next.effect = this.now.prop;
    this.now.prop = undefined;
    if (cut) Object.assign(this.next, transitions[cut]);
  }

  /** Lets an object leave before a transition, during which it would stay. */
  private removeObject(): void {
    if (this.next.storyBoardEx === '-1') this.pause(passes);
  }

  /** Plays the sounds that belong to a place: rain where it is seen, softer under a roof, and the sea at its shore. */
  private hearPlace(heard: readonly string[]): void {
    const { loops, ambience } = this.now;
    const over = ambience.filter(id => !heard.includes(id));
    if (over.length) this.next.stopSounds = [...(this.next.stopSounds ?? []), ...over];
    this.now.loops = loops.filter(id => !over.includes(id));
    this.now.ambience = heard.filter(id => ambience.includes(id) || !loops.includes(id));
    for (const id of heard) this.sound(id, ENDLESS);
  }

  private changeWeather(weather: string | undefined): void {
    if (weather === this.now.weather) return;
    if (this.now.weather) this.weatherSteps.push(weatherEffects[this.now.weather]![1]);
    if (weather) this.weatherSteps.push(weatherEffects[weather]![0]);
    this.now.weather = weather;
  }

  private sound(id: string, times: number): void {
    if (times === ENDLESS && this.now.loops.includes(id)) return;
    const { sounds = [], soundDelayTimes = [], soundTimes = [] } = this.next;
    const delay = this.next.storyBoardEx?.startsWith('8,') ? LAST_PANEL : 0;
    Object.assign(this.next, { sounds: [...sounds, id], soundDelayTimes: [...soundDelayTimes, delay], soundTimes: [...soundTimes, times] });
    if (times === ENDLESS) this.now.loops.push(id);
  }

  /**
   * Keeps the scene unchanged for some seconds, and an object that the last line has shown. For this the scene cross-fades into itself once a
   * second, which a tap can't skip.
   */
  private beSilent(seconds: number): void {
    if (!this.now.scene) return this.pause();
    if (this.next.scenePic || this.next.action) this.pause(passes); // the scene has to be there, and still
    const { storyBoardEx } = this.next;
    const staysShown = storyBoardEx === '-1' && this.held?.startsWith('3,');
    if (staysShown) delete this.next.storyBoardEx;
    this.pause({ action: 'CUT_PIC_EFFECT', actionPics: Array.from({ length: Math.round(seconds) }, () => this.now.scene) });
    if (staysShown) this.next.storyBoardEx = storyBoardEx;
  }

  private playInteractiveScene(line: Line, outcomes: readonly Line[], company: readonly string[]): void {
    const name = (line.does as Direction).words[0]!;
    const { steps, ends, at, leaves, empties, goesOnIn, achievement, calls = 1 } = interactiveSceneOf(name);
    const noted = achievement ? { activeId: achievement } : {};
    if (at && at !== this.now.scene) this.showScene(at);
    if (leaves) this.now.prop = leaves;
    if (calls > 1) this.now.roles.rest();
    else this.now.roles.stepAside();
    const messageId = name === 'FOURMESSAGE1' ? { messageId: `message_${++this.messages}` } : {};
    const overFog = this.isFoggy && steps.some(({ scenePic }) => scenePic) ? transitions['切：叠'] : undefined;
    const start = (): void => {
      if (overFog) this.removeObject();
      steps.forEach(step => this.pause({ ...step, ...messageId, ...(step.scenePic && overFog) }));
    };
    if (!ends) {
      start();
      if (goesOnIn) this.showScene(goesOnIn);
      else if (steps.some(({ scenePic }) => scenePic)) Object.assign(this.next, { scenePic: this.now.scene }, overFog);
      else if (empties) this.next.setBgPic = this.now.scene;
      return;
    }

    const id = ++this.interactiveScenes;
    const [scene, good, bad, on] = [`scene_${id}`, `result_${id}_good`, `result_${id}_bad`, `on_scene_${id}`];
    this.goTo(scene);
    this.open(scene);
    const begin = this.now;
    const ways: StageState[] = [];
    const after = (branch: string, outcome: string, then: string): void => {
      this.open(branch, begin);
      this.play(
        outcomes.filter(each => each.outcome === outcome).map(({ outcome: _played, ...each }) => each),
        company,
      );
      this.goTo(then);
      ways.push(this.now);
    };
    if (ends.by === 'picks') {
      start();
      this.goTo(on); // if the interactive scene cannot open, the story goes on behind it
      for (const [outcome, branch] of Object.entries(ends.branches)) after(branch, outcome, ends.again ? scene : on);
      if (ends.again) after(ends.again, '', on);
    } else {
      if (ends.by === 'rounds') this.twoOfThree(start, { id, good, bad, noted });
      else {
        start();
        if (ends.by === 'answers') this.correct.push(ends.right);
        const rule = ends.by === 'answers' ? { nextDrama: `${bad},${good},${this.correct.length}` } : { resultDrama: `${bad},${good}` };
        this.route({ ...rule, ...noted });
      }
      after(good, '好', on);
      after(bad, '坏', ends.by === 'answers' && ends.again ? scene : on);
    }
    this.open(on, this.now, ...ways);
  }

  private twoOfThree(round: () => void, { id, good, bad, noted }: { id: number; good: string; bad: string; noted: DramaItem }): void {
    const play = (name: string, won: string, lost: string, last: DramaItem = {}): void => {
      this.open(name);
      round();
      this.route({ resultDrama: `${lost},${won}`, ...last });
    };
    /** Plays the third round of a game that the first two rounds have already decided. The result is recorded before the third round. */
    const playForFun = (name: string, end: string): void => {
      const fun = `${name}_fun`;
      this.open(name);
      this.route({ resultDrama: `${fun},${fun}`, ...noted });
      this.open(fun);
      round();
      this.route(jump(end));
    };
    const names = ['won', 'lost', 'won_won', 'won_lost', 'lost_won', 'lost_lost'].map(each => `result_${id}_${each}`);
    const [won, lost, wonWon, wonLost, lostWon, lostLost] = names as [string, string, string, string, string, string];
    round();
    this.route({ resultDrama: `${lost},${won}` });
    play(won, wonWon, wonLost);
    play(lost, lostWon, lostLost);
    playForFun(wonWon, good);
    play(wonLost, good, bad, noted);
    play(lostWon, good, bad, noted);
    playForFun(lostLost, bad);
  }
}
