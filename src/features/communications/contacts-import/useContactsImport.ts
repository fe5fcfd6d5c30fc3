import { useEffect, useRef, useState } from 'react';
import { importContactsFile } from '#core/contacts/import/operations.ts';
import type { ContactsImportResult } from '#core/contacts/import/types.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import { translate } from '#core/intl.ts';
import { useAppDispatch } from '#core/store/hooks.ts';
import { showErrorToast, showSuccessToast } from '#ui/toast/toastNotifications.ts';

const DUPLICATES_IN_TOAST = 3;

function showResultToast({ errors, duplicateRows }: ContactsImportResult) {
  if (errors) return showErrorToast({ message: translate('Modals.ContactsImport.error_message') });
  if (duplicateRows.length === 0) {
    return showSuccessToast({ message: translate('Modals.ContactsImport.success_message') });
  }
  const previews = duplicateRows.slice(0, DUPLICATES_IN_TOAST).map(({ preview }) => preview);
  if (duplicateRows.length > DUPLICATES_IN_TOAST) previews.push('…');
  const message = translate('Modals.ContactsImport.success_with_duplicates_message');
  return showSuccessToast({ message: `${message} ${previews.join(', ')}` });
}

/** The chosen file and what became of it. A result that comes after the dialog was closed is told by a toast. */
export function useContactsImport() {
  const dispatch = useAppDispatch();
  const [{ file, result }, setProgress] = useState<{ file?: File; result?: ContactsImportResult }>({});
  const [isImporting, setIsImporting] = useState(false);

  const isMounted = useRef(false);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);

  async function importFile() {
    if (!file) return;
    setIsImporting(true);
    try {
      const result = await dispatch(importContactsFile(file));
      if (isMounted.current) setProgress({ result });
      else showResultToast(result);
    } catch (error) {
      handleApiError({ error });
    }
    setIsImporting(false);
  }

  return {
    file,
    result,
    isImporting,
    importFile,
    chooseFile: (file: File) => setProgress({ file }),
    reset: () => setProgress({}),
  };
}
