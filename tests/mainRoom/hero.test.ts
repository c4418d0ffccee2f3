import { afterEach, expect, test, vi } from 'vitest';
import { AutoDestroyLabel } from '../../src/core/screens/AutoDestroyLabel';
import { CommonParams } from '../../src/core/CommonParams';
import { EventManager } from '../../src/core/EventManager';
import { EventName } from '../../src/core/ids/EventName';
import { FormID } from '../../src/core/ids/FormID';
import type { Figure } from '../../src/core/figures/Skeletons';
import { VoicePlayer } from '../../src/core/sound/VoicePlayer';
import { UIUtil } from '../../src/core/screens/UIUtil';
import { files } from '../../src/engine/files';
import { stage } from '../../src/engine/Stage';
import { Chat } from '../../src/heroFoster/Chat';
import { faceOf, moodBand, touchLine } from '../../src/mainRoom/HeroRules';
import { MainRoom } from '../../src/mainRoom/MainRoom';
import { play, type Game } from '../play';
import { delayDownloads } from '../helpers/delayDownloads';
import { failDownloads } from '../helpers/failDownloads';

let game: Game;
const room = () => MainRoom.Instance;
const hero = () => room().box_people.childAt(0) as Figure;
const say = (name: EventName, ...args: unknown[]) => EventManager.SendEvent(name, args);
const isMasked = () => stage.children.some(child => child instanceof AutoDestroyLabel);

/** Sets the current hero and his clothes. */
function dress(personId: number, decorateId: number): void {
  CommonParams.nMainPersonId = personId;
  game.player.decorateInfo = [{ personId, decorateId }];
}

/** Opens the main room with a hero in a given mood. */
async function visit(personId = 1, mood = 50): Promise<void> {
  game = await play({ account: 'late' });
  dress(personId, 0);
  game.server.player('late').moods[personId - 1] = mood;
  // Earlier tests may have loaded these figures, and a loaded figure shows at once.
  for (const clothes of ['1_1', '2_1', '3_1', '4_1', '2_2']) UIUtil.clearTemplet(`res/spine/nanzhu_skin/nanzhu_skin_${clothes}.sk`);
  game.open(FormID.MAINR_ROOM);
  await game.run(500);
}

afterEach(() => {
  vi.restoreAllMocks();
  room().removeSelf();
  game.end();
});

test.each([
  [1, 9, 'nanguo'],
  [1, 10, 'talk_2'],
  [2, 89, 'talk_2'],
  [2, 90, 'kaixin'],
  [3, 0, 'xianqi'],
  [4, 100, 'talk_2'],
])('hero %i in the mood of %i shows "%s"', async (personId, mood, face) => {
  await visit(personId, mood);
  expect(hero().animation).toBe(face);
  expect(faceOf(personId, moodBand(mood))).toBe(face);
});

test('a touch in the main room is answered by the hero', async () => {
  await visit();
  game.tapAt(780, 400);
  expect(hero().animation).toMatch(/^action_[1-6]$/);
  expect(Chat.Instance.displayed).toBe(true);
});

test('a touch is answered with a line and an animation; then the hero shows the expression requested meanwhile', async () => {
  await visit();
  say(EventName.PLAY_SPINE);
  await game.run(50);
  expect(hero().animation).toMatch(/^action_[1-5]$/);
  expect(Chat.Instance.dreamText.text).not.toContain('touch_talk');
  expect(VoicePlayer.isPlaying(room())).toBe(true);
  room().playFaceAnimation(1);
  expect(hero().animation).toMatch(/^action_/);
  expect(game.sees('林知远')).toBe(true);
  await game.run(10_000);
  expect({ heroAnimation: hero().animation, chat: Chat.Instance.displayed }).toEqual({ heroAnimation: 'nanguo', chat: false });
});

test('another touch brings another line, and the end of the first voice does not close it', async () => {
  await visit();
  say(EventName.PLAY_SPINE);
  await game.run(2900);
  say(EventName.PLAY_SPINE);
  await game.run(2900);
  expect({ isPlaying: VoicePlayer.isPlaying(room()), chat: Chat.Instance.displayed }).toEqual({ isPlaying: true, chat: true });
});

test('a new hero does not speak the line of the previous one, and shows his own mood at once', async () => {
  await visit();
  say(EventName.PLAY_SPINE);
  await game.run(300);
  dress(2, 0);
  room().initPerson(2, () => room().playFaceAnimation(3));
  await game.run(300);
  expect({ isPlaying: VoicePlayer.isPlaying(room()), chat: Chat.Instance.displayed, heroAnimation: hero().animation }).toEqual({
    isPlaying: false,
    chat: false,
    heroAnimation: 'kaixin',
  });
});

test('a line without a voice stays three seconds', async () => {
  await visit();
  say(EventName.PLAY_SPINE);
  await game.run(2900);
  expect(Chat.Instance.displayed).toBe(true);
  await game.run(500);
  expect({ chat: Chat.Instance.displayed, heroAnimation: hero().animation }).toEqual({ chat: false, heroAnimation: 'talk_2' });
});

test('formal clothes have their own animation and lines', async () => {
  game = await play();
  const lines = Array.from({ length: 200 }, () => touchLine(2, 'res/spine/lu_chengnian/lu_chengnian.sk'));
  expect(new Set(lines.map(({ action }) => action))).toEqual(new Set(['action_6']));
  expect(new Set(lines.map(({ line }) => line)).size).toBe(5);
  const others = Array.from({ length: 400 }, () => touchLine(2, 'res/spine/ambrel_pifu/ambrel_pifu.sk').line);
  expect(new Set(others).size).toBe(20);
});

test('the hero talks for the time requested last, or until he is stopped', async () => {
  await visit();
  say(EventName.PLAY_PEOPLE_TALK, 1000);
  await game.run(800);
  say(EventName.PLAY_PEOPLE_TALK, 1000, 'daxiao');
  await game.run(800);
  expect(hero().animation).toBe('daxiao');
  await game.run(300);
  expect(hero().animation).toBe('talk_2');
  say(EventName.PLAY_PEOPLE_TALK);
  await game.run(20_000);
  expect(hero().animation).toBe('talk_1');
  say(EventName.STOP_PEOPLE_TALK);
  expect(hero().animation).toBe('talk_2');
});

test('the hero steps aside and back, and changes his clothes on request', async () => {
  await visit(1, 95);
  const { box_people } = room();
  const middle = box_people.x;
  say(EventName.MOVE_PEOPLE_LEFT, true);
  await game.run(100);
  expect(box_people.x).toBeLessThan(middle);
  say(EventName.MOVE_PEOPLE_LEFT, false);
  await game.run(300);
  expect(box_people.x).toBe(middle);

  dress(1, 2);
  for (const [entrance, soon, later] of [
    [1, 'aside', 100],
    [2, 'aside', 338],
    [undefined, 'in the middle', 338],
  ] as const) {
    room().changePeopleSkin(entrance);
    await game.run(20);
    expect([hero().skId, hero().scale]).toEqual(['res/spine/nanzhu_skin/nanzhu_skin_1_2.sk', 0.6]);
    expect(hero().x < 200 ? 'aside' : 'in the middle').toBe(soon);
    await game.run(400);
    expect(hero().x).toBe(later);
  }
  say(EventName.STOP_PEOPLE_TALK);
  expect(hero().animation).toBe('daxiao'); // the animation of the hero's mood, which has not changed
});

test('only the figure requested last enters, and the current figure is not loaded again', async () => {
  await visit();
  const arrivals = vi.fn<() => void>();
  EventManager.on(EventName.REFRESH_PEOPLE, arrivals, arrivals);
  room().initPerson(1, arrivals);
  expect(arrivals).not.toHaveBeenCalled();
  for (const personId of [2, 3]) {
    dress(personId, 1);
    room().initPerson(personId);
    expect(isMasked()).toBe(true);
  }
  await game.run(100);
  expect(room().box_people.children.map(each => (each as Figure).skId)).toEqual(['res/spine/nanzhu_skin/nanzhu_skin_3_1.sk']);
  expect({ arrivalsCalls: arrivals.mock.calls.length, isMasked: isMasked() }).toEqual({ arrivalsCalls: 1, isMasked: false });
  EventManager.off(EventName.REFRESH_PEOPLE, arrivals, arrivals);
});

test("the main room works without the figure when it can't be loaded", async () => {
  await visit();
  vi.spyOn(files.machine, 'read').mockRejectedValue(new Error('cut'));
  dress(4, 1);
  room().initPerson(4);
  await game.run(3500);
  expect(isMasked()).toBe(true); // covered, as the connection may come back
  await game.run(1000);
  expect({ isMasked: isMasked(), hero: hero() }).toEqual({ isMasked: false, hero: undefined });
  for (const event of [EventName.PLAY_SPINE, EventName.PLAY_PEOPLE_TALK, EventName.STOP_PEOPLE_TALK, EventName.RESET_PROPLE]) say(event);
  expect(Chat.Instance.displayed).toBe(false);
});

test("a hero who couldn't be loaded comes when the line is back", async () => {
  await visit();
  const restore = failDownloads('');
  dress(4, 1);
  room().initPerson(4);
  await game.run(30_000);
  restore();
  await game.run(3500);
  expect(hero().skId).toBe('res/spine/nanzhu_skin/nanzhu_skin_4_1.sk');
});

test('a slow figure blocks the main room for ten seconds at most, and enters when it is loaded', async () => {
  await visit();
  const arrive = delayDownloads('');
  dress(2, 2);
  room().initPerson(2);
  await game.run(9900);
  expect(isMasked()).toBe(true);
  await game.run(200);
  expect({ isMasked: isMasked(), hero: hero() }).toEqual({ isMasked: false, hero: undefined });
  arrive();
  await game.run(1200);
  expect(hero().skId).toBe('res/spine/nanzhu_skin/nanzhu_skin_2_2.sk');
});

test('leaving in the middle of a line ends the line, and the hero is there at the return', async () => {
  await visit();
  say(EventName.MOVE_PEOPLE_LEFT, true);
  say(EventName.PLAY_SPINE);
  await game.run(300);
  room().exitForm();
  await game.run(500);
  expect({ isPlaying: VoicePlayer.isPlaying(room()), chat: Chat.Instance.displayed, hero: hero() }).toEqual({
    isPlaying: false,
    chat: false,
    hero: undefined,
  });
  const loads = vi.spyOn(files.machine, 'read');
  game.open(FormID.MAINR_ROOM);
  await game.run(500);
  expect(hero().displayed).toBe(true);
  expect(room().box_people.centerX).toBe(0);
  expect(loads.mock.calls.filter(([path]) => path.includes('.sk'))).toEqual([]);
  UIUtil.clearTemplet(hero().skId);
});

test('the hero can be shown in a story and in the main room at the same time', async () => {
  await visit();
  const [inRoom, { skId }] = [hero(), hero()];
  const inStory = UIUtil.createSkeleton(skId, stage)!;
  await game.run(100);
  expect({ inRoom: inRoom.displayed, inStory: inStory.displayed }).toEqual({ inRoom: true, inStory: true });
  inStory.destroy();
  UIUtil.clearTemplet(skId);
  await game.run(100);
  expect(hero()).toBe(inRoom);

  room().exitForm();
  await game.run(500);
  UIUtil.clearTemplet(skId);
  await game.run(100);
  game.open(FormID.MAINR_ROOM);
  await game.run(500);
  expect({ hero: hero().displayed, heroPlaying: hero().playing }).toEqual({ hero: true, heroPlaying: true });
});

test('before the hero is unlocked, the main room is empty', async () => {
  game = await play({ account: 'new' });
  game.open(FormID.MAINR_ROOM);
  await game.run(500);
  say(EventName.SHOW_ROOM, true);
  await game.run(500);
  expect({ hero: hero(), isMasked: isMasked() }).toEqual({ hero: undefined, isMasked: false });
});
