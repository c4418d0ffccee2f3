/** Logs in without a tap and opens the screen that the address names in `form`. */
import { CommonParams } from '../src/core/CommonParams';
import { FormEntityMap } from '../src/core/screens/FormEntityMap';
import { stage } from '../src/engine/Stage';
import '../tools/inPage';

const { enterGame, openForm } = globalThis.inPage;

await enterGame();
// Closes what has opened by itself: the prologue of a new player, the calendar of the daily sign-in.
for (const screen of FormEntityMap.m_mapEntity.values()) if (screen.name !== 'MainRoom') screen.removeSelf();
CommonParams.showSignIn = false;
if (!stage.child('MainRoom')) await openForm('MAINR_ROOM');
await openForm(new URLSearchParams(location.search).get('form') ?? '');
