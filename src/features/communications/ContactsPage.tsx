import { useState } from 'react';
import { ModalsAddEditContact } from '#components/contact-form/ModalsAddEditContact.tsx';
import { PageEmptyStateCore } from '#components/page-kit/PageEmptyStateCore.tsx';
import { PageEmptyStateType } from '#components/page-kit/PageEmptyStateType.ts';
import { selectHasCategories } from '#core/categories/selectors.ts';
import { loadAllContacts } from '#core/contacts/loadContacts.ts';
import { selectContactsStatuses, selectSimpleContacts } from '#core/contacts/selectors.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { ContactPane } from './contact-details/ContactPane.tsx';
import { ContactsImport } from './contacts-import/ContactsImport.tsx';
import { ContactsAdd } from './contacts-list/ContactsAdd.tsx';
import { ContactsList } from './contacts-list/ContactsList.tsx';
import { useContactSelection } from './contacts-list/useContactSelection.ts';
import { CommunicationPage } from './page/CommunicationPage.tsx';

export default function ContactsPage() {
  const dispatch = useAppDispatch();
  const { isUserB2B, isUserPremium } = useUserCapabilities();
  const hasContacts = useAppSelector((state) => selectSimpleContacts(state).length > 0);
  const hasCategories = useAppSelector(selectHasCategories);
  const status = useAppSelector((state) => selectContactsStatuses(state).fetchContacts);
  const [isFavoritesOnly, setIsFavoritesOnly] = useState(false);
  const [openDialog, setOpenDialog] = useState<'form' | 'import'>();
  useContactSelection(isFavoritesOnly);

  const addHandlers = {
    addContactClickHandler: () => setOpenDialog('form'),
    importContactsClickHandler: () => setOpenDialog('import'),
  };
  const closeDialog = () => setOpenDialog(undefined);

  return (
    <>
      <CommunicationPage
        titleId="SubHeader.Common.contacts"
        status={status}
        hasItems={hasContacts}
        onRetry={() => dispatch(loadAllContacts()).catch((error) => handleApiError({ error }))}
        emptyState={
          <PageEmptyStateCore
            type={PageEmptyStateType.CONTACTS}
            isUserB2B={isUserB2B}
            isUserPremium={isUserPremium}
            hasDescription={hasCategories}
            hasButton={hasCategories}
            customButton={<ContactsAdd {...addHandlers} buttonVariant="brand-button" />}
          />
        }
        list={
          <ContactsList
            isFavoritesOnly={isFavoritesOnly}
            onFilter={setIsFavoritesOnly}
            footer={hasCategories && <ContactsAdd {...addHandlers} />}
          />
        }
        details={<ContactPane />}
      />
      <ModalsAddEditContact isOpen={openDialog === 'form'} onClose={closeDialog} />
      <ContactsImport isOpen={openDialog === 'import'} onClose={closeDialog} />
    </>
  );
}
