/*
 * Asks for confirmation and then deletes the given tasks, one or many, in a single request.
 * Success is taken from the mutation's state and not from the confirm handler; a failure is
 * reported and the dialog stays open for another try.
 */
import { FormattedMessage } from 'react-intl';
import { ConfirmationCard } from '#components/modals/ConfirmationCard.tsx';
import { handleApiError } from '#core/http/handleApiError.ts';
import { useDeleteTasksMutation } from '#core/tasks/api.ts';
import { useOnSuccess } from '#core/useOnSuccess.ts';
import { Modal } from '#ui/modal/Modal.tsx';

type Props = { taskIds: string[]; onClose: () => void; onDeleted?: () => void };

export function ModalConfirmDelete({ taskIds, onClose, onDeleted }: Props) {
  const [deleteTasks, { isLoading, isSuccess }] = useDeleteTasksMutation();
  const values = { count: taskIds.length };

  const confirm = async () => {
    // The call resolves with an error field instead of rejecting, so no try block is needed.
    const { error } = await deleteTasks({ ids: taskIds });
    if (error) handleApiError({ error });
  };
  // Tells the owner about the deletion before onClose takes this dialog away; a caller without
  // onDeleted just gets the close.
  useOnSuccess(isSuccess, () => {
    onDeleted?.();
    onClose();
  });

  return (
    <Modal isOpen onClose={onClose}>
      <ConfirmationCard
        heading={<FormattedMessage id="Features.Tasks.ModalConfirmDelete.title" values={values} />}
        cancel={{
          labelId: 'Features.Tasks.ModalConfirmDelete.button_cancel',
          testId: 'modal-confirm-delete-button-cancel',
          onClick: onClose,
        }}
        confirm={{
          labelId: 'Features.Tasks.ModalConfirmDelete.button_delete',
          testId: 'modal-confirm-delete-button-delete',
          isDestructive: true,
          isLoading,
          onClick: confirm,
        }}
      >
        <FormattedMessage id="Features.Tasks.ModalConfirmDelete.description" values={values} />
      </ConfirmationCard>
    </Modal>
  );
}
