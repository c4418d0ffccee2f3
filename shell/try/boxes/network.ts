import { wallClock } from '../../../src/engine/Clock';
import { http, type Transport } from '../../../src/engine/Http';
import { NetDao } from '../../../src/net/NetDao';

/** Asks the server something on another road, and lets this time pass at once. */
function askOver(road: Transport, ms = 0): void {
  const { transport } = http;
  http.transport = road;
  NetDao.queryNoticeRecord();
  wallClock.run(ms);
  http.transport = transport;
}
const slowly: Transport = async (...call) => {
  await new Promise<void>(done => wallClock.once(4000, call, done));
  return http.transport(...call);
};
const intoTheVoid: Transport = () => new Promise(() => {});

export default { 'No network': () => askOver(intoTheVoid, 20_100), 'Slow server': () => askOver(slowly) };
