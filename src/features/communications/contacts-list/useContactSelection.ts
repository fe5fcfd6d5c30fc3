import { useEffect } from 'react';
import { useSearchParams } from 'react-router';
import { selectActiveIntegrationContactId } from '#core/contacts/integrations/selectors.ts';
import { resetIntegrationSearchContacts, setActiveIntegrationId } from '#core/contacts/integrations/state.ts';
import { selectActiveContactId, selectContactsBySource, selectContactsStatuses } from '#core/contacts/selectors.ts';
import { setActiveContactId, setContactsRequestStatus } from '#core/contacts/state.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';

/** Keeps the selection among the listed contacts. On unmount it clears the selection and the CRM results. */
export function useContactSelection(isFavoritesOnly: boolean) {
  const dispatch = useAppDispatch();
  const contactsBySource = useAppSelector(selectContactsBySource(isFavoritesOnly));
  const ownId = useAppSelector(selectActiveContactId);
  const crmId = useAppSelector(selectActiveIntegrationContactId);
  const deleteStatus = useAppSelector((state) => selectContactsStatuses(state).deleteContact);
  const [searchParams] = useSearchParams();
  const linkedId = searchParams.get('id');

  useEffect(() => {
    if (deleteStatus === RequestStatus.SUCCEEDED) {
      dispatch(setContactsRequestStatus('deleteContact', RequestStatus.IDLE));
    }
    if (deleteStatus !== RequestStatus.IDLE) return;

    const isListed = (id: string) => Object.values(contactsBySource).some((list) => list.some((one) => one.id === id));
    if (ownId && !isListed(ownId)) dispatch(setActiveContactId(''));
    if (crmId && !isListed(crmId)) dispatch(setActiveIntegrationId(''));
    if (!ownId && linkedId && isListed(linkedId)) dispatch(setActiveContactId(linkedId));
  }, [dispatch, contactsBySource, ownId, crmId, linkedId, deleteStatus]);

  useEffect(
    () => () => {
      dispatch(setActiveContactId(''));
      dispatch(setActiveIntegrationId(''));
      dispatch(resetIntegrationSearchContacts());
    },
    [dispatch],
  );
}
