/*
 * Reads the service's import answers, good and bad, into the types of the import. A field without
 * `required` has an empty text or list as its default. The row and header readers serve
 * `getContactsImportErrors`, whose result decides whether `importContactsFile` returns the errors
 * or throws the failure on.
 */
import { API_ERROR_CODES } from '../../http/errorCodes.ts';
import type { ApiError } from '../../http/errors.ts';
import { asId, asNumber, asText, listOf, recordOf, required, withDefault } from '../../readers.ts';
import type {
  ContactsImportDuplicateRow,
  ContactsImportErrors,
  ContactsImportFieldError,
  ContactsImportHeaderError,
  ContactsImportRowError,
} from './types.ts';

export type UploadAddresses = { url: string; objectUrl: string };
export const readUploadAddresses = recordOf<UploadAddresses>({ url: required(asId), objectUrl: required(asId) });

/**
 * Shared by the duplicate rows and the faulty rows, so both name their row in the same way.
 */
const ROW = { row: required(asNumber), preview: withDefault(asText, '') };

const readDuplicateRow = recordOf<ContactsImportDuplicateRow>({ ...ROW, numbers: withDefault(listOf(asText), []) });

export type ImportAnswer = { duplicateRows: ContactsImportDuplicateRow[] };
export const readImportAnswer = recordOf<ImportAnswer>({ duplicateRows: withDefault(listOf(readDuplicateRow), []) });

const readFieldError = recordOf<ContactsImportFieldError>({ field: withDefault(asText, ''), message: required(asId) });
const readRowErrors = listOf(
  recordOf<ContactsImportRowError>({ ...ROW, errors: withDefault(listOf(readFieldError), []) }),
);
const readHeaderErrors = listOf(
  recordOf<ContactsImportHeaderError>({ column: required(asNumber), message: withDefault(asText, '') }),
);

/** Returns `undefined` for a failure that says nothing about the file. */
export function getContactsImportErrors({
  errorCode: code,
  errorAdditionalInfo: info,
}: ApiError): ContactsImportErrors | undefined {
  const { CONTACTS } = API_ERROR_CODES;
  switch (code) {
    case CONTACTS.IMPORT_VALIDATION_FAILED: {
      const rows = readRowErrors(info?.contactsImportErrors);
      // Without a single readable row there is nothing to show about the file, so the failure
      // counts as any other and the caller throws it on.
      return rows?.length ? { code, rows } : undefined;
    }
    case CONTACTS.IMPORT_HEADERS_INVALID: {
      const headers = readHeaderErrors(info?.contactsImportHeaderErrors);
      return headers?.length ? { code, headers } : undefined;
    }
    // These two codes concern the file as a whole, so there are no rows or headers to read.
    case CONTACTS.INVALID_XLSX_FILE:
    case CONTACTS.IMPORT_EMPTY_FILE:
      return { code };
    default:
      return undefined;
  }
}
