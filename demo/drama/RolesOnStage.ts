import type { DramaItem, Slot } from '../../src/core/dramas/DramaItem';
import type { Line, Speech } from './screenplay';
import { clothes, gestures, isRole, moods, roles, unseen } from './words';

const [middle, left, right] = [0, 1, 2] as const;
const places: Readonly<Record<string, Slot>> = { 中: middle, 左: left, 右: right };

/** The size of a role picture. */
const size = { roleImgW: 676, roleImgH: 720 };
/** Points by which somebody who sits is lower. */
const SEAT = 90;

interface Place {
  hero: string;
  at: Slot;
  manner: readonly string[];
}

/** The positions of the roles on the stage. Each step of a drama has to name them. */
export class RolesOnStage {
  private readonly slots: (string | undefined)[] = [undefined, undefined, undefined];
  /** Roles that come in with the next line. */
  private coming: Place[] = [];
  private readonly fixed = new Map<string, Slot>();
  private stranger: string | undefined = undefined;
  private readonly seated = new Set<string>();
  /** The clothes of heroes who don't wear their usual outfit. */
  private readonly worn = new Map<string, string>();

  copy(): RolesOnStage {
    return Object.assign(new RolesOnStage(), {
      slots: [...this.slots],
      coming: [...this.coming],
      fixed: new Map(this.fixed),
      stranger: this.stranger,
      seated: new Set(this.seated),
      worn: new Map(this.worn),
    });
  }

  /** Where branches meet, only roles that are at the same place in all of them stay. */
  meet(others: readonly RolesOnStage[]): this {
    const everywhere = this.present.filter(({ hero, at }) =>
      others.every(({ present }) => present.some(role => role.hero === hero && role.at === at)),
    );
    const isShown = ({ hero, at }: Place): boolean => [this, ...others].every(({ slots }) => slots[at] === hero);
    this.slots.forEach((_, at) => (this.slots[at] = everywhere.find(role => role.at === at && isShown(role))?.hero));
    this.coming = everywhere.filter(role => !isShown(role));
    return this;
  }

  /** Removes everybody, for a new scene. */
  clear(): void {
    this.slots.fill(undefined);
    this.fixed.clear();
    this.seated.clear();
    this.stranger = undefined;
    this.coming = [];
  }

  /**
   * Lets roles sit down or stand up. A role can't change its height on the stage, so it has to leave for a moment: returns whether one does.
   */
  seat(names: readonly string[], sits: boolean): boolean {
    const isSeen = this.slots.some(hero => hero && names.includes(hero));
    const present = this.present.filter(({ hero }) => names.includes(hero));
    for (const name of names) {
      this.leave(name);
      if (sits) this.seated.add(name);
      else this.seated.delete(name);
    }
    this.coming.push(...present);
    return isSeen;
  }

  /** Hides all roles, as a question and an interactive scene do. They come back to their places with the next line. */
  stepAside(): void {
    this.coming = this.present;
    this.rest();
  }

  /** Hides all roles while an interactive scene pauses for the story. A role appears again when it speaks. */
  rest(): void {
    this.slots.fill(undefined);
  }

  /** Begins a new place: whoever speaks first there stands in it from its first line, unless a direction says who is there. */
  begin(lines: readonly Line[]): void {
    const first = firstOn(lines);
    if (first) this.enter([first], companyIn(lines));
  }

  /** Lets roles come in with the next line, as a stage direction says: "秦朔 微笑 端杯". */
  enter(words: readonly string[], company: readonly string[]): void {
    for (const [name, ...manner] of words.map(word => word.split(' '))) {
      if (!isRole(name)) continue;
      this.comeIn({ hero: name, at: this.placeOf(name, company), manner });
    }
  }

  /**
   * Places roles as a stage direction says: "左 林知远 微笑 端杯" puts 林知远 at the left, with a smile and a cup. They appear with the next
   * line.
   */
  put(words: readonly string[]): void {
    for (const [where, name, ...manner] of words.map(word => word.split(' '))) {
      if (!isRole(name)) continue;
      const at = places[where!]!;
      this.comeIn({ hero: name, at, manner });
      this.fixed.set(name, at);
      this.stranger = name;
    }
  }

  /** Lets a role come in with the next line. What an earlier direction said of it no longer holds. */
  private comeIn(role: Place): void {
    this.coming = [...this.coming.filter(({ hero }) => hero !== role.hero), role];
  }

  /** Changes the clothes of heroes until the end of the section, as a stage direction says: "秦朔 围裙" is 秦朔 in an apron. */
  dress(words: readonly string[]): void {
    for (const [name, what] of words.map(word => word.split(' '))) this.worn.set(name!, what!);
  }

  leave(name: string): void {
    const at = this.slots.findIndex(hero => hero === name);
    if (at >= 0) this.slots[at] = undefined;
    this.coming = this.coming.filter(({ hero }) => hero !== name);
  }

  /**
   * The roles that come in before a line, or before the branches of a condition, each with the fields of its own step: a step can show only
   * one new role. The line itself shows its speaker, or else the last one.
   */
  arrivals(line?: Speech): DramaItem[] {
    const speaker = line && this.speakerOf(line);
    const first = this.coming.filter(({ hero }) => hero !== speaker);
    if (line && !speaker) first.pop();
    return first.map(role => this.show(role));
  }

  /** The fields of a line that show roles: the speaker, or else a role that comes in. All others stay. */
  rolesFor(line: Speech, company: readonly string[]): DramaItem {
    const speaker = this.speakerOf(line);
    if (speaker) return this.show({ hero: speaker, at: this.placeOf(speaker, company), manner: line.manner }, true);
    return this.coming[0] ? this.show(this.coming[0]) : { roleShowArray: this.shown };
  }

  /** The visible role that speaks a line, also when the line doesn't name it. */
  speakerOf(line: Speech): string | undefined {
    if (!isVisible(line)) return undefined;
    return line.who === '？？？' ? this.stranger : isRole(line.who) ? line.who : undefined;
  }

  private show({ hero, at, manner }: Place, speaks = false): DramaItem {
    this.leave(hero);
    this.slots[at] = hero;
    const role = look(hero, manner, this.worn.get(hero));
    // A role that comes in without a word keeps the lips still.
    if (!speaks) role.roleImg = role.roleImg!.replace(',idle', ',silent');
    return { ...role, rolePos: at, ...size, ...(this.seated.has(hero) && lowered(role)), roleShowArray: this.shown };
  }

  get shown(): Slot[] {
    return this.slots.flatMap((hero, at) => (hero ? [at as Slot] : []));
  }

  /** The roles on the stage, and those who come in with the next line. */
  private get present(): Place[] {
    const shown = this.slots.flatMap((hero, at) => (hero ? [{ hero, at: at as Slot, manner: [] }] : []));
    return [...shown.filter(({ hero }) => !this.coming.some(role => role.hero === hero)), ...this.coming];
  }

  /**
   * A role alone stands in the middle; two stand left and right, in the order in which they speak. Whoever stands at one side already stays
   * there, and the other one takes what is free.
   */
  private placeOf(hero: string, company: readonly string[]): Slot {
    const here = this.present;
    const now = here.find(role => role.hero === hero)?.at;
    const isPair = company.length === 2;
    if (this.fixed.has(hero)) return this.fixed.get(hero)!;
    if (now !== undefined && !(isPair && now === middle)) return now;
    const order = company.indexOf(hero);
    const usual = isPair ? (order ? right : left) : company.length < 2 ? middle : ([left, middle, right] as const)[order % 3]!;
    const isFree = (at: Slot): boolean => !here.some(role => role.at === at && role.hero !== hero);
    return [usual, left, right, middle].find(isFree) ?? usual;
  }
}

/** The height that places a role lower: a figure moves by twice the difference to its usual height, and a picture by the difference. */
const lowered = ({ roleScale }: DramaItem): DramaItem => ({ roleImgH: size.roleImgH - (roleScale ? SEAT / 2 : SEAT) });

/** The picture of a role: a still one for a gesture, otherwise the animated figure of a hero. */
function look(role: string, manner: readonly string[], worn = ''): DramaItem {
  const { figure, still, scale = 0.3 } = clothes[worn] ?? roles[role]!;
  const { motion, face: quiet } = moods[manner.find(word => word in moods) ?? '平静']!;
  const face = manner.includes('喊') && ['calm', 'angry', 'annoyed'].includes(quiet) ? 'shouting' : quiet;
  const gesture = manner.find(word => word in gestures);
  return figure && !gesture
    ? { roleImg: `${figure},${motion}`, roleScale: scale }
    : { roleImg: stillOf(still, gesture ? gestures[gesture]! : 'standing', face) };
}

const stillOf = (person: string, posture: string, face: string): string => `role_${person}_${posture}_${face}`;

/** The lines until the scene changes. */
function sceneIn(lines: readonly Line[]): readonly Line[] {
  const end = lines.findIndex(({ does }, i) => i > 0 && does.kind === 'direction' && ['景', 'CG'].includes(does.name));
  return lines.slice(0, end < 0 ? undefined : end);
}

const isVisible = ({ manner }: Speech): boolean => !manner.some(word => unseen.includes(word));

/** The role that a line shows speaking, if any. */
const speakerIn = ({ does }: Line): string | undefined =>
  does.kind === 'speech' && isRole(does.who) && isVisible(does) ? does.who : undefined;

/** Roles that speak or come in until the scene changes, in this order. */
export function companyIn(lines: readonly Line[]): string[] {
  const names = sceneIn(lines).flatMap(line => {
    const { does } = line;
    const comeIn = does.kind === 'direction' && does.name === '来';
    return comeIn ? does.words.map(word => word.split(' ')[0]!) : (speakerIn(line) ?? []);
  });
  return [...new Set(names)];
}

/**
 * The role that speaks first in a scene. It is undefined if a direction before that speech says who is there or comes, or if the role is
 * heard from outside before.
 */
function firstOn(lines: readonly Line[]): string | undefined {
  const scene = sceneIn(lines);
  const at = scene.findIndex(speakerIn);
  const first = scene[at] && speakerIn(scene[at]);
  const comesLater = scene
    .slice(0, at)
    .some(({ does }) => (does.kind === 'speech' ? does.who === first : ['位', '来'].includes(does.name)));
  return comesLater ? undefined : first;
}
