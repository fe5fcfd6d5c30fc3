import { normalizeApiError } from '../../http/errors.ts';
import type { AppThunk } from '../../store/types.ts';
import { contactsImportApi } from './api.ts';
import { getContactsImportErrors } from './readers.ts';
import type { ContactsImportResult } from './types.ts';

const { getContactsImportPresignedUrl, contactsImport } = contactsImportApi.endpoints;
/** Nobody reads these answers from the request cache. */
const UNCACHED = { track: false };

/**
 * Uploads a file and has the service import it; the new contacts then come as a push. What is wrong with the file is
 * part of the result. Any other failure reaches the caller.
 */
export const importContactsFile =
  (file: File): AppThunk<Promise<ContactsImportResult>> =>
  async (dispatch, _getState, { contactsService }) => {
    const { url, objectUrl } = await dispatch(
      getContactsImportPresignedUrl.initiate({ name: file.name, size: file.size, contentType: file.type }, UNCACHED),
    ).unwrap();
    await contactsService.uploadFileToPresignedUrl({ file, presignedUrl: url });
    try {
      return await dispatch(contactsImport.initiate({ objectUrl }, UNCACHED)).unwrap();
    } catch (error) {
      const errors = getContactsImportErrors(normalizeApiError(error));
      if (!errors) throw error;
      return { duplicateRows: [], errors };
    }
  };
