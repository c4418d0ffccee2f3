export interface FormParamItem {
  key: string;
  value: string;
}

/** Fields that must not appear in the log. */
const SECRETS = ['token'];

const write = (list: readonly FormParamItem[]): string => list.map(({ key, value }) => `${key}=${value}`).join('&');

/** The parameters of a request, sorted by key. */
export class FormParam {
  readonly list: readonly FormParamItem[];

  constructor(fields: Readonly<Record<string, number | string>>) {
    this.list = Object.entries(fields)
      .map(([key, value]) => ({ key, value: `${value}`.replaceAll(/\p{Cs}/gu, '\uFFFD') })) // half of an emoji can't be encoded
      .sort((a, b) => (a.key < b.key ? -1 : 1));
  }

  /** The plain text, which the phone signs. */
  toFormParam(): string {
    return write(this.list);
  }

  /** The encoded text, which is sent. */
  toEncodedParam(): string {
    return write(this.list.map(({ key, value }) => ({ key: encodeURIComponent(key), value: encodeURIComponent(value) })));
  }

  /** The text for the log, without secrets. */
  toLogParam(): string {
    return write(this.list.map(item => (SECRETS.includes(item.key) ? { ...item, value: '…' } : item)));
  }
}
