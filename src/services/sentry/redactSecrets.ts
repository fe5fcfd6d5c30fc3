/* The host has a reporter of its own, and the same names in `host/secrets.ts`. */
const SECRET_NAME =
  '(?:auth|authorization|cookies?|credentials?|password|secret|session-id|signature|token|x-instance-id)';
const SECRET_FIELD = new RegExp(`${SECRET_NAME}$`, 'i');
/** A query parameter that signs somebody in, or that signs an upload. */
const SECRET_PARAMETER = new RegExp(`((?:^|[?&\\s])[\\w-]*${SECRET_NAME}=)[^&#\\s'"]+`, 'gi');

const isPlainRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

function redact(value: unknown): unknown {
  if (typeof value === 'string') return value.replace(SECRET_PARAMETER, '$1[removed]');
  if (Array.isArray(value)) return value.map(redact);
  if (!isPlainRecord(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => [name, SECRET_FIELD.test(name) ? '[removed]' : redact(field)]),
  );
}

/** What is about to be sent, without the fields and the parts of addresses that would let a reader act as the user. */
export const redactSecrets = <Payload extends object>(payload: Payload): Payload => redact(payload) as Payload;
