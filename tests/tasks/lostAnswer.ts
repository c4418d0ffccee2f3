import type { Game } from '../play';

/** The server carries the next call of this path out, and its answer is lost on the way. The client asks again after five seconds. */
export function loseNextAnswer({ server }: Game, path: string): void {
  const { road } = server;
  server.road = (next, request) => {
    if (request.path !== path) return road(next, request);
    server.road = road;
    next();
    return new Promise<never>(() => {});
  };
}
