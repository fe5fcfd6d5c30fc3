/*
 * Defines the requests of a contact import: one for the upload addresses, one that starts the
 * import and one for an empty-handed user's template file. The first two join the shared `api` and
 * have their answers checked by readers.
 */
import { api } from '../../http/api.ts';
import { mobileApiClient } from '../../http/clients.ts';
import { readAnswer, schemaOf } from '../../http/readAnswer.ts';
import { asFile } from '../../readers.ts';
import type { ContactsImportFileType } from './fileTypes.ts';
import { type ImportAnswer, readImportAnswer, readUploadAddresses, type UploadAddresses } from './readers.ts';

export const contactsImportApi = api.injectEndpoints({
  endpoints: (build) => ({
    getContactsImportPresignedUrl: build.mutation<UploadAddresses, { name: string; size: number; contentType: string }>(
      {
        query: (data) => ({ url: 'mobile/contacts/import/presigned-url', method: 'POST', data }),
        responseSchema: schemaOf(readUploadAddresses),
      },
    ),
    contactsImport: build.mutation<ImportAnswer, { objectUrl: string }>({
      // `objectUrl` comes from the answer to the request above, and the file has to be uploaded
      // before this is sent.
      query: (data) => ({ url: 'mobile/contacts/import/from-presigned-url', method: 'POST', data }),
      responseSchema: schemaOf(readImportAnswer),
    }),
  }),
});

/**
 * The type stands in capitals in the path, so "csv" asks for "/contacts/import/template/CSV".
 */
export const fetchImportTemplate = (type: ContactsImportFileType) =>
  readAnswer(
    asFile,
    mobileApiClient.configuredRequest({
      method: 'get',
      url: `/contacts/import/template/${type.toUpperCase()}`,
      responseType: 'blob',
    }),
  );
