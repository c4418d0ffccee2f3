export { GameServer } from './GameServer';
export { httpHandler } from './http';
