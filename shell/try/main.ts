/** Comes into the game as fast as the files do, and lays the test screen over the player's room whenever she enters that. */
import '../../tools/inPage';
import { MainRoom } from '../../src/mainRoom/MainRoom';
import { TryScreen } from './TryScreen';

await globalThis.inPage.enterGame();
const screen = new TryScreen();
screen.init();
MainRoom.Instance.on('display', screen, screen.init);
