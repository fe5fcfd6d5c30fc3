/*
 * Ties the selection in the store to the address and to the life of the page. One effect selects
 * the linked contact, the other cleans up.
 */
import { useEffect } from 'react';
import { useSearchParams } from 'react-router';
import { resetIntegrationSearchContacts, setActiveIntegrationId } from '#core/contacts/integrations/state.ts';
import { selectActiveContactId, selectContactsBySource } from '#core/contacts/selectors.ts';
import { setActiveContactId } from '#core/contacts/state.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';

/** Selects the contact whom the address names, if listed. On unmount it clears the selection and the CRM results. */
export function useContactSelection(isFavoritesOnly: boolean) {
  const dispatch = useAppDispatch();
  const linkedId = useSearchParams()[0].get('id');
  // Stays false until the contacts include the linked id, so a link also works when the contacts
  // load later. A contact that is already active is not replaced. The selector returns a plain
  // boolean, so other changes in the store cause no render here.
  const isLinkWaiting = useAppSelector(
    (state) =>
      linkedId !== null &&
      !selectActiveContactId(state) &&
      selectContactsBySource(isFavoritesOnly)(state).ZELVO.some(({ id }) => id === linkedId),
  );

  useEffect(() => {
    if (isLinkWaiting && linkedId) dispatch(setActiveContactId(linkedId));
  }, [dispatch, isLinkWaiting, linkedId]);

  useEffect(
    () => () => {
      dispatch(setActiveContactId(''));
      dispatch(setActiveIntegrationId(''));
      dispatch(resetIntegrationSearchContacts());
    },
    [dispatch],
  );
}
