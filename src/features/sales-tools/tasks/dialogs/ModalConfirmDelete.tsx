import { FormattedMessage } from 'react-intl';
import { handleApiError } from '#core/http/handleApiError.ts';
import { useDeleteTasksMutation } from '#core/tasks/api.ts';
import { Button } from '#ui/button/Button.tsx';
import { Modal } from '#ui/modal/Modal.tsx';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
import { useFocusRecovery } from '#ui/useFocusRecovery.ts';

type Props = { taskIds: string[]; onClose: () => void; onDeleted?: () => void };

export function ModalConfirmDelete({ taskIds, onClose, onDeleted }: Props) {
  const [deleteTasks, { isLoading }] = useDeleteTasksMutation();
  const deleteButton = useFocusRecovery<HTMLButtonElement>(isLoading);
  const values = { count: taskIds.length };

  const confirm = async () => {
    const { error } = await deleteTasks({ ids: taskIds });
    if (error) return void handleApiError({ error });
    onDeleted?.();
    onClose();
  };

  return (
    <Modal isOpen onClose={onClose}>
      <PopupVertical>
        <PopupVertical.Header>
          <PopupVertical.Heading>
            <FormattedMessage id="Features.Tasks.ModalConfirmDelete.title" values={values} />
          </PopupVertical.Heading>
        </PopupVertical.Header>
        <PopupVertical.Body>
          <FormattedMessage id="Features.Tasks.ModalConfirmDelete.description" values={values} />
        </PopupVertical.Body>
        <PopupVertical.Footer>
          <Button variant="ghost" colorScheme="black" testId="modal-confirm-delete-button-cancel" onClick={onClose}>
            <FormattedMessage id="Features.Tasks.ModalConfirmDelete.button_cancel" />
          </Button>
          <Button
            ref={deleteButton}
            colorScheme="destructive"
            testId="modal-confirm-delete-button-delete"
            loading={isLoading}
            onClick={confirm}
          >
            <FormattedMessage id="Features.Tasks.ModalConfirmDelete.button_delete" />
          </Button>
        </PopupVertical.Footer>
      </PopupVertical>
    </Modal>
  );
}
