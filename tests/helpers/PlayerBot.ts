import type { CardOperation } from '../../src/cards/CardOperation';
import type { DrawCardNew } from '../../src/cards/DrawCardNew';
import type { Capital } from '../../src/common/spending/Capital';
import type { CapitalItem } from '../../src/common/spending/CapitalItem';
import type { Help } from '../../src/common/guide/Help';
import type { DelegateFight } from '../../src/delegate/DelegateFight';
import type { DelegateFightFinish } from '../../src/delegate/DelegateFightFinish';
import type { DelegateFightReady } from '../../src/delegate/DelegateFightReady';
import type { DelegateInfo } from '../../src/delegate/DelegateInfo';
import type { Chapter } from '../../src/drama/Chapter';
import type { ChoiceDialog } from '../../src/drama/choices/ChoiceDialog';
import type { ChapterDeathTips } from '../../src/drama/ending/ChapterDeathTips';
import type { PrefaceChapter } from '../../src/drama/preface/PrefaceChapter';
import type { PrefaceChapterDebris } from '../../src/drama/preface/PrefaceChapterDebris';
import type { Node } from '../../src/engine/Node';
import type { Stage } from '../../src/engine/Stage';
import type { MainRoom } from '../../src/mainRoom/MainRoom';
import type { PlotEntranceMain } from '../../src/polt/new_plot/PlotEntranceMain';
import type { PlotMainChapter } from '../../src/polt/new_plot/PlotMainChapter';
import type { NewNameUI } from '../../src/windows/NewNameUI';
import type { Set_name } from '../../src/windows/Set_name';
import type { Game } from '../play';

/** How the bot acts on the game: through a test's `Game`, or through real pointer events in a browser. */
export type PlayerInput = Pick<Game, 'tapAt' | 'drag' | 'run'>;

/** The screens that the bot can handle. It finds them by their names on the stage, as the classes of a built page can't be imported. */
interface Screens {
  Help: Help;
  ChoiceDialog: ChoiceDialog;
  ChapterDeathTips: ChapterDeathTips;
  PrefaceChapter: PrefaceChapter;
  PrefaceChapterDebris: PrefaceChapterDebris;
  NewNameUI: NewNameUI;
  Set_name: Set_name;
  ShowRewardCard: Node;
  ShowReward: Node;
  ShowLimitBag: Node;
  MentalUpGrade: Node;
  Chapter: Chapter;
  PlotMainChapter: PlotMainChapter;
  PlotEntranceMain: PlotEntranceMain;
  MainRoom: MainRoom;
  DrawCardNew: DrawCardNew;
  DelegateInfo: DelegateInfo;
  DelegateFightReady: DelegateFightReady;
  DelegateFight: DelegateFight;
  DelegateFightFinish: DelegateFightFinish;
  CardOperation: CardOperation;
  CardHandleMain: Node;
  CardSuccessLevel: Node;
  Handset: Node;
}

/** A bot that plays like a new player: it follows every guide, taps what is highlighted, and otherwise takes the next obvious step. */
export class PlayerBot {
  /** The screens on which the bot has acted, in order; the last ones explain why a test got stuck. */
  readonly visited: string[] = [];

  constructor(
    private readonly game: PlayerInput,
    private readonly stage: Stage,
  ) {}

  /** What the bot does on each screen, when no other known screen lies above. */
  private readonly actions: { readonly [Name in keyof Screens]: (screen: Screens[Name]) => void | Promise<void> } = {
    Help: ({ img_mouse }) => this.game.tapAt(img_mouse.x, img_mouse.y),
    ChoiceDialog: dialog => this.answer(dialog),
    ChapterDeathTips: ({ btn_sure }) => {
      this.deadEnds.add(this.question);
      this.tap(btn_sure);
    },

    PrefaceChapter: prologue => this.playPrologue(prologue),
    PrefaceChapterDebris: mirror => this.mendMirror(mirror),
    NewNameUI: ({ cat_name, btn_cat_sure }) => {
      cat_name.text ||= '年糕';
      this.tap(btn_cat_sure);
    },
    Set_name: ({ txtInput_first_name, txtInput_name, btn_sure }) => {
      Object.assign(txtInput_first_name, { text: '林' });
      Object.assign(txtInput_name, { text: '小满' });
      this.tap(btn_sure);
    },

    ShowRewardCard: () => this.game.tapAt(200, 600),
    ShowReward: () => this.game.tapAt(200, 600),
    ShowLimitBag: () => this.game.tapAt(200, 600), // closes the offer without buying
    MentalUpGrade: () => this.game.tapAt(200, 600),

    Chapter: ({ jumpBtn }) => this.tap(jumpBtn),
    PlotMainChapter: path => this.continueStory(path),
    PlotEntranceMain: ({ btn_0 }) => this.tap(btn_0),
    MainRoom: ({ btn_main_polt }) => this.tap(btn_main_polt),
    DrawCardNew: machine => this.drawCards(machine),

    /** Leaves the details when the fight did not start the last time: the player has too little power. */
    DelegateInfo: ({ btn_survey_clue }) => (this.visited.at(-2) === 'DelegateInfo' ? this.game.tapAt(20, 600) : this.tap(btn_survey_clue)),
    DelegateFightReady: team => this.chooseTeam(team),
    DelegateFight: ({ btn_back }) => this.tap(btn_back),
    DelegateFightFinish: ({ box_succeed, btn_card_level }) => (box_succeed.visible ? this.game.tapAt(1100, 640) : this.tap(btn_card_level)),
    CardOperation: ({ list_card, btn_back }) =>
      this.tap(this.visited.at(-2) === 'CardHandleMain' ? btn_back : (list_card.getCell(this.levelledUp++ % 3) ?? btn_back)),
    CardHandleMain: card => this.levelUp(card),
    CardSuccessLevel: () => this.game.tapAt(200, 600),

    Handset: phone => this.endCall(phone),
  };

  /** Takes one step on the topmost known screen, then waits 600 ms. On an unknown screen the bot taps the back or close button. */
  async act(): Promise<void> {
    const exitButton = (screen: Node) => screen.child('btn_back', true) ?? screen.child('btn_close', true);
    const screen = [...this.stage.children].reverse().find(one => one.visible && (one.name in this.actions || exitButton(one)));
    this.visited.push(screen?.name ?? 'waits');
    const action = this.actions[screen?.name as keyof Screens] as ((screen: Node) => void | Promise<void>) | undefined;
    if (screen) await (action ? action(screen) : this.tap(exitButton(screen)!));
    await this.game.run(600);
  }

  private tap(node: Node): void {
    const { x, y } = node.middleOnStage;
    this.game.tapAt(x, y);
  }

  /** Chooses the first answer, or the second when the first has led to a dead end before. */
  private answer({ btn_0, btn_1 }: ChoiceDialog): void {
    this.question = `${btn_0.label} ${btn_1.label}`;
    this.tap(this.deadEnds.has(this.question) ? btn_1 : btn_0);
  }
  private question = '';
  private readonly deadEnds = new Set<string>();

  private playPrologue({ hub, img_flower, img_book, img_debris_1, img_picture, img_exit }: PrefaceChapter): void | Promise<void> {
    const page = this.stage.child('swipe');
    if (page) return this.game.drag(page, { x: -200 });
    if (!hub.m_bCanDragLsj) return this.game.tapAt(780, 240);
    const things = [img_flower, img_book, img_debris_1, img_picture, img_exit].filter(({ visible }) => visible);
    things[this.memoriesSeen++ % things.length]!.event('click', { stopPropagation: () => {} });
  }
  private memoriesSeen = 0;

  private async mendMirror({ img_1, img_2, img_3 }: PrefaceChapterDebris): Promise<void> {
    for (const piece of [img_2, img_3, img_1])
      if (piece.mouseEnabled !== false) await this.game.drag(piece, { x: 780 - piece.x, y: 360 - piece.y });
  }

  /** Takes due chests first, then opens the next section, and at the end the next chapter. */
  private continueStory({ panel_plot, view_reward, img_next_chapter }: PlotMainChapter): void {
    const chest =
      view_reward.list_star.visible && view_reward.list_star.cells.findLast(({ img_reward_type_eff }) => img_reward_type_eff.visible);
    if (chest) return this.tap(chest);
    if (view_reward.img_reward_box.child('red_point')!.visible) return this.tap(view_reward.img_reward_box);
    const next = panel_plot.children.find(box => box.visible && box.child('img_arrow')?.visible);
    if (!next) return img_next_chapter.visible ? this.tap(img_next_chapter) : undefined;
    panel_plot.scrollBar.value = next.y - 300;
    this.tap(next);
  }

  private drawCards(machine: DrawCardNew): void {
    const { btn_close, btn_auto_draw, btn_show_all, lbl_close_card_box, box_card } = machine;
    const tickets = (machine.child('Capital') as Capital | undefined)?.content.childAt(0) as CapitalItem | undefined;
    if (box_card.visible) this.tap(btn_show_all.visible ? btn_show_all : lbl_close_card_box);
    else this.tap(Number(tickets?.lbl_num.text) >= 8 ? btn_auto_draw : btn_close);
  }

  /** Levels up a card with all suitable materials. Three cards take turns. */
  private async levelUp(card: Node): Promise<void> {
    if (this.visited.at(-2) !== 'CardOperation') return this.tap(card.child('btn_back', true)!);
    this.tap(card.child('btn_auto_choose', true)!);
    await this.game.run(600);
    this.tap(card.child('btn_level', true)!);
  }
  private levelledUp = 0;

  /** Declines or closes a call on the in-game phone. */
  private endCall(phone: Node): void {
    const buttons = ['btn_refused', 'btn_accept', 'btn_cancel', 'btn_exit'].map(name => phone.child(name, true));
    const button = buttons.find(button => button?.visible);
    if (button) this.tap(button);
  }

  private chooseTeam({ list_card, list_add, btn_start }: DelegateFightReady): void {
    const free = list_add.cells.filter(({ add_card, face }) => add_card.skin.endsWith('add_card.png') && !face.visible);
    const next = free.length ? list_card.cells.find(({ grow }) => !grow.visible) : undefined;
    this.tap(next ?? btn_start);
  }
}
