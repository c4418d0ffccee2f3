import type { DramaItem, Slot } from '../../src/core/dramas/DramaItem';
import type { Line, Speech } from './screenplay';
import { clothes, gestures, isRole, moods, roles, unseen } from './words';

const [middle, left, right] = [0, 1, 2] as const;
const places: Readonly<Record<string, Slot>> = { 中: middle, 左: left, 右: right };

/** The size of a role picture. */
const size = { roleImgW: 676, roleImgH: 720 };

/** The positions of the roles on the stage. Each step of a drama has to name them. */
export class Stage {
  private readonly slots: (string | undefined)[] = [undefined, undefined, undefined];
  /** Roles that a stage direction has placed, but that have not appeared yet. */
  private coming: { hero: string; at: Slot; manner: readonly string[] }[] = [];
  private readonly fixed = new Map<string, Slot>();
  private stranger: string | undefined = undefined;
  /** The clothes of heroes who don't wear their usual outfit. */
  private readonly worn = new Map<string, string>();

  copy(): Stage {
    return Object.assign(new Stage(), {
      slots: [...this.slots],
      coming: [...this.coming],
      fixed: new Map(this.fixed),
      stranger: this.stranger,
      worn: new Map(this.worn),
    });
  }

  /** Where branches meet, only roles that stand at the same place in all of them stay. */
  meet(others: readonly Stage[]): this {
    this.slots.forEach((hero, at) => {
      if (others.some(({ slots }) => slots[at] !== hero)) this.slots[at] = undefined;
    });
    return this;
  }

  /** Removes everybody, for a new scene. */
  clear(): void {
    this.slots.fill(undefined);
    this.fixed.clear();
    this.coming = [];
  }

  /** Hides all roles, as a question does. They come back to their places with the next lines. */
  stepAside(): void {
    const shown = this.slots.flatMap((hero, at) => (hero ? [{ hero, at: at as Slot, manner: [] }] : []));
    this.rest();
    this.coming = shown;
  }

  /** Hides all roles during an interactive scene. A role appears again with the next line. */
  rest(): void {
    this.slots.fill(undefined);
  }

  /**
   * Places roles as a stage direction says: "左 林知远 微笑 端杯" puts 林知远 at the left, with a smile and a cup. They appear with the next
   * line.
   */
  put(words: readonly string[]): void {
    for (const [where, name, ...manner] of words.map(word => word.split(' '))) {
      if (!isRole(name)) continue;
      const at = places[where!]!;
      this.coming = this.coming.filter(({ hero }) => hero !== name);
      this.fixed.set(name, at);
      this.coming.push({ hero: name, at, manner });
      this.stranger = name;
    }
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

  /** The fields of a line that show roles: the speaker, or else the next role that a direction has placed. All others stay. */
  rolesFor({ who, manner }: Speech, company: readonly string[]): DramaItem {
    const speaker = who === '？？？' ? this.stranger : isRole(who) ? who : undefined;
    const isSeen = speaker !== undefined && !manner.some(word => unseen.includes(word));
    const next = isSeen ? { hero: speaker, at: this.placeOf(speaker, company), manner } : this.coming[0];
    if (!next) return { roleShowArray: this.shown };
    this.leave(next.hero);
    this.slots[next.at] = next.hero;
    const role = look(next.hero, next.manner, this.worn.get(next.hero));
    // A role that appears while somebody else speaks keeps the lips still.
    if (!isSeen) role.roleImg = role.roleImg!.replace(',talk_1', ',talk_2');
    return { ...role, rolePos: next.at, ...size, roleShowArray: this.shown };
  }

  get shown(): Slot[] {
    return this.slots.flatMap((hero, at) => (hero ? [at as Slot] : []));
  }

  /** A role alone stands in the middle; two stand left and right, in the order in which they speak. */
  private placeOf(hero: string, company: readonly string[]): Slot {
    const now = this.slots.indexOf(hero);
    const order = company.indexOf(hero);
    if (this.fixed.has(hero)) return this.fixed.get(hero)!;
    if (company.length === 2) return order ? right : left;
    if (now >= 0) return now as Slot;
    return company.length < 2 ? middle : ([left, middle, right] as const)[order % 3]!;
  }
}

/** The picture of a role: a still one for a gesture, otherwise the animated figure of a hero. */
function look(role: string, manner: readonly string[], worn = ''): DramaItem {
  const { figure, still, scale = 0.3 } = clothes[worn] ?? roles[role]!;
  const { motion, face } = moods[manner.find(word => word in moods) ?? '平静']!;
  const gesture = manner.find(word => word in gestures);
  return figure && !gesture
    ? { roleImg: `${figure},${motion}`, roleScale: scale }
    : { roleImg: stillOf(still, gesture ? gestures[gesture]! : 'standing', face) };
}

const stillOf = (person: string, posture: string, face: string): string => `role_${person}_${posture}_${face}`;

/** Roles that speak and are visible until the scene changes. */
export function companyIn(lines: readonly Line[]): string[] {
  const end = lines.findIndex(({ does }, i) => i > 0 && does.kind === 'direction' && ['景', 'CG'].includes(does.name));
  const speakers = lines
    .slice(0, end < 0 ? undefined : end)
    .flatMap(({ does }) => (does.kind === 'speech' && isRole(does.who) ? [does] : []));
  return [...new Set(speakers.filter(({ manner }) => !manner.some(word => unseen.includes(word))).map(({ who }) => who!))];
}
