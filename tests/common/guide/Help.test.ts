import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { GuideClick } from '../../../src/common/guide/GuideClick';
import { Help } from '../../../src/common/guide/Help';
import { holeOf } from '../../../src/common/guide/HelpRules';
import { CommonParams } from '../../../src/core/CommonParams';
import { GameUtil } from '../../../src/core/GameUtil';
import { HelpID } from '../../../src/core/ids/HelpID';
import { openWhenLoaded } from '../../../src/core/screens/openForm';
import { AskBox } from '../../../src/core/tips/AskBox';
import { LogUtil } from '../../../src/core/util/LogUtil';
import { Box, type Node } from '../../../src/engine/Node';
import { stage } from '../../../src/engine/Stage';
import { UserDataReload } from '../../../src/net/UserDataReload';
import { closeScreens, forgetPlayer } from '../../../src/windows/leaveGame';
import { delayDownloads } from '../../helpers/delayDownloads';
import { play, type Game } from '../../play';
import { Room, Wardrobe } from '../../../shell/try/guideScreens';

let game: Game;
let room: Room;
let help: Help;

beforeEach(async () => {
  game = await play();
  help = Help.Instance;
  room = new Room();
});
afterEach(() => {
  vi.restoreAllMocks();
  stage.size(1560, 720);
  game.end();
});

const wardrobe = () => stage.child('Good_list') as Wardrobe;

/** Taps the middle of a node, whatever lies there. */
function touch(node: Node): void {
  const { x, y } = node.middleOnStage;
  game.tapAt(x, y);
}

/** Checks that the frame surrounds the marker at a distance of 4 points. */
function expectFrameAround(marker: Node): void {
  const { img_choose_frame: frame } = help;
  expect([frame.width, frame.height]).toEqual([marker.width + 8, marker.height + 8]);
  expect(frame.middleOnStage).toEqual(marker.middleOnStage);
}

test.each([1280, 1560, 1600])(
  'a guide leads over two screens on a stage that is %i wide, and only the framed control takes taps',
  async width => {
    stage.size(width, 720);
    room.init();
    await game.run(600);
    expectFrameAround(room.img_help_cloth);
    expect(() => game.tap(room.btn_other)).toThrow('lies on top');
    game.tap(room.btn_cloth);

    await game.run(100);
    expect(() => game.tap(wardrobe().btn_leave)).toThrow('sp_mouse_mask lies on top'); // the second tap of a double tap is blocked
    await game.run(500);
    expectFrameAround(wardrobe().img_help_choose);
    game.tap(wardrobe().btn_choose);

    await game.run(600);
    expectFrameAround(wardrobe().img_help_material);
    expect([help.img_tips.middleOnStage.x, help.img_tips.y]).toEqual([width / 2 - 260, 370]);
    touch(wardrobe().btn_choose);
    expect(help.guideStep).toBe(3);
    touch(wardrobe().btn_material);
    expect(wardrobe().materialsTapped).toBe(0); // this step only explains the materials

    await game.run(600);
    game.tap(wardrobe().btn_leave);
    await game.run(600);
    expect({ guideStep: help.guideStep, clothes: stage.child('Good_list') }).toEqual({ guideStep: 5, clothes: undefined });
    touch(room.btn_leave);
    expect(room.displayed).toBe(false);
    await game.run(600); // the next screen does not exist, so the guide ends
    expect({ help: help.displayed, isGuideFinished: GameUtil.checkHelpFinish(HelpID.hero_cloth) }).toEqual({
      help: false,
      isGuideFinished: true,
    });
  },
);

test('the guide waits for the pictures of the next screen, which takes no taps before its control is framed', async () => {
  room.init();
  await game.run(600);
  const arrive = delayDownloads('main_room');
  const next = Object.assign(new Wardrobe(), { files: ['res/image/main_room/0.jpg'] });
  openWhenLoaded(next, () => stage.addChild(next));
  help.nextStep(HelpID.hero_cloth);
  await game.run(3000);
  arrive();
  while (!next.displayed) await game.run(16);
  expect(stage.hit(room.btn_cloth.middleOnStage)).toBe(help.sp_mouse_mask); // where an impatient player goes on tapping
  await game.run(700);
  expectFrameAround(next.img_help_choose);
});

test('while the next screen is loading, the guide does not point at the place of a control whose screen has closed', async () => {
  room.init();
  await game.run(600);
  const arrive = delayDownloads('main_room');
  const next = Object.assign(new Wardrobe(), { files: ['res/image/main_room/0.jpg'] });
  openWhenLoaded(next, () => next.init());
  room.removeSelf();
  await game.run(3000);
  expect(help.alpha).toBe(0);
  arrive();
  while (!next.displayed) await game.run(16);
  await game.run(700);
  expect(help.alpha).toBe(1);
  expectFrameAround(next.img_help_choose);
});

test('the frame follows its control when the control moves or the window is resized', async () => {
  room.init();
  await game.run(600);
  stage.size(1280, 720);
  await game.run(20);
  expectFrameAround(room.img_help_cloth);
  expect(help.img_4.y).toBe(help.img_choose_frame.y + help.img_choose_frame.height);
  room.img_help_cloth.top = 300;
  await game.run(20);
  expectFrameAround(room.img_help_cloth);
});

test.each([
  [HelpID.plot_fight, 'PlotMainChapter', 'img_help_reward', () => [help.img_tips.x, help.img_tips.y], [318, 514]],
  [
    HelpID.phone_notify,
    'PhoneDialogUI',
    'img_accept_help',
    () => [1560 - help.img_tips.x - help.img_tips.width, help.img_tips.y],
    [450, 101],
  ],
  [HelpID.phone_more, 'TelephoneUI', 'phone_more_help', () => [help.img_tips.x, help.img_tips.y], [50, 130]],
  [HelpID.phone_more_list, 'PhoneMoreUI', 'message_more_list_help', () => Object.values(help.img_tips.middleOnStage), [780, 360]],
])('the title of guide %i lies where its step says', async (id, name, marker, place, expected) => {
  stage.addChild(Object.assign(new Box(), { name, [marker]: new Box() }));
  Help.queryHelpFinish(id);
  await game.run(600);
  expect(help.img_tips.width).toBeGreaterThan(0);
  expect(place()).toEqual(expected);
});

test('a guide finds its control in the rotated phone', async () => {
  const phone = Object.assign(stage.addChild(new Box()), { rotation: 270, y: 720, width: 720, height: 1560 });
  const marker = Object.assign(new Box(), { x: 100, y: 200, width: 90, height: 40 });
  const button = Object.assign(new Box(), { x: 100, y: 200, width: 90, height: 40 });
  const page = phone.addChild(Object.assign(new Box(), { name: 'WaitingUI', img_accept_help: marker }));
  page.addChild(marker);
  const tapped = vi.fn<() => void>();
  page.addChild(button).on('click', page, tapped);
  Help.queryHelpFinish(HelpID.phone_waiting);
  await game.run(600);
  const { x, y, width, height } = holeOf(help.img_choose_frame);
  expect([x, y, width, height].map(Math.round)).toEqual([200, 530, 40, 90]);
  game.tap(button);
  expect(tapped).toHaveBeenCalledOnce();

  GuideClick.Instance.init(button);
  expect(GuideClick.Instance.img_mouse.middleOnStage).toEqual(button.middleOnStage);
});

async function logInAgain(): Promise<void> {
  const { userID } = CommonParams;
  forgetPlayer();
  CommonParams.userID = userID;
  UserDataReload.loadPlayer({ success: () => {}, fail: () => {} });
  await game.run(100);
}

test('the skip button of a guide never covers the target', async () => {
  Object.assign(room.btn_cloth, { top: 30, right: 40 });
  Object.assign(room.img_help_cloth, { top: 20, right: 20 });
  room.init();
  await game.run(3100);
  expect(help.img_skip.visible).toBe(true);
  game.tap(room.btn_cloth);
  await game.run(600);
  expect(wardrobe().displayed).toBe(true);
});

test('a guide can be skipped after three seconds, and does not come back', async () => {
  room.init();
  await game.run(2900);
  expect(() => game.tap(help.img_skip)).toThrow('is hidden');
  await game.run(200);
  game.tap(help.img_skip);
  expect({ help: help.displayed, helpId: CommonParams.helpId, guideStep: help.guideStep, inDrama: CommonParams.inDrama }).toEqual({
    help: false,
    helpId: -1,
    guideStep: 0,
    inDrama: false,
  });
  room.init();
  expect(help.displayed).toBe(false);
  await logInAgain();
  room.init();
  expect(help.displayed).toBe(false);
});

test('an unfinished guide restarts with its screen, but not after a new login', async () => {
  room.init();
  await game.run(600);
  game.tap(room.btn_cloth);
  await game.run(600);
  expect({ guideStep: help.guideStep, inDrama: CommonParams.inDrama }).toEqual({ guideStep: 2, inDrama: true });
  wardrobe().removeSelf();
  room.init();
  await game.run(600);
  expect(help.guideStep).toBe(1);
  await logInAgain();
  room.init();
  await game.run(600);
  expect({ help: help.displayed, guideStep: help.guideStep }).toEqual({ help: false, guideStep: 0 });
});

test('a guide is over when an expired login closes all screens', async () => {
  room.init();
  await game.run(600);
  closeScreens();
  expect({ helpId: CommonParams.helpId, guideStep: help.guideStep }).toEqual({ helpId: -1, guideStep: 0 });
});

test('steps reported by screens are ignored when no guide is open', async () => {
  help.nextStep(HelpID.hero_cloth);
  expect(help.displayed).toBe(false);
  room.init();
  await game.run(600);
  help.nextStep(HelpID.cat_main);
  await game.run(100);
  expect({ guideStep: help.guideStep, mouseMask: help.sp_mouse_mask.visible }).toEqual({ guideStep: 1, mouseMask: false });
  // Two screens react to one tap.
  game.tap(room.btn_cloth);
  help.nextStep(HelpID.hero_cloth);
  await game.run(600);
  expect(help.guideStep).toBe(2);
});

test('a question during a guide can be answered, and the guide goes on', async () => {
  room.init();
  await game.run(600);
  const answered = vi.fn<() => void>();
  AskBox.Instance.showBoxSure('再试一次？', answered);
  await game.run(600);
  game.tap(AskBox.Instance.btn_sure);
  expect(answered).toHaveBeenCalledOnce();
  game.tap(room.btn_cloth);
  await game.run(600);
  expect(help.guideStep).toBe(2);
});

test('a guide hides for a pop-up and shows again with its next step', async () => {
  room.init();
  await game.run(600);
  help.hide();
  game.tap(room.btn_other);
  await game.run(4000);
  expect({ visible: help.visible, displayed: help.displayed }).toEqual({ visible: false, displayed: true });
  game.tap(room.btn_cloth);
  expect(() => game.tap(wardrobe().btn_leave)).toThrow('sp_mouse_mask lies on top');
  help.hide(); // without effect, as the next step has begun
  await game.run(600);
  expect({ help: help.visible, guideStep: help.guideStep }).toEqual({ help: true, guideStep: 2 });
});

test.each([
  ['step.layerName = CatMain  is not found', ''],
  ['step.controlName = img_help_grass  is not found', 'CatMain'],
])('a guide without its control ends: %s', async (line, name) => {
  const error = vi.spyOn(LogUtil, 'error').mockReturnValue();
  if (name) stage.addChild(new Box()).name = name;
  Help.queryHelpFinish(HelpID.cat_main);
  await game.run(100);
  expect(error).toHaveBeenCalledWith(line);
  expect({ help: help.displayed, guideStep: help.guideStep, isGuideFinished: GameUtil.checkHelpFinish(HelpID.cat_main) }).toEqual({
    help: false,
    guideStep: 0,
    isGuideFinished: true,
  });
});

test('in an interactive scene a finger shows the target after two idle seconds', async () => {
  const finger = GuideClick.Instance;
  stage.addChild(room);
  finger.init(undefined);
  expect(finger.displayed).toBe(false);
  finger.init(room.btn_other);
  await game.run(1900);
  expect(finger.alpha).toBe(0);
  await game.run(1600);
  expect({ fingerAlpha: finger.alpha, hasArrow: finger.img_mouse.alpha > 0.9, target: finger.img_mouse.middleOnStage }).toEqual({
    fingerAlpha: 1,
    hasArrow: true,
    target: room.btn_other.middleOnStage,
  });
  game.tap(room.btn_other);

  finger.closeLayer();
  finger.init(room.btn_cloth); // the next target, while the finger still fades out
  await game.run(3500);
  expect([finger.alpha, finger.img_mouse.middleOnStage]).toEqual([1, room.btn_cloth.middleOnStage]);
  finger.closeLayer();
  await game.run(400);
  expect(finger.displayed).toBe(false);
});
