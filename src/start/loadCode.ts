/** Loads a part of the game's code. After a failure it downloads the scripts of the page again, and tries once more. */
export async function loadCode<Code>(load: () => Promise<Code>): Promise<Code> {
  const code = await load().catch(() => pageScripts.bring().then(load));
  pageScripts.arrived();
  return code;
}
