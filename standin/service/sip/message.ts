/** The name as it came, or as we write it; names are compared without their case. */
export type SipHeader = readonly [name: string, value: string];

interface SipContent {
  headers: readonly SipHeader[];
  body: string;
}
export interface SipRequest extends SipContent {
  method: string;
  /** The address that is asked. */
  uri: string;
}
export interface SipResponse extends SipContent {
  status: number;
  reason: string;
}

const COMPACT_NAMES: Partial<Record<string, string>> = {
  c: 'Content-Type',
  f: 'From',
  i: 'Call-ID',
  l: 'Content-Length',
  m: 'Contact',
  t: 'To',
  v: 'Via',
};

/** Gives nothing for what is no SIP message, such as the line breaks by which a phone keeps its connection open. */
export function parseMessage(text: string): SipRequest | SipResponse | undefined {
  const [head = ''] = text.split(/\r?\n\r?\n/, 1);
  const body = text.slice(head.length).replace(/^(\r?\n){2}/, '');
  const [firstLine = '', ...lines] = head.replace(/\r?\n[ \t]+/g, ' ').split(/\r?\n/);
  const content = { headers: lines.map(parseHeader), body };

  const [, status, reason = ''] = /^SIP\/2\.0 (\d{3}) ?(.*)$/.exec(firstLine) ?? [];
  if (status) return { status: Number(status), reason, ...content };
  const [, method, uri = ''] = /^([A-Z]+) (\S+) SIP\/2\.0$/.exec(firstLine) ?? [];
  return method ? { method, uri, ...content } : undefined;
}

function parseHeader(line: string): SipHeader {
  const colon = line.indexOf(':');
  const name = line.slice(0, colon).trim();
  return [COMPACT_NAMES[name.toLowerCase()] ?? name, line.slice(colon + 1).trim()];
}

export function formatMessage(message: SipRequest | SipResponse): string {
  const isRequest = 'method' in message;
  return [
    isRequest ? `${message.method} ${message.uri} SIP/2.0` : `SIP/2.0 ${message.status} ${message.reason}`,
    ...message.headers.map((header) => header.join(': ')),
    `Content-Length: ${Buffer.byteLength(message.body)}`,
    '',
    message.body,
  ].join('\r\n');
}

export const getHeaders = ({ headers }: Pick<SipContent, 'headers'>, name: string): string[] =>
  headers.filter(([key]) => key.toLowerCase() === name.toLowerCase()).map(([, value]) => value);

/** The first header of this name, or an empty text. */
export const getHeader = (message: Pick<SipContent, 'headers'>, name: string): string =>
  getHeaders(message, name)[0] ?? '';

/** The address in a header such as `"Ann" <sip:ann@example.com>;tag=1`. */
export const readAddress = (value: string): string => /<([^>]*)>/.exec(value)?.[1] ?? value.split(';', 1)[0] ?? '';

/** The part of an address before its "@": a phone number, or a user. */
export const readUser = (address: string): string => /^sips?:([^@;]*)@/i.exec(address)?.[1] ?? '';

/** A parameter that follows the address, as `tag` above. */
export const readParameter = (value: string, name: string): string =>
  new RegExp(`;\\s*${name}\\s*=\\s*"?([^;,"\\s]*)`, 'i').exec(value.replace(/<[^>]*>/, ''))?.[1] ?? '';
