import type { Game } from '../play';

/**
 * Loses the answer of the next call to `path`, which the server carries out. The client sends the call again after five seconds. With
 * `{ fails: true }` the connection breaks, and the call fails at once.
 */
export function loseNextAnswer({ server }: Game, path: string, { fails = false } = {}): void {
  const { network } = server;
  server.network = (next, request) => {
    if (request.path !== path) return network(next, request);
    server.network = network;
    next();
    return new Promise<never>((_, fail) => fails && fail(new Error('the connection is lost')));
  };
}
