import type { DramaItem } from '../../core/dramas/DramaItem';
import type { Node } from '../../engine/Node';
import {
  Look_for_cat,
  Story_board_10,
  Story_board_4,
  Story_board_5,
  Story_board_6,
  Story_board_7,
  Story_board_8,
  Story_board_9,
} from './pages';
import type { Place, StoryBoard } from './StoryBoard';
import { Story_board_1 } from './Story_board_1';
import { Story_board_2 } from './Story_board_2';
import { Story_board_3 } from './Story_board_3';

/** Page classes by the number or name in a step. */
const kinds: Readonly<Record<string, new () => StoryBoard>> = {
  1: Story_board_1,
  2: Story_board_2,
  3: Story_board_3,
  4: Story_board_4,
  5: Story_board_5,
  6: Story_board_6,
  7: Story_board_7,
  8: Story_board_8,
  9: Story_board_9,
  10: Story_board_10,
  LOOK_CAT: Look_for_cat,
};

export const StoryBoardManager = {
  /** Shows a comic page from a step's value such as "4,chase": the kind of page, and the prefix of its picture ids. */
  showStoryBoard(value: string, box: Node, { step, ...place }: Place & { step: DramaItem }): void {
    const [kind = '', id, ...more] = value.split(',');
    const Board = Object.hasOwn(kinds, kind) ? kinds[kind] : undefined;
    if (!Board || !id || more.length) return;
    let board = box.children.find((each): each is StoryBoard => each.constructor === Board && !(each as StoryBoard).isLeaving);
    if (!board?.grows) {
      board?.destroy();
      board = box.addChild(new Board());
    }
    board.init(id, step, place);
  },
};
