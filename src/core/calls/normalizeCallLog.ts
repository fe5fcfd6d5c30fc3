import { defaultsOf } from '../readers.ts';
import { CALL_LOG_FIELDS, readCallLogChanges } from './readers.ts';
import type { CallLog } from './types.ts';

const DEFAULTS = defaultsOf(CALL_LOG_FIELDS);

/** Gives each field that is absent its default, and drops the ones that nothing here knows. */
export const normalizeCallLog = ({ id = '', ...fields }: Partial<CallLog> = {}): CallLog => ({
  id,
  ...DEFAULTS,
  ...readCallLogChanges(fields),
});
