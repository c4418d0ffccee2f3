import type { Game } from '../play';

/** Delays the answers of calls to `path`, which the server carries out at once, until the returned function is called. */
export function delayAnswer({ server }: Game, path: string): () => void {
  let release = (): void => {};
  const gate = new Promise<void>(done => (release = done));
  const { network } = server;
  server.network = async (next, request) => {
    const answer = await network(next, request);
    if (request.path === path) await gate;
    return answer;
  };
  return release;
}
