import { expect, test } from 'vitest';
import { tryButtons } from '../../shell/try/buttons';
import { stage } from '../../src/engine/Stage';
import { play } from '../play';

test('every button of the test screen opens something', async () => {
  const game = await play({ account: 'late' });
  const silent = ['100 diamonds more', 'Video: diamonds', 'Video: his chime']; // buttons that open no screen of the game
  for (const [name, open] of Object.entries(tryButtons)) {
    for (const child of [...stage.children]) child.removeSelf();
    open();
    await game.run(100);
    expect({ name, opens: stage.children.length > 0 }).toEqual({ name, opens: !silent.includes(name) });
  }
});
