import type { Game } from '../play';

/** Delays the answers of calls to `path`, which the server carries out at once, until the returned function is called. */
export function holdAnswer({ server }: Game, path: string): () => void {
  let arrive = (): void => {};
  const gate = new Promise<void>(done => (arrive = done));
  const { network } = server;
  server.network = async (next, request) => {
    const answer = await network(next, request);
    if (request.path === path) await gate;
    return answer;
  };
  return arrive;
}
