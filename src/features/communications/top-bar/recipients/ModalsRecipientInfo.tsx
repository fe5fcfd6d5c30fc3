/*
 * Shows a dialog with the distinct phone numbers a thread is addressed to, and their count above
 * the list. The outer component reads the thread's category once and passes it to every row, while
 * each row finds its own contact in the store. Whether the dialog is open is the parent's state: a
 * close request and the header's button both just call `onClose`.
 */
import { useIntl } from 'react-intl';
import { ModalBody } from '#components/modals/ModalBody.tsx';
import { ModalCore } from '#components/modals/ModalCore.tsx';
import { ModalHeader } from '#components/modals/ModalHeader.tsx';
import { selectDisplayCategoriesById } from '#core/categories/selectors.ts';
import type { Category } from '#core/categories/types.ts';
import { getPhoneNumberDisplayLabel } from '#core/contacts/labels.ts';
import { selectContactByPhoneNumber } from '#core/contacts/selectors.ts';
import type { Thread } from '#core/messages/threads/types.ts';
import { formatPhoneNumber } from '#core/phone/phoneNumbers.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { Dialog } from '#ui/modal-frame/Dialog.tsx';
import { InfoTopBarAvatar } from '../InfoTopBarAvatar.tsx';
import { InfoTopBarContent } from '../InfoTopBarContent.tsx';
import styles from './ModalsRecipientInfo.module.css';

type Props = { isOpen: boolean; thread: Thread; onClose: () => void };

/** Lists who is in a group conversation. */
export function ModalsRecipientInfo({ isOpen, thread, onClose }: Props) {
  const { formatMessage } = useIntl();
  const category = useAppSelector(selectDisplayCategoriesById)[thread.sourceCategoryId];
  // The Set drops repeated numbers and keeps the order of first appearance. The count then agrees
  // with the rows, and a number can serve as a unique React key: three entries of which two are
  // equal give a count of 2.
  const phoneNumbers = [...new Set(thread.targetPhoneNumbers)];

  return (
    <ModalCore isOpen={isOpen} onRequestClose={onClose}>
      <Dialog>
        <ModalHeader title={formatMessage({ id: 'ModalRecipientsInfo.modal_title' })} onCloseButtonClick={onClose} />
        <ModalBody>
          <p className={styles.count}>
            {phoneNumbers.length} {formatMessage({ id: 'ModalRecipientsInfo.list_title' })}
          </p>
          <ul className={styles.list}>
            {phoneNumbers.map((phoneNumber) => (
              <ModalsRecipientInfoListItem key={phoneNumber} phoneNumber={phoneNumber} category={category} />
            ))}
          </ul>
        </ModalBody>
      </Dialog>
    </ModalCore>
  );
}

/**
 * A component of its own because the contact lookup is a hook, which may not run inside a `map`
 * whose length can change.
 */
function ModalsRecipientInfoListItem({ phoneNumber, category }: { phoneNumber: string; category?: Category }) {
  const { formatMessage } = useIntl();
  // With a contact the label fills the main row and the formatted number goes below it; without
  // one the second row stays empty, as the number is already in the label.
  const contact = useAppSelector(selectContactByPhoneNumber(phoneNumber));
  const clirText = formatMessage({ id: 'App.clir_calling_line_identification_restriction' });

  return (
    <li className={styles.recipient}>
      <InfoTopBarAvatar phoneNumberOrEmpty={phoneNumber} contact={contact} category={category} />
      <InfoTopBarContent
        as="p"
        mainRow={getPhoneNumberDisplayLabel({ phoneNumberOrEmpty: phoneNumber, contact, clirText })}
        additionalRow={contact && formatPhoneNumber(phoneNumber)}
      />
    </li>
  );
}
