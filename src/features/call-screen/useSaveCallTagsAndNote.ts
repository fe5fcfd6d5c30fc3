import { useIntl } from 'react-intl';
import { showErrorToast, showSuccessToast } from '#ui/toast/toastNotifications.ts';
import type { useCallNote } from './useCallNote.ts';
import type { useCallTags } from './useCallTags.ts';

type Options = Pick<ReturnType<typeof useCallTags>, 'areTagsUpdated' | 'assignTagsHandler'> &
  Pick<ReturnType<typeof useCallNote>, 'isNoteUpdated' | 'saveNoteHandler'>;

/** Saves what has changed of a call's tags and note, and tells the user in one toast also when both have. */
export function useSaveCallTagsAndNote({ areTagsUpdated, assignTagsHandler, isNoteUpdated, saveNoteHandler }: Options) {
  const { formatMessage } = useIntl();

  /** Tells whether all was saved. */
  const saveHandler = async (): Promise<boolean> => {
    const haveBothChanged = isNoteUpdated && areTagsUpdated;
    const saves = [
      isNoteUpdated && saveNoteHandler(haveBothChanged),
      areTagsUpdated && assignTagsHandler(haveBothChanged),
    ];
    try {
      const isAllSaved = (await Promise.all(saves.filter((save) => save !== false))).every(Boolean);
      if (haveBothChanged && isAllSaved) {
        showSuccessToast({
          message: formatMessage({ id: 'Notifications.CallTagsNotes.saved_successfully' }),
          closable: true,
        });
      }
      return isAllSaved;
    } catch {
      showErrorToast({
        heading: formatMessage({ id: 'Notifications.CallTagsNotes.failure_title' }),
        message: formatMessage({ id: 'Notifications.CallTagsNotes.failed_to_save' }),
      });
      return false;
    }
  };

  return { saveHandler };
}
