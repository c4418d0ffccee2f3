import { afterEach, expect, test } from 'vitest';
import { newPen, type Pen } from '../../demo/draw/canvas';
import { circle } from '../../demo/draw/curves';
import { catFiles } from '../../demo/figures/catMotions';
import { through } from '../../demo/figures/motion';
import { motions } from '../../demo/figures/motions';
import { drawPuppet, mirrored, type Puppet } from '../../demo/figures/puppet';
import { skeletonFiles } from '../../demo/figures/skeleton';
import { still } from '../../demo/pictures/stories/people';
import { Armature, Templet } from '../../src/engine/Armature';
import { clock } from '../../src/engine/Clock';
import { stage } from '../../src/engine/Stage';

/** A ball of 40 points that hangs 100 points to the right of a post and rolls away from it. */
const ball: Puppet = {
  bones: { post: { at: [0, 50] }, arm: { on: 'post', at: [100, 0] } },
  slots: { ball: { bone: 'arm', looks: { red: { box: [-30, -30, 60, 60], draw: drawBall } } } },
};
const rolls = { roll: { seconds: 2, joints: { arm: { x: through({ 0: 0, 2: 200 }) } }, shows: { ball: { 0: 'red', 1: '' } } } };

function drawBall(pen: Pen): void {
  pen.fillStyle = '#ff0000';
  pen.fill(circle(0, 0, 20));
}

const templets: Templet[] = [];
afterEach(() => templets.splice(0).forEach(templet => templet.destroy()));

function played(puppet: Puppet, shownAt: number): Armature {
  const files = skeletonFiles('res/spine/ball', puppet, rolls, { shownAt });
  const templet = new Templet(new TextEncoder().encode(files.get('res/spine/ball.sk') as string).buffer, 'res/spine/ball.png');
  templets.push(templet);
  const figure = stage.addChild(new Armature(templet));
  figure.play('roll', false);
  return figure;
}

test.each([1, 0.3, 0.28])('shown at scale %d, a figure has the size and the movements of its drawing', shownAt => {
  const figure = played(ball, shownAt);
  const middle = (): number[] => {
    const { x, y, width, height } = figure.bounds;
    return [x + width / 2, y + height / 2, width].map(points => Math.round(points * shownAt));
  };
  const [x, y, width] = middle();
  expect([x, y]).toEqual([100, 50]);
  expect(width).toBeGreaterThanOrEqual(40);
  expect(width).toBeLessThanOrEqual(42); // with its soft edge
  clock.run(1000 - 1000 / 60);
  expect(Math.abs(middle()[0]! - 200)).toBeLessThan(4);
  clock.run(100);
  expect(figure.bounds.width).toBe(0); // the ball has left the picture
});

test('a still picture of a figure looks the same, and can be mirrored', () => {
  const redAt = (puppet: Puppet, x: number): number => {
    const pen = newPen(300, 100);
    pen.translate(150, 0);
    drawPuppet(pen, puppet);
    return pen.getImageData(150 + x, 50, 1, 1).data[0]!;
  };
  expect([redAt(ball, 100), redAt(ball, -100)]).toEqual([255, 0]);
  expect([redAt(mirrored(ball), 100), redAt(mirrored(ball), -100)]).toEqual([0, 255]);
});

test('heroes and the cat have every animation that the game plays by name', () => {
  const asked = [
    'talk_1',
    'talk_2',
    'mianju_1',
    'mianju_2',
    'nanguo',
    'daxiao',
    'kaixin',
    'xianqi',
    ...[0, 1, 2, 3, 4, 5, 6].map(n => `action_${n}`),
  ];
  expect(Object.keys(motions)).toEqual(expect.arrayContaining(asked));
  expect(Object.fromEntries(Object.entries(catFiles).map(([file, { motions }]) => [file, Object.keys(motions)]))).toMatchObject({
    mao_huxi: ['huxi'],
    mao: ['tianzhuazi'],
    cat_zhanzhe: ['zhanzhe', 'zoulu'],
    mao_chidongxi: ['chidongxi'],
  });
});

test('a face can change during a breath, as all faces breathe in the same rhythm', () => {
  const loops = Object.entries(motions).filter(([name]) => !/action_[1-6]/.test(name));
  expect(new Set(loops.map(([, { seconds }]) => seconds)).size).toBe(1);
});

test('a child is smaller than the adults, and a distant figure shows its shoes', () => {
  /** The first and last row of the picture with visible pixels. */
  const seen = (name: string): { top: number; foot: number } => {
    const figure = still(name)!();
    const { width, height } = figure;
    const { data } = figure.getContext('2d').getImageData(0, 0, width, height);
    let [top, foot] = [height, 0];
    for (let at = 3; at < data.length; at += 16) {
      if (data[at]! < 200) continue;
      const y = Math.floor(at / 4 / width);
      [top, foot] = [Math.min(top, y), Math.max(foot, y)];
    }
    return { top, foot };
  };
  const [man, child, far] = [seen('cenbo_standing_calm'), seen('achan_standing_calm'), seen('cenbo_standing_calm_far')];
  expect(child.top).toBeGreaterThan(man.top + 50);
  expect(man.foot).toBe(719); // cut off by the lower edge of the stage
  expect(far.foot).toBeLessThan(719);
  expect(far.foot - far.top).toBeGreaterThan(600);
});

test.each(['nobody_standing_calm', 'lin_flying_calm', 'lin_standing_hungry', 'lin_standing_calm_beside'])(
  'no recipe draws %s, so the pack reports it as missing',
  name => expect(still(name)).toBeUndefined(),
);
