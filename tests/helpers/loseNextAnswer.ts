import type { Game } from '../play';

/** Loses the answer of the next call to `path`, which the server carries out. The client sends the call again after five seconds. */
export function loseNextAnswer({ server }: Game, path: string): void {
  const { network } = server;
  server.network = (next, request) => {
    if (request.path !== path) return network(next, request);
    server.network = network;
    next();
    return new Promise<never>(() => {});
  };
}
