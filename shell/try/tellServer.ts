import { http } from '../../src/engine/Http';
import { AppConfig } from '../../src/net/AppConfig';

/** Reports an event of the logged-in player to the server, in the place of the phone's platform. */
export async function tellServer(name: string, fields: Readonly<Record<string, string>>): Promise<void> {
  const asked = new URLSearchParams(globalThis.location?.search);
  const uuid = asked.get('phone') === 'off' ? '' : (asked.get('account') ?? 'late');
  const url = `${AppConfig.host}platform/${name}?${new URLSearchParams({ ...fields, uuid })}`;
  await http.transport({ url, method: 'GET' }, new AbortController().signal);
}
