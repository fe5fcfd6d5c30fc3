import { useRef, useState } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import type { Category } from '#core/categories/types.ts';
import { CONTACT_NOTE_LIMITS } from '#core/constants/limits.ts';
import { submitContact } from '#core/contacts/saveContact.ts';
import { selectContactsStatuses, selectSimpleContactsMap } from '#core/contacts/selectors.ts';
import { setActiveContactId, setContactsRequestStatus } from '#core/contacts/state.ts';
import type { SimpleContact } from '#core/contacts/types.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { testIds } from '#core/testIds.ts';
import { selectUserCountryIsoCode } from '#core/user/selectors.ts';
import { Button } from '#ui/button/Button.tsx';
import { Dialog } from '#ui/modal-frame/Dialog.tsx';
import { ModalBody } from '../modals/ModalBody.tsx';
import { ModalFooter } from '../modals/ModalFooter.tsx';
import { ModalHeader } from '../modals/ModalHeader.tsx';
import { getContactToSave } from './contactFormData.ts';
import styles from './ModalsAddEditContactContent.module.css';
import { ModalsAddEditContactForm } from './ModalsAddEditContactForm.tsx';
import { useContactForm } from './useContactForm.ts';

export type ContactDialogProps = {
  onClose: () => void;
  /** What the form holds when it opens. */
  formDataDefault?: SimpleContact;
  /** Changes only the title and the label of the button. */
  isEditModal?: boolean;
  /** Warns that data from a CRM will overwrite the contact. */
  isCRMContactModal?: boolean;
};

export function ModalsAddEditContactContent({
  onClose,
  formDataDefault,
  isEditModal = false,
  isCRMContactModal = false,
  categoryList,
}: ContactDialogProps & { categoryList: Category[] }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const body = useRef<HTMLDivElement>(null);
  const form = useContactForm({ formDataDefault, categoryList });
  const { formData } = form;
  const storedContact = useAppSelector((state) => selectSimpleContactsMap(state).get(formData.id ?? ''));
  const [opened] = useState({ contact: storedContact });
  const countryCode = useAppSelector(selectUserCountryIsoCode);
  const isSaving = useAppSelector((state) => selectContactsStatuses(state).saveContact === RequestStatus.LOADING);

  async function save() {
    if (!(await form.trigger())) {
      requestAnimationFrame(() => {
        const firstWrongField = body.current?.querySelector<HTMLElement>('[aria-invalid=true]');
        firstWrongField?.focus();
        firstWrongField?.scrollIntoView({ block: 'center' });
      });
      return;
    }
    const contact = getContactToSave({ formData, opened: opened.contact, current: storedContact, countryCode });
    let savedId: string;
    try {
      savedId = await dispatch(submitContact(contact, opened));
    } catch (error) {
      handleApiError({ error });
      return;
    }
    // The user may have left this form meanwhile, and be writing in another or about another contact.
    if (body.current) {
      if (!contact.id) dispatch(setActiveContactId(savedId));
      onClose();
    }
    dispatch(setContactsRequestStatus('saveContact', RequestStatus.IDLE));
  }

  return (
    <Dialog className={styles.dialog}>
      <ModalHeader
        title={formatMessage({ id: isEditModal ? 'ModalAddContact.editTitle' : 'ModalAddContact.addTitle' })}
        className={styles.header}
        propTestIds={{ title: testIds.modalAddEditContactTitle }}
      />
      <ModalBody ref={body}>
        <ModalsAddEditContactForm form={form} categoryList={categoryList} isCRMContactModal={isCRMContactModal} />
      </ModalBody>
      <ModalFooter className={styles.footer}>
        <Button
          colorScheme="black"
          variant="ghost"
          size="large"
          onClick={() => onClose()}
          testId={testIds.modalAddEditContactButtonClose}
        >
          <FormattedMessage id="ModalAddContact.cancelButtonText" />
        </Button>
        <Button
          size="large"
          loading={isSaving}
          disabled={!form.isValid || formData.notes.length > CONTACT_NOTE_LIMITS.MAX_LENGTH}
          onClick={save}
          testId={testIds.modalAddEditContactButtonConfirm}
        >
          <FormattedMessage
            id={isEditModal ? 'ModalAddContact.confirmEditButtonText' : 'ModalAddContact.confirmAddButtonText'}
          />
        </Button>
      </ModalFooter>
    </Dialog>
  );
}
