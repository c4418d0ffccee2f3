export interface FormParamItem {
  key: string;
  value: string;
}

/** What only the player's phone and the server may know. */
const SECRETS = ['token'];

const write = (list: readonly FormParamItem[]): string => list.map(({ key, value }) => `${key}=${value}`).join('&');

/** The parameters of one request, sorted by their keys. */
export class FormParam {
  readonly list: readonly FormParamItem[];

  constructor(fields: Readonly<Record<string, number | string>>) {
    this.list = Object.entries(fields)
      .map(([key, value]) => ({ key, value: `${value}`.replaceAll(/\p{Cs}/gu, '\uFFFD') })) // half of an emoji can't travel
      .sort((a, b) => (a.key < b.key ? -1 : 1));
  }

  /** As it was typed: the phone signs this text. */
  toFormParam(): string {
    return write(this.list);
  }

  /** As it travels: no value can end its field and begin another one. */
  toEncodedParam(): string {
    return write(this.list.map(({ key, value }) => ({ key: encodeURIComponent(key), value: encodeURIComponent(value) })));
  }

  /** As the log may have it. */
  toLogParam(): string {
    return write(this.list.map(item => (SECRETS.includes(item.key) ? { ...item, value: '…' } : item)));
  }
}
