export { GameServer, type Client } from './machinery/GameServer';
export { httpHandler } from './machinery/http';
export type { Start } from './machinery/Player';
export { refuse } from './machinery/refuse';
