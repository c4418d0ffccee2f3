import { files, FileRequest } from '../engine/files';

/**
 * Loads a part of the game's code. After a failure it waits until the server can be reached and tries once more. Some browsers never
 * request a failed script again; there `reload` loads the page anew.
 */
export async function loadCode<Code>(load: () => Promise<Code>, reload: () => void): Promise<Code> {
  try {
    return await load();
  } catch (lost) {
    const order = Object.assign(new FileRequest(true), { keepsTrying: true });
    await files.read('version.json', order).catch(() => {}); // any answer will do, also that the file is missing
    try {
      return await load();
    } catch (error) {
      if (error === lost) throw error; // the script was loaded, but has an error
      reload();
      return new Promise(() => {});
    }
  }
}
