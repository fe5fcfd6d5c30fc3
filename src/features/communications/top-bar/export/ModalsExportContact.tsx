/*
 * Lets the user send the selected contact to active integrations, one row and one request for
 * each. The dialog switches between the list and a disclaimer, while the export statuses live in
 * the store. Those statuses drive both the rows and the lock on closing. They are reset when the
 * list unmounts, so results do not carry over to a later list.
 */
import { useEffect, useState } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { TextButton } from '#components/buttons/TextButton.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { ModalBody } from '#components/modals/ModalBody.tsx';
import { ModalCore } from '#components/modals/ModalCore.tsx';
import { ModalHeader } from '#components/modals/ModalHeader.tsx';
import { ModalSize } from '#components/modals/ModalSize.ts';
import { exportContactToIntegration } from '#core/contacts/integrations/operations.ts';
import { selectActiveIntegrations, selectExportContactStatus } from '#core/contacts/integrations/selectors.ts';
import { resetExportContactStatuses } from '#core/contacts/integrations/state.ts';
import { selectActiveContactId } from '#core/contacts/selectors.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { Dialog } from '#ui/modal-frame/Dialog.tsx';
import { DialogHeading } from '#ui/modal-frame/DialogHeading.tsx';
import { ActionButton } from '../ActionButton.tsx';
import styles from './ModalsExportContact.module.css';
import { ModalsExportContactListItem } from './ModalsExportContactListItem.tsx';

type Props = { isOpen: boolean; onClose: () => void };

/** Exports the selected contact to each CRM that the user picks. It cannot be closed while an export runs. */
export function ModalsExportContact({ isOpen, onClose }: Props) {
  const { formatMessage } = useIntl();
  // "listAgain" shows the same as "list", except that the conditions button takes the focus after
  // the way back from the disclaimer. The view returns to "list" only after the closing animation,
  // so the content does not change while the dialog is still visible.
  const [view, setView] = useState<'list' | 'disclaimer' | 'listAgain'>('list');
  // One running export is enough: with one succeeded and one loading this is true, and with no
  // statuses it is false. While true, it removes the close request handler and disables the close
  // button in the header.
  const isExporting = Object.values(useAppSelector(selectExportContactStatus)).includes(RequestStatus.LOADING);

  // Inserted into the translated description at its `button` placeholder. It is unmounted while
  // the disclaimer shows, so `autoFocus` takes effect when it mounts again on return.
  const conditionsButton = (
    <TextButton key="conditions" autoFocus={view === 'listAgain'} onClick={() => setView('disclaimer')}>
      <FormattedMessage id="Integrations.ExportContactModal.description_button_title" />
    </TextButton>
  );

  return (
    <ModalCore
      isOpen={isOpen}
      size={ModalSize.L}
      onRequestClose={isExporting ? undefined : onClose}
      onCloseAnimationEnd={() => setView('list')}
    >
      <Dialog>
        {view === 'disclaimer' && <ModalsExportContactDisclaimer onBack={() => setView('listAgain')} />}
        {/* The rows stay mounted behind the disclaimer, so that each failure is told once. */}
        {view !== 'disclaimer' && (
          <ModalHeader
            title={formatMessage({ id: 'Integrations.ExportContactModal.title' })}
            isCloseButtonDisabled={isExporting}
            onCloseButtonClick={onClose}
          />
        )}
        <ModalBody hidden={view === 'disclaimer'}>
          {view !== 'disclaimer' && (
            <p className={styles.text}>
              <FormattedMessage
                id="Integrations.ExportContactModal.description"
                values={{ button: conditionsButton }}
              />
            </p>
          )}
          <IntegrationList />
        </ModalBody>
      </Dialog>
    </ModalCore>
  );
}

/**
 * Joins the active integrations with their export statuses by id. It is a component of its own so
 * that its cleanup follows the life of the list and not that of the surrounding dialog component.
 */
function IntegrationList() {
  const dispatch = useAppDispatch();
  const integrations = useAppSelector(selectActiveIntegrations);
  const statuses = useAppSelector(selectExportContactStatus);
  // First export and retry both use the contact that is selected at the latest render.
  const contactId = useAppSelector(selectActiveContactId);
  // Nothing happens on mount; the returned function does the reset on unmount. `void` drops the
  // result of the dispatch, because a cleanup should return nothing.
  useEffect(() => () => void dispatch(resetExportContactStatuses()), [dispatch]);

  return (
    <ul className={styles.list}>
      {integrations.map((integration) => {
        // An integration without an entry in the status map gets no row, as the row needs a status
        // to choose its button.
        const status = statuses[integration.id];
        return (
          status && (
            <ModalsExportContactListItem
              key={integration.id}
              integration={integration}
              status={status}
              onExportOrRetryClick={() => dispatch(exportContactToIntegration(integration.id, contactId))}
            />
          )
        );
      })}
    </ul>
  );
}

/**
 * The back button takes the focus on mount, since the button that led here has just been removed
 * and keyboard users would otherwise lose their place.
 */
const ModalsExportContactDisclaimer = ({ onBack }: { onBack: () => void }) => (
  <>
    <div className={styles.disclaimerHeader}>
      <ActionButton autoFocus iconName={IconName.CHEVRON_LEFT} labelId="InfoTopBar.back" onClick={onBack} />
      <DialogHeading type="h3" size="xx-small" weight="bold">
        <FormattedMessage id="Integrations.ExportContactModal.disclaimer_title" />
      </DialogHeading>
    </div>
    <ModalBody>
      <p className={styles.text}>
        <FormattedMessage id="Integrations.ExportContactModal.disclaimer_content" />
      </p>
    </ModalBody>
  </>
);
