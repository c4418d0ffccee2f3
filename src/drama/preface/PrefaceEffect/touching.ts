/** Effects that need the player's finger. */
import { tweenInTurn } from '../../../core/screens/tweenInTurn';
import { middle } from '../../../engine/Pins';
import { Action_prompt } from '../../../active/aids/Action_prompt';
import { CommonParams } from '../../../core/CommonParams';
import { TweentoManager } from '../../../core/screens/TweentoManager';
import { ImageQuery } from '../../../core/tables/ImageQuery';
import { clock } from '../../../engine/Clock';
import { startDrag, stopDrag, type DragArea } from '../../../engine/Drag';
import { FrameAnimation } from '../../../engine/FrameAnimation';
import { Image } from '../../../engine/Image';
import { Box, type Node, type Point } from '../../../engine/Node';
import type { Touch } from '../../../engine/Pointers';
import { coverStage, putAbove } from '../../SceneEffect/props';
import { changing } from './changing';

const HAND = 'res/anim/hand_move/hand1001.atlas';
/** Length of a swipe in points. */
const SWIPE = 70;
/** A swipe has to begin right of this x position. */
const RIGHT_OF = 700;

/** A piece snaps in when its middle is this close to the middle of the stage. */
const NEAR = 280;
const isHome = ({ x, y }: Point): boolean => Math.hypot(x - 780, y - 360) < NEAR;

/** Start positions of the mirror's pieces. */
const pieces: Readonly<Record<string, Point>> = { '2': { x: 1100, y: 165 }, '3': { x: 196, y: 564 }, '4': { x: 1133, y: 521 } };

/** Shows with a finger how to drag a piece. */
export function showWay(parent: Node): void {
  const way = parent.addChild(Object.assign(new Box(), { x: 626, y: 223, rotation: -14, mouseEnabled: false }));
  Action_prompt.Instance.showLinePrompt(way, { width: 400, height: 100 });
}

export const touching = {
  /** Waits until the player swipes to the left. Everything else is blocked. */
  slideToLeft(done: () => void): void {
    const cover = coverStage({ name: 'swipe', mouseEnabled: true });
    const hand = cover.addChild(Object.assign(new FrameAnimation(), { x: 691, y: 363, interval: 30, visible: false, mouseEnabled: false }));
    const show = (): void => {
      hand.visible = true;
      hand.loadAtlas(HAND).play();
    };
    if (CommonParams.isShowSlideTips) clock.once(2000, hand, show);
    else show();
    CommonParams.isShowSlideTips = true;

    let from: Point | undefined;
    cover.on('down', cover, ({ stageX: x, stageY: y }: Touch) => (from = x > RIGHT_OF ? { x, y } : undefined));
    cover.on('up', cover, () => (from = undefined));
    cover.on('move', cover, ({ stageX: x, stageY: y }: Touch) => {
      if (!from || x >= from.x || Math.hypot(x - from.x, y - from.y) <= SWIPE) return;
      cover.removeSelf();
      done();
    });
  },

  /** Shows a hand that taps, until the picture sends `book_click`. */
  showClick(picture: Image): void {
    const circle = putAbove(picture, new Image(ImageQuery.QueryImage('click_circle')));
    const hand = putAbove(circle, new Image(ImageQuery.QueryImage('click_hand')));
    Object.assign(circle, { ...middle, x: 1000, y: 450, mouseEnabled: false });
    Object.assign(hand, { x: 990, y: 445, mouseEnabled: false });
    const delay = CommonParams.isShowClickTips ? 5000 : 0;
    CommonParams.isShowClickTips = true;
    for (const image of [circle, hand]) image.visible = !delay;
    clock.once(delay, hand, () => {
      circle.visible = hand.visible = true;
      touching.showClickHandEff(hand, circle);
    });
    picture.once('book_click', hand, () => {
      for (const image of [circle, hand]) image.removeSelf();
    });
  },

  /** Lets the hand tap until it is removed. */
  showClickHandEff(hand: Image, circle: Image): void {
    Object.assign(hand, { scale: 1.1 });
    circle.alpha = 0;
    const press = (): void =>
      tweenInTurn(hand, [[{ scale: 0.9 }, 500]], () => {
        Object.assign(circle, { alpha: 1, scale: 1 });
        tweenInTurn(circle, [[{ alpha: 0, scale: 1.2 }, 400]]);
        tweenInTurn(hand, [[{ scale: 1.1 }, 500]], press);
      });
    press();
  },

  /** Adds a piece of the mirror to the picture. The first comes by itself, the player drags the others into the middle. */
  showDebris(picture: Image, name: string, done: () => void): void {
    const number = name.slice('debris_'.length);
    const place = pieces[number];
    if (!place) return changing.debrisEff(picture, name, done);
    const pieceOf = (file: string): Image => {
      const image = Object.assign(new Image(`res/chapter/preface/${file}.png`), { ...middle, ...place });
      return putAbove(picture.parent!.children.at(-1)!, image);
    };
    const piece = pieceOf(`debris_ex_${number}`);
    const glow = number === '2' ? pieceOf('debris_ex_2_light') : undefined;
    if (glow) glow.mouseEnabled = false;
    TweentoManager.play(glow, 'preface_goods_show');
    if (glow) showWay(glow.parent!);
    touching.holdPiece(piece, {
      taken: () => glow?.removeSelf(),
      settled: () => {
        piece.removeSelf();
        Action_prompt.Instance.closeLayer();
        changing.debrisEff(picture, name, done);
      },
    });
  },

  /** Lets the player drag a piece until it is near the middle of the stage. */
  holdPiece(piece: Node, { taken, settled, area }: { taken: () => void; settled: () => void; area?: DragArea }): void {
    piece.on('down', piece, () => {
      taken();
      startDrag(piece, area);
    });
    piece.on('dragmove', piece, () => {
      if (!isHome(piece)) return;
      piece.offAll('down').offAll('dragmove');
      stopDrag(piece);
      settled();
    });
  },
};
