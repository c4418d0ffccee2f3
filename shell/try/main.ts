/** Logs in without a tap and shows the test screen over the main room. */
import '../../tools/inPage';
import { MainRoom } from '../../src/mainRoom/MainRoom';
import { TryScreen } from './TryScreen';

await globalThis.inPage.enterGame();
const screen = new TryScreen();
screen.init();
MainRoom.Instance.on('display', screen, screen.init);
