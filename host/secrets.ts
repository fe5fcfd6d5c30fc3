/* The page has a reporter of its own, and the same names in `src/services/sentry/redactSecrets.ts`. */
const SECRET_NAME =
  '(?:auth|authorization|cookies?|credentials?|password|secret|session-id|signature|token|x-instance-id)';
const SECRET_FIELD = new RegExp(`${SECRET_NAME}$`, 'i');
const SECRET_PARAMETER = new RegExp(`((?:^|[?&\\s])[\\w-]*${SECRET_NAME}=)[^&#\\s'"]+`, 'gi');

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/** A copy without what would let its reader act as the user: secret fields, and secret parameters of addresses. */
export function withoutSecrets<Value>(value: Value, depth = 8): Value {
  const clean = (inner: unknown): unknown => withoutSecrets(inner, depth - 1);
  const copy = (): unknown => {
    if (typeof value === 'string') return value.replace(SECRET_PARAMETER, '$1[removed]');
    if (depth === 0) return value;
    if (Array.isArray(value)) return value.map(clean);
    if (!isRecord(value)) return value;
    const fields = Object.entries(value);
    return Object.fromEntries(
      fields.map(([name, field]) => [name, SECRET_FIELD.test(name) ? '[removed]' : clean(field)]),
    );
  };
  return copy() as Value;
}
