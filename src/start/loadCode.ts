import { files } from '../engine/files';

/**
 * Loads a part of the game's code. After a failure it waits until the server can be reached and tries once more. Some browsers never
 * request a failed script again; there `reload` loads the page anew.
 */
export async function loadCode<Code>(load: () => Promise<Code>, reload: () => void): Promise<Code> {
  try {
    return await load();
  } catch (lost) {
    await files.waitForServer();
    try {
      return await load();
    } catch (error) {
      if (error === lost) throw error; // the script was loaded, but has an error
      reload();
      return new Promise(() => {});
    }
  }
}
