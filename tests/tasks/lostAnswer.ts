import type { Game } from '../play';

/** The server carries the next call of this path out, and its answer is lost on the way. The client asks again after five seconds. */
export function loseNextAnswer({ server }: Game, path: string): void {
  const { network } = server;
  server.network = (next, request) => {
    if (request.path !== path) return network(next, request);
    server.network = network;
    next();
    return new Promise<never>(() => {});
  };
}
