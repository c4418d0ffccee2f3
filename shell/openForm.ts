/** Logs in without a tap and opens the screen that the address names in `form`. */
import '../tools/inPage';

await globalThis.inPage.enterGame();
await globalThis.inPage.openOverRoom(new URLSearchParams(location.search).get('form') ?? '');
