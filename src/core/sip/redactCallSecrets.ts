/** Keys pressed during a call are among them: they can be a PIN or the number of a card. */
const SECRET_FIELDS = new Set(['sipCredentials', 'sipSecret', 'password', 'credential', 'webRTCDTMF']);

const isPlainRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

function redact(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(redact);
  // Live objects, such as a socket, are dropped, because they refer to the account's credentials.
  if (!isPlainRecord(value)) return typeof value === 'object' ? undefined : value;

  const isIceServer = 'urls' in value;
  return Object.fromEntries(
    Object.entries(value)
      .filter(([name]) => !SECRET_FIELDS.has(name) && !(isIceServer && name === 'username'))
      .map(([name, field]) => [name, redact(field)]),
  );
}

/** What may be logged or reported of a call: everything but the secrets with which somebody could call as the user. */
export const redactCallSecrets = <Data extends object>(data: Data): Partial<Data> => redact(data) as Partial<Data>;
