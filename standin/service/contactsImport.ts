import parsePhoneNumber, { isSupportedCountry } from 'libphonenumber-js';
import type { ContactsImportDuplicateRow, ContactsImportRowError } from '#core/contacts/import/types.ts';
import { EmailType, PhoneType, type SimpleContact } from '#core/contacts/types.ts';
import { normalizePhoneNumber } from '#core/phone/phoneNumbers.ts';
import type { Account } from './accounts.ts';
import { createFile, type StoredFile } from './files.ts';
import { Refusal, type Requests } from './requests.ts';

const XLSX_TYPE = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet';
const MAX_CELL_LENGTH = 50;

const HEADERS = ['First name', 'Last name', 'Phone number', 'Email', 'Company'];
const EXAMPLE_ROW = ['Léonie', 'Marchandeau', '+33 6 39 98 19 81', 'leonie@mail.example', 'Atelier Marchandeau'];

/** The library is large, and most runs of the service never need it. */
const loadSpreadsheets = () => import('@e965/xlsx');

async function createTemplate(bookType: 'csv' | 'xlsx') {
  const { utils, write } = await loadSpreadsheets();
  const book = utils.book_new(utils.aoa_to_sheet([HEADERS, EXAMPLE_ROW]), 'Contacts');
  return new Response(write(book, { type: 'buffer', bookType }), {
    headers: { 'content-type': bookType === 'csv' ? 'text/csv' : XLSX_TYPE },
  });
}

/** Spreadsheet programs on Windows save a CSV file in the system's own encoding. */
function readText(bytes: Uint8Array): string {
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(bytes);
  } catch {
    return new TextDecoder('windows-1252').decode(bytes);
  }
}

/** Gives the cells of the first sheet, row by row. */
async function readTable({ bytes = new Uint8Array(), contentType }: StoredFile): Promise<string[][]> {
  const { read, utils } = await loadSpreadsheets();
  const text = readText(bytes);
  const isZip = text.startsWith('PK\x03\x04');
  try {
    // The library would read any bytes as CSV.
    if (!isZip && (contentType === XLSX_TYPE || text.includes('\0'))) throw new Error('Not a table');
    const book = isZip ? read(bytes) : read(text, { type: 'string', raw: true });
    const [sheet = {}] = Object.values(book.Sheets);
    const rows = utils.sheet_to_json<unknown[]>(sheet, { header: 1, defval: '' });
    return rows.map((cells) => cells.map((cell) => String(cell).trim()));
  } catch {
    throw new Refusal(209, { code: 'invalid-xlsx-file' });
  }
}

/** A spreadsheet program drops the "+" of a number, so one that is no national number is tried as international. */
function readNumber(text: string, region = '') {
  const national = parsePhoneNumber(text, isSupportedCountry(region) ? region : undefined);
  return [national, parsePhoneNumber(`+${text}`)].find((number) => number?.isPossible())?.number;
}

function readRow(cells: string[], row: number, { user, categories }: Account) {
  const [firstName = '', lastName = '', phone = '', email = '', company = ''] = cells;
  const number = readNumber(phone, user.nationalCountryIsoCode) ?? '';
  const errors = HEADERS.filter((_, column) => (cells[column] ?? '').length > MAX_CELL_LENGTH).map((field) => ({
    field,
    message: 'size-too-long',
  }));
  if (!firstName && !lastName) errors.push({ field: 'First name', message: 'first-or-last-name-required' });
  if (!number) errors.push({ field: 'Phone number', message: 'phone-required' });

  const contact: SimpleContact = {
    id: crypto.randomUUID(),
    categoryId: categories[0]?.id,
    firstName,
    lastName,
    company,
    phones: [{ number, normalNumber: normalizePhoneNumber(number), type: PhoneType.MOBILE }],
    emails: email ? [{ email, type: EmailType.WORK }] : [],
  };
  const preview = (`${firstName} ${lastName}`.trim() || phone).slice(0, MAX_CELL_LENGTH);
  return { row, preview, errors, number, contact };
}

/** Gives the rows below the headers. One fault in the file refuses all of it. */
function readRows([headers = [], ...table]: string[][], account: Account) {
  const rows = table.flatMap((cells, index) => (cells.some(Boolean) ? readRow(cells, index + 2, account) : []));
  if (rows.length === 0) throw new Refusal(209, { code: 'contacts-import-empty-file' });

  const contactsImportHeaderErrors = HEADERS.flatMap((header, column) =>
    headers[column]?.toLowerCase() === header.toLowerCase() ? [] : { column, message: `Expected "${header}"` },
  );
  if (contactsImportHeaderErrors.length > 0) {
    throw new Refusal(209, { code: 'contacts-import-headers-invalid', additionalInfo: { contactsImportHeaderErrors } });
  }
  const contactsImportErrors: ContactsImportRowError[] = rows
    .filter(({ errors }) => errors.length > 0)
    .map(({ row, preview, errors }) => ({ row, preview, errors }));
  if (contactsImportErrors.length > 0) {
    throw new Refusal(209, { code: 'contacts-import-validation-failed', additionalInfo: { contactsImportErrors } });
  }
  return rows;
}

export const contactsImportRequests: Requests = {
  'GET /mobile/contacts/import/template/CSV': () => createTemplate('csv'),
  'GET /mobile/contacts/import/template/XLSX': () => createTemplate('xlsx'),

  'POST /mobile/contacts/import/presigned-url': ({ contentType }: { contentType: string }, { service }) => {
    const { address } = createFile(service, contentType);
    return { url: address, objectUrl: address };
  },

  'POST /mobile/contacts/import/from-presigned-url': async (
    { objectUrl }: { objectUrl: string },
    { service, account, push },
  ) => {
    const file = [...service.files.values()].find(({ address }) => address === objectUrl);
    if (!file?.bytes) throw new Refusal(209, { code: 'request.invalid', description: 'There is no such file' });
    const rows = readRows(await readTable(file), account);

    const known = new Set(account.contacts.flatMap(({ phones = [] }) => phones.map((phone) => phone.normalNumber)));
    const duplicateRows: ContactsImportDuplicateRow[] = [];
    for (const { row, preview, number, contact } of rows) {
      if (known.has(normalizePhoneNumber(number))) duplicateRows.push({ row, preview, numbers: [number] });
      else account.contacts.push(contact);
      known.add(normalizePhoneNumber(number));
    }
    push('SIMPLE_CONTACT_SYNC_ALL', {});
    return { duplicateRows };
  },
};
