export { GameServer, type Request, type Road } from './GameServer';
export { httpHandler } from './http';
export { refuse } from './refuse';
export { signOf } from './sign';
