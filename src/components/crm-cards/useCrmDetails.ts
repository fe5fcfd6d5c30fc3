/*
 * Connects the store's copy of a CRM's answer with the request that fills it. Details and status
 * are read by person and integration, and an effect starts the request when both show that nothing
 * was asked. `reload` runs the same request without those conditions, and the cleanup resets the
 * status.
 */
import { useEffect } from 'react';
import { type CrmPerson, getCrmPersonKey } from '#core/contacts/integrations/crmPerson.ts';
import { loadIntegrationContactDetails } from '#core/contacts/integrations/operations.ts';
import {
  selectIntegrationContactDetails,
  selectIntegrationContactDetailsStatus,
} from '#core/contacts/integrations/selectors.ts';
import { setIntegrationContactDetailsStatus } from '#core/contacts/integrations/state.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { useEvent } from '#core/useEvent.ts';

/** What one CRM knows of a person. It is asked once the details are shown, unless the store has them already. */
export function useCrmDetails(person: CrmPerson, integrationName: string, isShown: boolean) {
  const dispatch = useAppDispatch();
  const personKey = getCrmPersonKey(person);
  const details = useAppSelector(selectIntegrationContactDetails(personKey))?.[integrationName];
  const status = useAppSelector(selectIntegrationContactDetailsStatus(personKey, integrationName));

  const load = useEvent(() => {
    dispatch(loadIntegrationContactDetails({ ...person, integrationName })).catch((error) => handleApiError({ error }));
  });
  // Without the status test, this would stay true after an answer that found nothing, and
  // `isLoading` with it.
  const isToBeLoaded = isShown && !details && status === RequestStatus.IDLE;
  useEffect(() => {
    if (isToBeLoaded) load();
  }, [isToBeLoaded, load]);

  // The next card of this person asks again if nothing was found.
  useEffect(
    () => () => {
      dispatch(setIntegrationContactDetailsStatus({ personKey, integrationName, status: RequestStatus.IDLE }));
    },
    [dispatch, personKey, integrationName],
  );

  // A failed reload hides details still in the store. `isToBeLoaded` counts as loading because the
  // effect runs after the render, which would otherwise briefly report that nothing was found.
  return {
    details: status === RequestStatus.FAILED ? undefined : details,
    isLoading: isToBeLoaded || status === RequestStatus.LOADING,
    reload: load,
  };
}
