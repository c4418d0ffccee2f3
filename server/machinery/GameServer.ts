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
  /** The file that stores the players. Without it they exist only in memory. */
  file?: string;
  /** The game's time, in milliseconds since 1970. Tests pass a clock of their own. */
  clock?: () => number;
  log?: World['log'];
  /** Tests can pass other features. */
  features?: Features;
}

export interface Request {
  path: string;
  method: string;
  /** The parameters: the query of a GET, or the body of a POST. */
  text: string;
  sign?: string;
  client?: Client;
}

/** What a page shows with each request. The answers change it. */
export interface Client {
  /** The session ids of all logins in this browser. */
  sessions: string[];
  /** Identifies the page, so that another page can make the same call without repeating it. */
  page: string;
  /** The receipts of answers that have arrived since the last request (KeptAnswers.ts). */
  receipts: string[];
}

interface Answer {
  text: string;
  /** The receipt of an answer that the server keeps until it has arrived (KeptAnswers.ts). */
  receipt?: string;
}

/**
 * How requests reach the server. Tests replace it to simulate a bad network:
 * - delayed: `async next => (await gate, next())`
 * - refused: `() => refuse('1000010', 'a test')`
 * - request lost: `() => { throw new Error('cut') }`, answer lost: `next => { next(); throw new Error('cut') }`
 */
export type Network = (next: () => string, request: Request) => string | Promise<string>;

/** The stand-in game server. It works without a socket; http.ts connects it to one. */
export class GameServer {
  network: Network = next => next();
  readonly log: World['log'];

  private readonly state: State;
  private readonly clock: () => number;
  private readonly features: Features;

  constructor({ file, clock = Date.now, log = console.error, features = allFeatures }: Options = {}) {
    this.features = features;
    this.state = new State(features, file);
    this.clock = clock;
    this.log = line => log(line.replaceAll(/[^\P{Cc}\n]/gu, '')); // control characters could change the terminal
    for (const line of features.broken) this.log(line);
  }

  /**
   * Handles a request through the simulated network. A request whose client has hung up is not carried out; only a kept answer is sent
   * again.
   */
  async send(request: Request, connection = new AbortController().signal): Promise<string> {
    let answer: Answer | undefined;
    try {
      const text = await this.network(() => (answer = this.handle(request, connection)).text, request);
      return text === answer?.text && !connection.aborted ? deliver(answer, request) : text;
    } catch (error) {
      if (error instanceof Refusal) return JSON.stringify(envelopeOf(error));
      throw error;
    }
  }

  /** Handles a request at once, without the simulated network. Returns the text of the answer. */
  call(request: Request): string {
    return deliver(this.handle(request, new AbortController().signal), request);
  }

  /** Logs an account in at the phone's platform, before the login to the game. Creates the player of a new account. */
  signIn(uuid: string): { uuid: string; token: string; appId: string } {
    const token = randomUUID();
    this.state.alone(() => {
      const player = this.findOrCreate(uuid);
      this.state.change(player, () => {
        player.account.tokens = [...player.account.tokens.slice(-4), hash(token)];
      });
    });
    return { uuid, token, appId: '1' };
  }

  /** Handles an event of the phone's platform: a payment, or a video watched to its end. */
  tell(name: string, { uuid = '', ...fields }: Readonly<Record<string, string>>): unknown {
    const hear = this.features.platform.get(name) ?? refuse('S0404', `no feature hears of ${name}`);
    return this.state.alone(() => {
      const player = this.find(uuid);
      return this.state.change(player, () => hear(fields, player, this.world()));
    });
  }

  /** The player of an account, for tests to look at and to change. Throws if nobody has logged in with this account. */
  player(uuid: string): Player {
    return this.state.alone(() => this.find(uuid));
  }

  /** The player of all browsers without a phone. */
  get guest(): Player {
    return this.state.alone(() => this.findOrCreate(GUEST));
  }

  private find(uuid: string): Player {
    return this.state.find(({ account }) => account.uuid === uuid) ?? refuse('S1003', `nobody has logged in as "${uuid}"`);
  }

  private findOrCreate(uuid: string): Player {
    return (
      this.state.find(({ account }) => account.uuid === uuid) ??
      this.state.add(newPlayer(this.features, uuid, uuid === GUEST ? 0 : this.state.nextId(), this.clock()))
    );
  }

  private handle(request: Request, connection: AbortSignal): Answer {
    try {
      return this.state.alone(() => {
        this.confirm(request.client?.receipts.splice(0) ?? []);
        return this.answer(request, connection);
      });
    } catch (error) {
      if (connection.aborted) throw error;
      this.logFailure(request.path, error);
      return { text: JSON.stringify(envelopeOf(error)) };
    }
  }

  /** Forgets the kept answers that the browser has received, also those for another player in the same browser. */
  private confirm(receipts: readonly string[]): void {
    for (const receipt of receipts) {
      const player = this.state.find(one => KeptAnswers.has(one, receipt));
      if (player) this.state.change(player, () => KeptAnswers.forget(player, receipt));
    }
  }

  private answer(request: Request, connection: AbortSignal): Answer {
    const { path, client: { sessions, page } = { sessions: [], page: '' } } = request;
    const { call, fields } = read(request);
    const player = this.authenticate(fields, sessions);
    const world = this.world();
    const name = nameOf(request, page);
    const kept = player && KeptAnswers.find(player, name, world.now);
    if (kept) return { text: kept.answer, receipt: kept.receipt };
    connection.throwIfAborted();
    const route = this.features.routes.get(path) ?? refuse('S0501', this.missingRouteReason());
    const carryOut = (who: Player | undefined) => textOf(route(fields, who, world));
    if (!player) return { text: carryOut(player) };
    this.runBeforeCalls(player, world);
    const keep = ({ text }: Answer): Answer =>
      isRepeatable(player, text, carryOut) ? { text } : { text, receipt: KeptAnswers.keep(player, name, { answer: text, now: world.now }) };
    try {
      return this.state.change<Answer>(player, () => ({ text: carryOut(player) }), keep);
    } catch (error) {
      if (!call.canDecline || !(error instanceof Refusal)) throw error;
      this.logFailure(path, error);
      return { text: textOf({ result: false, state: Number(error.code) } satisfies Declined) };
    }
  }

  /** Lets each feature apply what has changed with time. An error in one feature is logged and affects no other. */
  private runBeforeCalls(player: Player, world: World): void {
    for (const beforeCall of this.features.beforeCalls)
      try {
        this.state.change(player, () => beforeCall(player, world));
      } catch (error) {
        this.logFailure('a feature that catches up', error);
      }
  }

  private logFailure(who: string, error: unknown): void {
    const why = error instanceof Refusal ? `says no: ${error.message}` : `broke: ${String(error instanceof Error ? error.stack : error)}`;
    this.log(`${who} ${why}`);
  }

  private world(): World {
    const { storages, starTracks, sells } = this.features;
    return { now: this.clock(), log: this.log, storages, starTracks, sells };
  }

  private missingRouteReason(): string {
    const broken = this.features.broken.map(line => line.split('\n')[0]);
    return ['no feature answers it yet', ...broken].join('; ');
  }

  /** Finds the player of a call. A login shows its token; every later call names the player and needs a session of that player. */
  private authenticate(fields: Record<string, number | string>, sessions: string[]): Player | undefined {
    const { open_id: uuid, token, tradeNo } = fields;
    if (typeof token === 'string') return this.logIn(`${uuid}`, token, sessions);
    const { userId = fields['userCode'] ?? (typeof tradeNo === 'string' ? Number.parseInt(tradeNo) : undefined) } = fields;
    if (userId === undefined) return undefined;
    if (userId === 0) return this.findOrCreate(GUEST);
    const shown = sessions.map(hash);
    return (
      this.state.find(({ user, account }) => user.userId === userId && account.sessions.some(one => shown.includes(one))) ??
      refuse('S1003', `player ${userId} is not logged in here`)
    );
  }

  private logIn(uuid: string, token: string, sessions: string[]): Player {
    const player =
      this.state.find(({ account }) => account.uuid === uuid && account.tokens.includes(hash(token))) ??
      refuse('2500004', `the platform gave ${uuid} another token`);
    const session = randomUUID();
    this.state.change(player, () => {
      player.account.sessions = [...player.account.sessions.slice(-19), hash(session)];
    });
    sessions.push(session);
    return player;
  }
}

/** The account of the player without a phone. */
const GUEST = '';

/** Gives the client the receipt of an answer that arrives. Returns the text of the answer. */
function deliver({ text, receipt }: Answer, { client }: Request): string {
  if (receipt) client?.receipts.push(receipt);
  return text;
}

/** Finds the called route and reads its fields. */
function read({ path, method, text, sign = '' }: Request): { call: Call; fields: Record<string, number | string> } {
  const call = callsByPath.get(path) ?? refuse('S0404', `there is no ${path}`);
  if (call.method !== method) refuse('S0004', `${path} is asked by ${call.method}, not ${method}`);
  const pairs = readFields(text);
  checkSign(pairs, sign);
  return { call, fields: typedFields(call, pairs) };
}

/**
 * Whether repeating the call would change nothing more and give the same answer, such as "lock this card". Such a call is carried out each
 * time, since a kept answer would hide a later change.
 */
function isRepeatable(player: Player, answer: string, carryOut: (player: Player) => string): boolean {
  const now = JSON.stringify(player);
  const copy = JSON.parse(now) as Player;
  try {
    return carryOut(copy) === answer && JSON.stringify(copy) === now;
  } catch {
    return false; // the call can't be repeated
  }
}

const textOf = (data: unknown): string => JSON.stringify({ success: 1, data: data ?? null } satisfies ResponseEnvelope);

/** Identifies calls with the same path and fields from the same page. */
const nameOf = ({ path, text }: Request, page: string): string => hash(`${path}?${text} ${page}`);

const envelopeOf = (error: unknown): ResponseEnvelope =>
  error instanceof Refusal
    ? { success: 0, errorCode: error.code, errorMSG: error.message }
    : { success: 0, errorCode: 'S0000', errorMSG: "the server's log says why" };

const hash = (secret: string): string => createHash('sha256').update(secret).digest('hex');
