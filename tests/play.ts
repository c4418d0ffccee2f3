import { vi } from 'vitest';
import { GameServer, type Start } from '../server/index';
import { CommonParams } from '../src/core/CommonParams';
import { DramaQuery } from '../src/core/dramas/DramaQuery';
import { EventManager } from '../src/core/EventManager';
import { EventName } from '../src/core/ids/EventName';
import { FormEntityMap } from '../src/core/screens/FormEntityMap';
import type { FormID } from '../src/core/ids/FormID';
import type { ArgsOf } from '../src/core/screens/Form';
import { FrameLoopManager } from '../src/core/FrameLoopManager';
import { FormRouter } from '../src/core/screens/FormRouter';
import { openForm } from '../src/core/screens/openForm';
import { StringUtil } from '../src/core/tables/StringUtil';
import type { UserInfo } from '../src/core/UserInfo';
import { clock, STEP, wallClock } from '../src/engine/Clock';
import { http } from '../src/engine/Http';
import { List } from '../src/engine/List';
import { loader } from '../src/engine/Loader';
import type { Node, Point } from '../src/engine/Node';
import { stage } from '../src/engine/Stage';
import { Tab } from '../src/engine/Tab';
import { forms, phonePages } from '../src/forms';
import { AppConfig } from '../src/net/AppConfig';
import { NetDao } from '../src/net/NetDao';
import { ServerCodeQuery } from '../src/net/ServerCodeQuery';
import { UserDataReload } from '../src/net/UserDataReload';
import { StageConfig } from '../src/start/StageConfig';
import { StartupResList } from '../src/windows/HealthAdvice';
import { forgetPlayer } from '../src/windows/leaveGame';
import { atEnd, beginAnew } from './helpers/beginAnew';
import { forgetScreens } from './helpers/forgetScreens';
import { arrival } from './helpers/memoryFolder';

interface Options {
  /** How far the player has come: nothing played, the middle of the story, everything unlocked. */
  account?: Start;
}

/** A test begins on a Wednesday at noon, and time passes only while it lets the game run. */
const START = new Date(2030, 4, 15, 12).getTime();

/**
 * Starts the game as a player who has just logged in. The screens are the real ones, the server is the real code in this very
 * process, and time stands still until the test says `await game.run(ms)`. Whatever an earlier test has left is gone.
 */
export async function play({ account = 'new' }: Options = {}): Promise<Game> {
  StageConfig.init();
  forgetEverything();
  atEnd.add(forgetEverything);
  vi.useFakeTimers({ toFake: ['Date'], now: START });
  const server = new GameServer();
  present = server;
  await comeIn(server, account);
  return new Game(server);
}

/** That of the game which is played now. */
let present: GameServer | undefined;

/** The game in the hands of a test. */
export class Game {
  constructor(
    /** To look behind the scenes, and to make the network to it bad. */
    readonly server: GameServer,
  ) {}

  /** What the game knows about its player. */
  get player(): UserInfo {
    return CommonParams.userInfo;
  }

  open<ID extends FormID>(id: ID, ...args: ArgsOf<ID>): void {
    openForm(id, ...args);
  }

  /** Taps the middle of a node, or of a text that can be read. It fails when a player's finger would meet something else. */
  tap(target: Node | string): void {
    const { x, y } = reach(typeof target === 'string' ? find(target) : target);
    this.tapAt(x, y);
  }

  /** Taps, and lets what follows come to rest: the answer, a fade, the screen that opens. */
  async press(target: Node | string, ms = 600): Promise<void> {
    this.tap(target);
    await this.run(ms);
  }

  /** Taps a point of the stage, whatever lies there. */
  tapAt(x: number, y: number): void {
    stage.pointers.down(x, y);
    stage.pointers.up(x, y);
  }

  /** Draws a finger from the middle of a node over the stage; it takes 10 frames for the way. */
  async drag(target: Node | string, { x: dx = 0, y: dy = 0 }: Partial<Point>): Promise<void> {
    const { x, y } = reach(typeof target === 'string' ? find(target) : target);
    stage.pointers.down(x, y);
    for (let i = 1; i <= 10; i++) {
      await this.run(STEP);
      stage.pointers.move(x + (dx * i) / 10, y + (dy * i) / 10);
    }
    stage.pointers.up(x + dx, y + dy);
  }

  /** Lets time pass, frame by frame. Files and answers of the server come in between. */
  async run(ms: number): Promise<void> {
    for (let left = ms; left > 0.001; left -= STEP) {
      if (present !== this.server) throw new Error('This game is over'); // a test that ran out of time must not play on in the next one
      vi.setSystemTime(Date.now() + STEP);
      wallClock.step(STEP);
      if (clock.scale) clock.step(STEP);
      await arrival();
    }
  }

  /** Whether a text, or a part of one, can be read on the stage. */
  sees(text: string): boolean {
    const isThere = [...textsIn(stage)].some(shown => shown.text.includes(text));
    if (!isThere) console.log(unreadable(text)); // only a failed test prints it
    return isThere;
  }

  end(): void {
    forgetEverything();
  }
}

/** What the start page and the login do, without their pictures. */
async function comeIn(server: GameServer, account: Start): Promise<void> {
  const sessions: string[] = [];
  http.transport = async ({ url, method, body = '', headers = {} }, signal) => {
    const [path = '', query = ''] = url.slice(AppConfig.host.length).split('?');
    const line = new AbortController();
    const hangUp = () => line.abort();
    signal.addEventListener('abort', hangUp);
    const text = method === 'GET' ? query : body;
    const answer = await server.send({ path, method, text, sign: headers['sign'] ?? '', sessions }, line.signal);
    signal.removeEventListener('abort', hangUp); // who hangs up after the answer has come has it
    return answer;
  };
  new FormRouter(forms, phonePages);
  FrameLoopManager.begin();
  loader.enableVersions('version.json');
  loader.enableAtlases('fileconfig.json');
  await arrival();
  const done = () => {
    StringUtil.changeLan();
    ServerCodeQuery.changeLan();
    DramaQuery.Instance.changeLanHandle();
  };
  loader.load(StartupResList(), { done });
  const { uuid: open_id, token, appId: app_id } = server.signIn(account);
  NetDao.doServerLogin({ app_id, open_id, token }, { success: ({ userId }) => (CommonParams.userID = userId) });
  await arrival();
  await new Promise<void>((success, fail) => UserDataReload.loadPlayer({ success, fail }));
  CommonParams.showSignIn = false; // else welfare lies over the room, as it does once a login
}

function forgetEverything(): void {
  present = undefined;
  forgetPlayer();
  forgetScreens();
  beginAnew();
  for (const name of [EventName.INIT_FORM, EventName.CLOSE_FORM, EventName.CLOSE_PHONE_PAGE]) EventManager.offAll(name);
  FormEntityMap.m_mapEntity.clear();
  Object.assign(CommonParams, { isDebug: false, encode: true }); // as on a phone
  vi.useRealTimers();
}

/** What can be read in a node. */
export function* textsIn(node: Node): Generator<{ node: Node; text: string }> {
  if (!node.visible || !node.alpha) return;
  if ('text' in node && typeof node.text === 'string' && node.text) yield { node, text: node.text };
  for (const child of node.children) yield* textsIn(child);
}

/** The node that shows a text; where several do, the one on top. */
function find(text: string): Node {
  const all = [...textsIn(stage)];
  const found = all.findLast(shown => shown.text === text) ?? all.findLast(shown => shown.text.includes(text));
  if (!found) throw new Error(unreadable(text));
  return found.node;
}

const unreadable = (text: string): string =>
  `Nobody can read "${text}". What can be read: ${[...textsIn(stage)].map(shown => `"${shown.text}"`).join(', ') || 'nothing'}.`;

const nameOf = (node: Node): string => {
  const own = node.name || node.constructor.name;
  return node.parent && node.parent !== stage ? `${nameOf(node.parent)} > ${own}` : own;
};

/** Where to put a finger on a node. Says what is in the way when there is something. */
function reach(node: Node): Point {
  const [left = 0, top = 0, width = node.width, height] = node.hitArea ?? [0, 0, node.width, node.height];
  const isCircle = height === undefined;
  const at = node.localToGlobal({ x: left + (isCircle ? 0 : width / 2), y: top + (isCircle ? 0 : height / 2) });
  const obstacle = obstacleAt(node, at);
  if (obstacle) throw new Error(`${nameOf(node)} can't be tapped: ${obstacle}.`);
  return at;
}

const hears = (node: Node): boolean =>
  node.hasListener('click') ||
  node.hasListener('down') ||
  node instanceof Tab ||
  (node instanceof List && Boolean(node.clickHandler ?? node.mouseHandler ?? node.selectEnable));

function obstacleAt(node: Node, at: Point): string | undefined {
  if (!node.displayed) return 'it is not on the stage';
  for (let each: Node | undefined = node; each; each = each.parent) {
    if (!each.visible) return each === node ? 'it is hidden' : `${nameOf(each)} is hidden`;
    const isText = each === node && 'text' in node; // it may leave the taps to the button that it stands on
    if (each.mouseEnabled === false && !isText) return `${nameOf(each)} takes no taps now`;
  }
  if (at.x < 0 || at.y < 0 || at.x >= stage.width || at.y >= stage.height) return `it lies outside of the stage, at ${at.x}, ${at.y}`;
  const hit = stage.hit(at);
  if (hit && 'disabled' in hit && hit.disabled && (node.contains(hit) || hit.contains(node))) return 'it is disabled';
  if (node.contains(hit)) return undefined;
  if (!hit?.contains(node)) return `${hit ? nameOf(hit) : 'something'} lies on top of it`;
  // A label on a button: the button takes the tap.
  for (let each: Node | undefined = hit; each && each !== stage; each = each.parent) if (hears(each)) return undefined;
  return 'nobody listens to taps there';
}
