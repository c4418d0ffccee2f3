import { afterEach, beforeEach, describe, expect, test, vi, type MockInstance } from 'vitest';
import { EventManager } from '../../src/core/EventManager';
import { EventName } from '../../src/core/ids/EventName';
import { FormAtlas } from '../../src/core/screens/FormAtlas';
import { FormEntityMap } from '../../src/core/screens/FormEntityMap';
import { FormID } from '../../src/core/ids/FormID';
import { gone, keeps, opens, opensUnkept, type Forms } from '../../src/core/screens/Form';
import { FormRouter } from '../../src/core/screens/FormRouter';
import { openForm, openWhenLoaded } from '../../src/core/screens/openForm';
import { UIUtil } from '../../src/core/screens/UIUtil';
import { files } from '../../src/engine/files';
import { loader } from '../../src/engine/Loader';
import { Box } from '../../src/engine/Node';
import { stage } from '../../src/engine/Stage';
import { play, type Game } from '../play';

class Screen extends Box {
  readonly opened: unknown[][] = [];
  closed = 0;
  init(...args: unknown[]): void {
    this.opened.push(args);
    stage.addChild(this);
  }
  exitForm(): void {
    this.closed++;
  }
}

let game: Game;
let screen: Screen;
let errors: MockInstance<typeof console.error>;
const complaints = () => errors.mock.calls.map(([line]) => line as string);

beforeEach(async () => {
  game = await play();
  screen = Object.assign(new Screen(), { name: 'ClueCollect' });
  const nothing = Object.fromEntries(Object.values(FormID).map(id => [id, gone])) as Forms;
  for (const name of [EventName.INIT_FORM, EventName.CLOSE_FORM, EventName.CLOSE_PHONE_PAGE]) EventManager.offAll(name);
  new FormRouter(
    {
      ...nothing,
      [FormID.SET]: opens(
        () => screen,
        (each, red: boolean) => each.init(red),
      ),
      [FormID.BAG]: keeps(
        () => screen,
        (each, tab: number) => each.init(tab),
      ),
      [FormID.LOGINWIN]: opensUnkept(
        () => screen,
        each => each.init(),
      ),
    },
    { LauncherUI: () => ({ close: () => screen.closed++ }) },
  );
  errors = vi.spyOn(console, 'error');
});

test.each([
  ['a screen opens with its arguments and is remembered', FormID.SET, { opened: [[true]], kept: true, complaint: '' }],
  ['a screen is only remembered, and its sender opens it', FormID.BAG, { opened: [], kept: true, complaint: '' }],
  ['a screen opens and nobody can look it up', FormID.LOGINWIN, { opened: [[]], kept: false, complaint: '' }],
  ['an id has no screen any more', FormID.SIGNIN, { opened: [], kept: false, complaint: '界面实体id设置错误 id= 4' }],
])('%s', (_case, id, { opened, kept, complaint }) => {
  EventManager.SendEvent(EventName.INIT_FORM, [id, true]);
  expect(screen.opened).toEqual(opened);
  expect(FormEntityMap.getFormEntity(id)).toBe(kept ? screen : undefined);
  expect(complaints().join()).toBe(complaint);
});

test('a screen that can not be opened is not remembered', () => {
  screen.init = () => {
    throw new Error('no data');
  };
  expect(() => EventManager.InitForm(FormID.SET, true)).toThrow('no data');
  expect(FormEntityMap.getFormEntity(FormID.SET)).toBeUndefined();
});

test('screens close by form name, by id, and phone pages by scene name', () => {
  EventManager.SendEvent(EventName.CLOSE_FORM, 'ClueCollect');
  expect(screen.closed).toBe(0); // the screen is not on the stage
  EventManager.InitForm(FormID.SET, false);
  EventManager.SendEvent(EventName.CLOSE_FORM, 'Nobody');
  EventManager.SendEvent(EventName.CLOSE_FORM, 'ClueCollect');
  expect(screen.closed).toBe(1);
  FormEntityMap.closeForm(FormID.SET);
  expect(screen.closed).toBe(2);
  EventManager.SendEvent(EventName.CLOSE_PHONE_PAGE, 'toolbar');
  EventManager.SendEvent(EventName.CLOSE_PHONE_PAGE, 'LauncherUI');
  expect(screen.closed).toBe(3);
  FormEntityMap.closeForm(FormID.BAG);
  expect(complaints()).toEqual(['获取界面实体出错。。id= 5']);
});

describe('a screen with files', () => {
  let arrive: () => void;
  beforeEach(() => {
    const wanted = 'res/sound/beep/commonClick.wav';
    loader.clearRes(wanted);
    Object.assign(screen, { files: [wanted] });
    vi.spyOn(files.machine, 'read').mockReturnValue(new Promise(done => (arrive = () => done(new ArrayBuffer(0)))));
  });
  afterEach(() => vi.mocked(files.machine.read).mockRestore());

  test('opens when its files are loaded; until then the stage takes no taps', async () => {
    openForm(FormID.SET, true);
    await game.run(100);
    expect([screen.opened.length, stage.hit({ x: 5, y: 5 })?.name]).toEqual([0, 'LOADING']);
    arrive();
    await game.run(100);
    expect([screen.opened, stage.child('LOADING')]).toEqual([[[true]], undefined]);
  });

  test('opens before screens that were requested later, and none is lost', async () => {
    const order: string[] = [];
    const later = ['Offer', 'Level'].map(name => Object.assign(new Screen(), { name }));
    openForm(FormID.SET, true);
    for (const each of later) openWhenLoaded(each, () => order.push(`${each.name} after ${screen.opened.length}`));
    await game.run(100);
    expect(order).toEqual([]);
    arrive();
    await game.run(100);
    expect([order, stage.child('LOADING')]).toEqual([['Offer after 1', 'Level after 1'], undefined]);
  });

  test('does not open after the player has logged out', async () => {
    openForm(FormID.SET, true);
    UIUtil.StageRemoveChildren();
    arrive();
    await game.run(100);
    expect(screen.opened).toEqual([]);
  });

  test('opens without its files when they take too long', async () => {
    openForm(FormID.SET, true);
    await game.run(5100);
    arrive();
    await game.run(100);
    expect(screen.opened).toEqual([[true]]);
  });
});

test('a screen opened directly by its sender is registered as well', () => {
  openForm(FormID.BAG, 7, 2);
  expect([screen.opened, FormEntityMap.getFormEntity(FormID.BAG)]).toEqual([[[7]], screen]);
});

test('few screens have an atlas of their own', () => {
  expect(FormAtlas.GetAtlas(FormID.TUJIAN)).toBe('res/ani/tujianUI.atlas');
  expect(FormAtlas.GetAtlas(FormID.MAINR_ROOM)).toBeUndefined();
  expect(complaints()).toEqual(['界面资源没有配置： 1']);
});
