const SECRET_FIELDS = new Set(['authorization', 'x-instance-id', 'cookie', 'set-cookie', 'cookies']);

/** A query parameter that signs somebody in, or that signs an upload. */
const SECRET_PARAMETERS = /((?:^|[?&\s])[\w-]*(?:token|auth|signature|credential|session-id)=)[^&#\s"']+/gi;

const isPlainRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

function redact(value: unknown): unknown {
  if (typeof value === 'string') return value.replace(SECRET_PARAMETERS, '$1removed');
  if (Array.isArray(value)) return value.map(redact);
  if (!isPlainRecord(value)) return value;
  return Object.fromEntries(
    Object.entries(value).flatMap(([name, field]) =>
      SECRET_FIELDS.has(name.toLowerCase()) ? [] : [[name, redact(field)]],
    ),
  );
}

/** What is about to be sent, without the headers and the parts of addresses that would let a reader act as the user. */
export const redactSecrets = <Payload extends object>(payload: Payload): Payload => redact(payload) as Payload;
