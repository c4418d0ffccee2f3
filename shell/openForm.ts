/** Comes into the game as fast as the files do, and opens the screen that the address asks for. */
import { FormEntityMap } from '../src/core/screens/FormEntityMap';
import { stage } from '../src/engine/Stage';
import '../tools/inPage';

const { enterGame, openForm } = globalThis.inPage;

await enterGame();
if (!stage.child('MainRoom')) {
  // She has just begun, and her prologue would lie over everything.
  for (const screen of FormEntityMap.m_mapEntity.values()) screen.removeSelf();
  await openForm('MAINR_ROOM');
}
await openForm(new URLSearchParams(location.search).get('form') ?? '');
