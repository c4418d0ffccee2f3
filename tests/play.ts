import { vi } from 'vitest';
import { GameServer, type Client, type Start } from '../server/index';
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
import { finger } from './helpers/Finger';
import { cleanUps, resetEngine } from './helpers/resetEngine';
import { resetScreens } from './helpers/resetScreens';
import { flushPromises } from './helpers/memoryFolder';

interface Options {
  /** Progress of the player: nothing played, the middle of the story, or everything unlocked. */
  account?: Start;
}

/** Each test begins on a Wednesday at noon. The clock moves only while the test calls `run`. */
const START = new Date(2030, 4, 15, 12).getTime();

/**
 * Starts the game as a player who has just logged in, with the real screens and the real server code in the same process. Time stands still
 * until the test calls `await game.run(ms)`. All state of earlier tests is reset.
 */
export async function play({ account = 'new' }: Options = {}): Promise<Game> {
  StageConfig.init();
  resetGame();
  cleanUps.add(resetGame);
  vi.useFakeTimers({ toFake: ['Date'], now: START });
  const server = new GameServer();
  currentServer = server;
  await logIn(server, account);
  return new Game(server);
}

/** The server of the game that is running now. */
let currentServer: GameServer | undefined;

/** A running game, with the taps, drags and waits of its player. */
export class Game {
  constructor(
    /** The server, to check and change the player's data, or to disturb the network through `network`. */
    readonly server: GameServer,
  ) {}

  /** The player's data as the client knows them. */
  get player(): UserInfo {
    return CommonParams.userInfo;
  }

  open<ID extends FormID>(id: ID, ...args: ArgsOf<ID>): void {
    openForm(id, ...args);
  }

  /** Taps the middle of a node, or of a visible text. Throws when something covers the node or it takes no taps. */
  tap(target: Node | string): void {
    const { x, y } = tapPoint(typeof target === 'string' ? find(target) : target);
    this.tapAt(x, y);
  }

  /** Taps, then waits `ms` for the answer, fades and the next screen. */
  async press(target: Node | string, ms = 600): Promise<void> {
    this.tap(target);
    await this.run(ms);
  }

  /** Taps a point of the stage, whatever node lies there. */
  tapAt(x: number, y: number): void {
    finger.tap(x, y);
  }

  /** Taps a point five times a second, as an impatient player does. */
  async tapQuickly(x: number, y: number, ms = 2000): Promise<void> {
    for (let left = ms; left > 0; left -= 200) {
      this.tapAt(x, y);
      await this.run(200);
    }
  }

  /** Drags from the middle of a node by `x` and `y`, in 10 frames. */
  async drag(target: Node | string, { x: dx = 0, y: dy = 0 }: Partial<Point>): Promise<void> {
    const { x, y } = tapPoint(typeof target === 'string' ? find(target) : target);
    finger.down(x, y);
    for (let i = 1; i <= 10; i++) {
      await this.run(STEP);
      finger.move(x + (dx * i) / 10, y + (dy * i) / 10);
    }
    finger.up(x + dx, y + dy);
  }

  /** Runs the game for `ms` milliseconds, frame by frame. Files and server answers arrive in between. */
  async run(ms: number): Promise<void> {
    for (let left = ms; left > 0.001; left -= STEP) {
      if (currentServer !== this.server) throw new Error('This game is over'); // a test that has timed out must not go on during the next one
      vi.setSystemTime(Date.now() + STEP);
      wallClock.step(STEP);
      if (clock.scale) clock.step(STEP);
      await flushPromises();
    }
  }

  /** Whether a visible text on the stage contains `text`. */
  sees(text: string): boolean {
    const isThere = [...textsIn(stage)].some(shown => shown.text.includes(text));
    if (!isThere) console.log(missingText(text)); // the test runner prints the log of failed tests only
    return isThere;
  }

  end(): void {
    resetGame();
  }
}

/**
 * Does the work of the start page and the login without their screens: connects `http` to the server, loads the first files and logs in.
 */
async function logIn(server: GameServer, account: Start): Promise<void> {
  const client: Client = { sessions: [], page: '', receipts: [] };
  http.transport = async ({ url, method, body = '', headers = {} }, signal) => {
    const [path = '', query = ''] = url.slice(AppConfig.host.length).split('?');
    const connection = new AbortController();
    const abort = () => connection.abort();
    signal.addEventListener('abort', abort);
    const text = method === 'GET' ? query : body;
    const answer = await server.send(
      { path, method, text, sign: headers['sign'] ?? '', client: Object.assign(client, { page: http.page }) },
      connection.signal,
    );
    signal.removeEventListener('abort', abort); // an answer that has arrived can no longer be aborted
    return answer;
  };
  new FormRouter(forms, phonePages);
  FrameLoopManager.begin();
  loader.enableVersions('version.json');
  loader.enableAtlases('fileconfig.json');
  await flushPromises();
  const done = () => {
    StringUtil.changeLan();
    ServerCodeQuery.changeLan();
    DramaQuery.Instance.changeLanHandle();
  };
  loader.load(StartupResList(), { done });
  const { uuid: open_id, token, appId: app_id } = server.signIn(account);
  NetDao.doServerLogin({ app_id, open_id, token }, { success: ({ userId }) => (CommonParams.userID = userId) });
  await flushPromises();
  await new Promise<void>((success, fail) => UserDataReload.loadPlayer({ success, fail }));
  CommonParams.showSignIn = false; // otherwise the welfare screen covers the main room, as it does once per login
}

function resetGame(): void {
  if (currentServer) forgetPlayer(); // without a game there are no texts yet, and each missing one would be logged
  currentServer = undefined;
  resetScreens();
  resetEngine();
  for (const name of [EventName.INIT_FORM, EventName.CLOSE_FORM, EventName.CLOSE_PHONE_PAGE]) EventManager.offAll(name);
  FormEntityMap.m_mapEntity.clear();
  Object.assign(CommonParams, { isDebug: false, encode: true }); // the values of a release build
  vi.useRealTimers();
}

/** All visible texts in a node, with the nodes that show them. */
export function* textsIn(node: Node): Generator<{ node: Node; text: string }> {
  if (!node.visible || !node.alpha) return;
  if ('text' in node && typeof node.text === 'string' && node.text) yield { node, text: node.text };
  for (const child of node.children) yield* textsIn(child);
}

/** The node that shows a text; the topmost when several do. */
function find(text: string): Node {
  const all = [...textsIn(stage)];
  const found = all.findLast(shown => shown.text === text) ?? all.findLast(shown => shown.text.includes(text));
  if (!found) throw new Error(missingText(text));
  return found.node;
}

const missingText = (text: string): string =>
  `Nobody can read "${text}". What can be read: ${[...textsIn(stage)].map(shown => `"${shown.text}"`).join(', ') || 'nothing'}.`;

const nameOf = (node: Node): string => {
  const own = node.name || node.constructor.name;
  return node.parent && node.parent !== stage ? `${nameOf(node.parent)} > ${own}` : own;
};

/** The point of the stage where a tap meets the node. Throws with the obstacle when no tap can reach the node. */
function tapPoint(node: Node): Point {
  const [left = 0, top = 0, width = node.width, height] = node.hitArea ?? [0, 0, node.width, node.height];
  const isCircle = height === undefined;
  const at = node.localToGlobal({ x: left + (isCircle ? 0 : width / 2), y: top + (isCircle ? 0 : height / 2) });
  const obstacle = obstacleAt(node, at);
  if (obstacle) throw new Error(`${nameOf(node)} can't be tapped: ${obstacle}.`);
  return at;
}

const takesTaps = (node: Node): boolean =>
  node.hasListener('click') ||
  node.hasListener('down') ||
  node instanceof Tab ||
  (node instanceof List && Boolean(node.clickHandler ?? node.mouseHandler ?? node.selectEnable));

function obstacleAt(node: Node, at: Point): string | undefined {
  if (!node.displayed) return 'it is not on the stage';
  for (let each: Node | undefined = node; each; each = each.parent) {
    if (!each.visible) return each === node ? 'it is hidden' : `${nameOf(each)} is hidden`;
    const isText = each === node && 'text' in node; // a text may leave the taps to the button below
    if (each.mouseEnabled === false && !isText) return `${nameOf(each)} takes no taps now`;
  }
  if (at.x < 0 || at.y < 0 || at.x >= stage.width || at.y >= stage.height) return `it lies outside of the stage, at ${at.x}, ${at.y}`;
  const hit = stage.hit(at);
  if (hit && 'disabled' in hit && hit.disabled && (node.contains(hit) || hit.contains(node))) return 'it is disabled';
  if (node.contains(hit)) return undefined;
  if (!hit?.contains(node)) return `${hit ? nameOf(hit) : 'something'} lies on top of it`;
  // A label on a button: the button takes the tap.
  for (let each: Node | undefined = hit; each && each !== stage; each = each.parent) if (takesTaps(each)) return undefined;
  return 'nobody listens to taps there';
}
