import { RequestStatus } from '../store/requestStatus.ts';
import type { AppThunk } from '../store/types.ts';
import { prepareContactSearch } from './search.ts';
import { selectContactsState, selectSimpleContacts } from './selectors.ts';
import { type ContactsState, setContactsRequestStatus, setSimpleContacts } from './state.ts';
import type { SimpleContact } from './types.ts';

/** Pushes that came during the load are newer than the pages that were read before them. */
function keepChanges({ simpleContacts, changesSinceRequest }: ContactsState, loaded: SimpleContact[]): SimpleContact[] {
  const getChange = ({ id = '' }: SimpleContact) => changesSinceRequest?.get(id);
  return [
    ...loaded.filter((contact) => getChange(contact) !== null).map((contact) => getChange(contact) ?? contact),
    ...simpleContacts.filter(getChange),
  ];
}

let latestLoad: symbol | undefined;

/** Reads all contacts anew. Of several loads at a time the latest counts. A failure reaches the caller. */
export const loadAllContacts =
  (): AppThunk<Promise<void>> =>
  async (dispatch, getState, { contactsService }) => {
    const load = Symbol();
    latestLoad = load;
    const setStatus = (status: RequestStatus) => {
      if (latestLoad === load) dispatch(setContactsRequestStatus('fetchContacts', status));
    };

    setStatus(RequestStatus.LOADING);
    try {
      const contacts = await contactsService.fetchAllContacts();
      if (latestLoad !== load) return;
      dispatch(setSimpleContacts(keepChanges(selectContactsState(getState()), contacts)));
      setStatus(RequestStatus.SUCCEEDED);
      void prepareContactSearch(selectSimpleContacts(getState()));
    } catch (error) {
      setStatus(RequestStatus.FAILED);
      throw error;
    }
  };
