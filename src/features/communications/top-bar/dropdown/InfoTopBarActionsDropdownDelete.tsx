/*
 * Shows the delete item and its confirmation dialog for whichever page is given. The page's entry
 * in the deletion table supplies the texts, the selected id and the operation. A click stores the
 * id in question, and that stored id is what keeps the dialog open.
 */
import { useState } from 'react';
import { useIntl } from 'react-intl';
import { IconName } from '#components/icon/IconName.ts';
import { ModalsConfirmation } from '#components/modals/ModalsConfirmation.tsx';
import { handleApiError } from '#core/http/handleApiError.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import type { InfoTopBarPageType } from '../InfoTopBarPageType.ts';
import { DELETIONS, selectIsAnyDeleteRunning } from './deletions.ts';
import { InfoTopBarActionsDropdownItem } from './InfoTopBarActionsDropdownItem.tsx';

/** Deletes what is selected, after a confirmation. It reports a failure; the page reports a success. */
export function InfoTopBarActionsDropdownDelete({ type }: { type: InfoTopBarPageType }) {
  const { testId, confirmationType, texts, selectId, remove } = DELETIONS[type];
  const dispatch = useAppDispatch();
  const { formatMessage } = useIntl();
  const selectedId = useAppSelector(selectId);
  // This covers deletions of every kind in the table, so the dialog also shows loading while
  // another page's record is being deleted.
  const isLoading = useAppSelector(selectIsAnyDeleteRunning);
  // The question is about this record alone: a click on a notification can select another meanwhile.
  const [askedId, setAskedId] = useState<string>();
  // Setting state during render makes React render again before it shows anything, so the question
  // never appears for the new record. With "a" asked about and "b" now selected, the id is cleared
  // and the dialog closes.
  if (askedId !== undefined && askedId !== selectedId) setAskedId(undefined);

  const confirm = async () => {
    try {
      await dispatch(remove(selectedId));
      // Reached only when the deletion succeeded. After a failure the id is kept, so the dialog
      // stays open and the user can confirm again.
      setAskedId(undefined);
    } catch (error) {
      handleApiError({ error });
    }
  };

  return (
    <>
      <InfoTopBarActionsDropdownItem
        iconName={IconName.DELETE}
        labelId={texts.item}
        propTestId={testId}
        opensDialog
        onClick={() => setAskedId(selectedId)}
      />
      <ModalsConfirmation
        isOpen={askedId !== undefined}
        type={confirmationType}
        title={formatMessage({ id: texts.title })}
        content={formatMessage({ id: texts.question })}
        confirmButtonText={formatMessage({ id: texts.confirm })}
        cancelButtonText={formatMessage({ id: texts.cancel })}
        isLoading={isLoading}
        onConfirm={confirm}
        onCancel={() => setAskedId(undefined)}
      />
    </>
  );
}
