import { expect, test } from 'vitest';
import { clock } from '../../src/engine/Clock';
import { Particles } from '../../src/engine/Particles';
import { stage } from '../../src/engine/Stage';

const dust = { texture: 'res/mouse.png', rate: 100, life: 500, speed: [10, 20], alpha: [0, 1, 0], colors: ['#cbc0fb', '#ffe9b0'] } as const;

test('the number of particles is rate times lifetime; they stop with the emitter and are removed when it is cleared', () => {
  const cloud = stage.addChild(new Particles(dust));
  cloud.play();
  clock.run(1000);
  expect(cloud.count).toBe(0);
  cloud.start();
  clock.run(250);
  expect(cloud.count).toBeCloseTo(25, -1);
  clock.run(5000);
  expect(cloud.count).toBeCloseTo(50, -1);
  cloud.stop();
  const { count } = cloud;
  clock.run(1000);
  expect(cloud.count).toBe(count);
  cloud.clear();
  cloud.play();
  clock.run(1000);
  expect(cloud.count).toBe(0);
  cloud.destroy();
});

test('an emitter without a rate emits no particles', () => {
  const cloud = stage.addChild(new Particles({ texture: 'res/mouse.png', life: 500 }));
  cloud.start();
  cloud.play();
  clock.run(500);
  expect(cloud.count).toBe(0);
  cloud.destroy();
});
