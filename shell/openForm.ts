/** Comes into the game as fast as the files do, and opens the screen that the address asks for. */
import '../tools/inPage';

await globalThis.inPage.enterGame();
await globalThis.inPage.openForm(new URLSearchParams(location.search).get('form') ?? '');
