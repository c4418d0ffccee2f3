import { createHash, randomUUID } from 'node:crypto';
import type { Declined } from '../../src/net/answers/base';
import { calls, type Call } from '../../src/net/catalogue';
import type { ResponseEnvelope } from '../../src/net/ResponseEnvelope';
import type { World } from './Feature';
import { features as allFeatures, type Features } from './features';
import { checkSign, readFields, typedFields } from './fields';
import { KeptAnswers } from './KeptAnswers';
import type { Player } from './Player';
import { newPlayer } from './players';
import { Refusal, refuse } from './refuse';
import { State } from './State';

export const callsByPath: ReadonlyMap<string, Call> = new Map(Object.values(calls).map(call => [call.path, call as Call]));

interface Options {
  /** Where the players are kept between two runs. */
  file?: string;
  /** The time in the game, in milliseconds since 1970. A test hands in its own and moves it. */
  clock?: () => number;
  log?: World['log'];
  /** A test can bring features of its own. */
  features?: Features;
}

export interface Request {
  path: string;
  method: string;
  /** The query of a GET, the body of a POST. */
  text: string;
  sign?: string;
}

/**
 * How requests reach the server. A test puts its own road here:
 * - held back: `async next => (await gate, next())`
 * - refused: `() => refuse('1000010', 'a test')`
 * - lost on the way: `() => { throw new Error('cut') }`, and on the way back: `next => { next(); throw new Error('cut') }`
 */
export type Road = (next: () => string, request: Request) => string | Promise<string>;

/** The stand-in game server. It needs no socket: http.ts gives it one. */
export class GameServer {
  road: Road = next => next();
  readonly log: World['log'];

  private readonly state: State;
  private readonly kept = new KeptAnswers();
  private readonly clock: () => number;
  private readonly features: Features;

  constructor({ file, clock = Date.now, log = console.error, features = allFeatures }: Options = {}) {
    this.features = features;
    this.state = new State(features, file);
    this.clock = clock;
    this.log = line => log(line.replaceAll(/[^\P{Cc}\n]/gu, '')); // a terminal would obey control characters
    for (const line of features.broken) this.log(line);
  }

  /** A request that takes the road. It is not handled for somebody who has hung up, unless she is owed an answer. */
  async send(request: Request, line = new AbortController().signal): Promise<string> {
    const call = hash(`${request.path}?${request.text}`);
    const next = (): string => {
      const kept = this.kept.find(call, this.clock());
      if (kept) return kept;
      if (line.aborted) throw new Error(`nobody waits for ${request.path} any more`);
      const { text, hasChanged } = this.handle(request);
      if (hasChanged) this.kept.keep(call, text, this.clock());
      return text;
    };
    try {
      const text = await this.road(next, request);
      this.kept.arrived(call, text, line);
      return text;
    } catch (error) {
      if (error instanceof Refusal) return JSON.stringify(envelopeOf(error));
      throw error;
    }
  }

  /** Answers at once, with the text that goes over the wire. */
  call(request: Request): string {
    return this.handle(request).text;
  }

  /** What the platform of a phone does before the game's own login. */
  signIn(uuid: string): { uuid: string; token: string; appId: string } {
    const player = this.player(uuid);
    const token = randomUUID();
    this.state.change(player, () => {
      player.account.tokens = [...player.account.tokens.slice(-4), hash(token)];
    });
    return { uuid, token, appId: '1' };
  }

  /** What the platform of a phone tells the server by itself: the player has paid, or watched a video to its end. */
  tell(name: string, { uuid = '', ...fields }: Readonly<Record<string, string>>): unknown {
    const hear = this.features.platform.get(name) ?? refuse('S0404', `no feature hears of ${name}`);
    const player = this.player(uuid);
    return this.state.change(player, () => hear(fields, player, this.world())).answer;
  }

  /** The player of an account; an empty name is the one who plays without a phone. */
  player(uuid: string): Player {
    return (
      this.state.find(({ account }) => account.uuid === uuid) ??
      this.state.add(newPlayer(this.features, uuid, uuid ? this.state.nextId() : 0, this.clock()))
    );
  }

  private handle(request: Request): { text: string; hasChanged: boolean } {
    try {
      const { answer, hasChanged } = this.answer(request);
      return { text: JSON.stringify({ success: 1, data: answer ?? null } satisfies ResponseEnvelope), hasChanged };
    } catch (error) {
      this.complain(request.path, error);
      return { text: JSON.stringify(envelopeOf(error)), hasChanged: false };
    }
  }

  private answer({ path, method, text, sign = '' }: Request): { answer: unknown; hasChanged: boolean } {
    const call = callsByPath.get(path) ?? refuse('S0404', `there is no ${path}`);
    if (call.method !== method) refuse('S0004', `${path} is asked by ${call.method}, not ${method}`);
    const pairs = readFields(text);
    checkSign(pairs, sign);
    const fields = typedFields(call, pairs);
    const player = this.whoAsks(fields);
    const route = this.features.routes.get(path) ?? refuse('S0501', this.whyNobodyAnswers());
    const world = this.world();
    if (!player) return { answer: route(fields, player, world), hasChanged: false };
    this.catchUp(player, world);
    try {
      return this.state.change(player, () => route(fields, player, world));
    } catch (error) {
      if (!call.canDecline || !(error instanceof Refusal)) throw error;
      this.complain(path, error);
      return { answer: { result: false, state: Number(error.code) } satisfies Declined, hasChanged: false };
    }
  }

  /** A feature that fails here harms no call of the others. */
  private catchUp(player: Player, world: World): void {
    for (const catchUp of this.features.catchUps)
      try {
        this.state.change(player, () => catchUp(player, world));
      } catch (error) {
        this.complain('a feature that catches up', error);
      }
  }

  private complain(who: string, error: unknown): void {
    const why = error instanceof Refusal ? `says no: ${error.message}` : `broke: ${String(error instanceof Error ? error.stack : error)}`;
    this.log(`${who} ${why}`);
  }

  private world(): World {
    const { keepers, starTracks, sells } = this.features;
    return { now: this.clock(), log: this.log, keepers, starTracks, sells };
  }

  private whyNobodyAnswers(): string {
    const broken = this.features.broken.map(line => line.split('\n')[0]);
    return ['no feature answers it yet', ...broken].join('; ');
  }

  /** A login shows its token; every later call names the player, who must have logged in. Some calls are nobody's. */
  private whoAsks(fields: Record<string, number | string>): Player | undefined {
    const { open_id: uuid, token, userId = fields['userCode'] } = fields;
    if (typeof token === 'string')
      return (
        this.state.find(({ account }) => account.uuid === uuid && account.tokens.includes(hash(token))) ??
        refuse('2500004', `the platform gave ${uuid} another token`)
      );
    if (userId === undefined) return undefined;
    if (userId === 0) return this.player('');
    return (
      this.state.find(({ user, account }) => user.userId === userId && account.logins > 0) ??
      refuse('S1003', `player ${userId} is not logged in`)
    );
  }
}

const envelopeOf = (error: unknown): ResponseEnvelope =>
  error instanceof Refusal
    ? { success: 0, errorCode: error.code, errorMSG: error.message }
    : { success: 0, errorCode: 'S0000', errorMSG: "the server's log says why" };

const hash = (secret: string): string => createHash('sha256').update(secret).digest('hex');
