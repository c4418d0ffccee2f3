/** Logs in without a tap and opens the screen that the address names in `form`. */
import { FormEntityMap } from '../src/core/screens/FormEntityMap';
import { stage } from '../src/engine/Stage';
import '../tools/inPage';

const { enterGame, openForm } = globalThis.inPage;

await enterGame();
if (!stage.child('MainRoom')) {
  // A new player is in the prologue, which would cover the screen.
  for (const screen of FormEntityMap.m_mapEntity.values()) screen.removeSelf();
  await openForm('MAINR_ROOM');
}
await openForm(new URLSearchParams(location.search).get('form') ?? '');
