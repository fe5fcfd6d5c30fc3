import type { Reader } from '../readers.ts';
import { API_ERROR_CODES } from './errorCodes.ts';
import { type ApiTransportError, HttpStatus } from './errors.ts';

/** The failure of a request whose answer lacks what it must hold. */
export const UNREADABLE_ANSWER: ApiTransportError = {
  code: API_ERROR_CODES.HTTP.UNKNOWN_ERROR,
  status: HttpStatus.SUCCESS,
};

/** Reads the answer to a request. One that cannot be read fails like any request. */
export async function readAnswer<Value>(read: Reader<Value>, request: Promise<unknown>): Promise<Value> {
  const value = read(await request);
  if (value === undefined) throw UNREADABLE_ANSWER;
  return value;
}

/** Makes a reader the `responseSchema` of an endpoint of the request cache. An unreadable answer fails the request. */
export const schemaOf = <Value>(read: Reader<Value>) => ({
  '~standard': {
    version: 1 as const,
    vendor: 'zelvo',
    validate(answer: unknown) {
      const value = read(answer);
      return value === undefined ? { issues: [{ message: 'The answer lacks what it must hold' }] } : { value };
    },
  },
});
