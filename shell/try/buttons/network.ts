import { wallClock } from '../../../src/engine/Clock';
import { http, type Transport } from '../../../src/engine/Http';
import { NetDao } from '../../../src/net/NetDao';

/** Sends a server call over a bad connection, then moves the game's clock on by `ms`. */
function askOver(connection: Transport, ms = 0): void {
  const { transport } = http;
  http.transport = connection;
  NetDao.queryNoticeRecord();
  wallClock.run(ms);
  http.transport = transport;
}
const slowly: Transport = async (...call) => {
  await new Promise<void>(done => wallClock.once(4000, call, done));
  return http.transport(...call);
};
const withoutAnswer: Transport = () => new Promise(() => {});

export default { 'No network': () => askOver(withoutAnswer, 20_100), 'Slow server': () => askOver(slowly) };
