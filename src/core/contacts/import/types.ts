import type { API_ERROR_CODES } from '../../http/errorCodes.ts';

/** A row that was skipped, because contacts have these of its numbers already. */
export type ContactsImportDuplicateRow = { row: number; preview: string; numbers: string[] };

export type ContactsImportFieldError = {
  field: string;
  /** A code, such as "size-too-long". */
  message: string;
};

export type ContactsImportRowError = { row: number; preview: string; errors: ContactsImportFieldError[] };

export type ContactsImportHeaderError = {
  /** Counted from 0. */
  column: number;
  message: string;
};

type Codes = typeof API_ERROR_CODES.CONTACTS;

/** What the service found wrong with a file. */
export type ContactsImportErrors =
  | { code: Codes['INVALID_XLSX_FILE'] }
  | { code: Codes['IMPORT_EMPTY_FILE'] }
  | { code: Codes['IMPORT_HEADERS_INVALID']; headers: ContactsImportHeaderError[] }
  | { code: Codes['IMPORT_VALIDATION_FAILED']; rows: ContactsImportRowError[] };

/** With errors, nothing was imported. */
export type ContactsImportResult = { duplicateRows: ContactsImportDuplicateRow[]; errors?: ContactsImportErrors };
