import { ActiveLauncher } from '../../src/active/ActiveLauncher';
import { DrawCardNew } from '../../src/cards/DrawCardNew';
import { Help } from '../../src/common/Help';
import { CommonParams } from '../../src/core/CommonParams';
import { DramaQuery } from '../../src/core/dramas/DramaQuery';
import { DelegateFight } from '../../src/delegate/DelegateFight';
import { DelegateFightReady } from '../../src/delegate/DelegateFightReady';
import { DelegateInfo } from '../../src/delegate/DelegateInfo';
import { Chapter } from '../../src/drama/Chapter';
import { ChoiceDialog } from '../../src/drama/choices/ChoiceDialog';
import { ChapterDeathTips } from '../../src/drama/ending/ChapterDeathTips';
import { PrefaceChapter } from '../../src/drama/preface/PrefaceChapter';
import { PrefaceChapterDebris } from '../../src/drama/preface/PrefaceChapterDebris';
import type { Node } from '../../src/engine/Node';
import { stage } from '../../src/engine/Stage';
import { MainRoom } from '../../src/mainRoom/MainRoom';
import { PlotEntranceMain } from '../../src/polt/new_plot/PlotEntranceMain';
import { PlotMainChapter } from '../../src/polt/new_plot/PlotMainChapter';
import { NewNameUI } from '../../src/windows/NewNameUI';
import { Set_name } from '../../src/windows/Set_name';
import type { Game } from '../play';

/** How she reaches the game: a test's own hand, or a real finger in a browser. */
type Hand = Pick<Game, 'player' | 'tapAt' | 'drag' | 'run'>;

/** Plays as somebody who has never seen the game: she follows every guide, opens what shines, and does the next obvious thing. */
export class Newcomer {
  /** What she has done, for a test that wonders why she stands still. */
  readonly diary: string[] = [];

  constructor(private readonly game: Hand) {
    // Each little scene is played in a test of its own. Here she has a lucky hand.
    ActiveLauncher.showInterActive = (_type, { callback }) => {
      const right = DramaQuery.Instance.getCorrectArr(Chapter.Instance.dramaIndex, 1) ?? [];
      Object.assign(CommonParams, { Chapter_hd_once_result: 1, chooseArray: [...right] });
      callback();
    };
  }

  /** What she does when this screen is the topmost one that she knows. */
  private readonly habits: Readonly<Record<string, () => void | Promise<void>>> = {
    Help: () => this.game.tapAt(Help.Instance.img_mouse.x, Help.Instance.img_mouse.y),
    ChoiceDialog: () => this.answer(),
    ChapterDeathTips: () => {
      this.deadEnds.add(this.question);
      this.tap(ChapterDeathTips.Instance.btn_sure);
    },

    PrefaceChapter: () => this.remember(),
    PrefaceChapterDebris: () => this.mendMirror(),
    NewNameUI: () => {
      NewNameUI.Instance.cat_name.text ||= '年糕';
      this.tap(NewNameUI.Instance.btn_cat_sure);
    },
    Set_name: () => {
      Object.assign(Set_name.Instance.txtInput_first_name, { text: '林' });
      Object.assign(Set_name.Instance.txtInput_name, { text: '小满' });
      this.tap(Set_name.Instance.btn_sure);
    },

    ShowRewardCard: () => this.game.tapAt(200, 600),
    ShowReward: () => this.game.tapAt(200, 600),
    MentalUpGrade: () => this.game.tapAt(200, 600),

    Chapter: () => this.tap(Chapter.Instance.jumpBtn),
    PlotMainChapter: () => this.goOn(),
    PlotEntranceMain: () => this.tap(PlotEntranceMain.Instance.btn_0),
    MainRoom: () => this.tap(MainRoom.Instance.btn_main_polt),
    DrawCardNew: () => this.draw(),

    DelegateInfo: () => this.tap(DelegateInfo.Instance.btn_survey_clue),
    DelegateFightReady: () => this.chooseTeam(),
    DelegateFight: () => this.tap(DelegateFight.Instance.btn_back),
    DelegateFightFinish: () => this.game.tapAt(1100, 640),
  };

  /** Does one thing, and looks what comes of it. Where she knows nothing to do, she goes back. */
  async act(): Promise<void> {
    const wayOut = (screen: Node) => screen.child('btn_back', true) ?? screen.child('btn_close', true);
    const screen = [...stage.children].reverse().find(one => one.visible && (one.name in this.habits || wayOut(one)));
    this.diary.push(screen?.name ?? 'waits');
    if (screen) await (this.habits[screen.name] ?? (() => this.tap(wayOut(screen)!)))();
    await this.game.run(600);
  }

  private tap(node: Node): void {
    const { x, y } = node.localToGlobal({ x: node.width / 2, y: node.height / 2 });
    this.game.tapAt(x, y);
  }

  /** The first answer, unless she knows better by now. */
  private answer(): void {
    const { dramaIndex, dialogIndex } = Chapter.Instance;
    this.question = `${CommonParams.sectionDiscRead} ${dramaIndex} ${dialogIndex}`;
    const { btn_0, btn_1 } = ChoiceDialog.Instance;
    this.tap(this.deadEnds.has(this.question) ? btn_1 : btn_0);
  }
  private question = '';
  private readonly deadEnds = new Set<string>();

  private remember(): void {
    const { item, hub, img_flower, img_book, img_debris_1, img_picture, img_exit } = PrefaceChapter.Instance;
    if (item?.action === 'SLIDE_LEFT') turnPage();
    if (!hub.m_bCanDragLsj) return this.game.tapAt(780, 240);
    const things = [img_flower, img_book, img_debris_1, img_picture, img_exit].filter(({ visible }) => visible);
    things[this.seen++ % things.length]!.event('click', { stopPropagation: () => {} });
  }
  private seen = 0;

  private async mendMirror(): Promise<void> {
    const { img_1, img_2, img_3 } = PrefaceChapterDebris.Instance;
    for (const piece of [img_2, img_3, img_1])
      if (piece.mouseEnabled !== false) await this.game.drag(piece, { x: 780 - piece.x, y: 360 - piece.y });
  }

  /** Along the path, after a look into the chests. */
  private goOn(): void {
    const { panel_plot, view_reward } = PlotMainChapter.Instance;
    const chest =
      view_reward.list_star.visible && view_reward.list_star.cells.findLast(({ img_reward_type_eff }) => img_reward_type_eff.visible);
    if (chest) return this.tap(chest);
    if (view_reward.img_reward_box.child('red_point')!.visible) return this.tap(view_reward.img_reward_box);
    const next = panel_plot.children.find(box => box.visible && box.child('img_arrow')?.visible);
    if (!next) return;
    panel_plot.scrollBar.value = next.y - 300;
    this.tap(next);
  }

  private draw(): void {
    const { btn_close, btn_auto_draw, btn_show_all, lbl_close_card_box, box_card } = DrawCardNew.Instance;
    if (box_card.visible) this.tap(btn_show_all.visible ? btn_show_all : lbl_close_card_box);
    else this.tap(this.game.player.drawNum >= 8 ? btn_auto_draw : btn_close);
  }

  private chooseTeam(): void {
    const { list_card, list_add, btn_start } = DelegateFightReady.Instance;
    const free = list_add.cells.filter(({ add_card, face }) => add_card.skin.endsWith('add_card.png') && !face.visible);
    const next = free.length ? list_card.cells.find(({ grow }) => !grow.visible) : undefined;
    this.tap(next ?? btn_start);
  }
}

function turnPage(): void {
  stage.pointers.down(900, 300);
  stage.pointers.move(700, 300);
  stage.pointers.up(700, 300);
}
