import { utcNowText } from '../../dates.ts';
import { addPage, type ChangesSinceRequest, noteChange, noteRemovals } from '../../store/paging.ts';
import { RequestStatus, withStatuses } from '../../store/requestStatus.ts';
import type { Voicemail } from './types.ts';

export type VoicemailsState = {
  allLoaded: boolean;
  /** Newest first. */
  data: Voicemail[];
  searchString: string;
  activeVoicemailId: string;
  /** The last voicemail of the last page: the next page begins after it. */
  offset?: string;
  statuses: { fetchVoicemails: RequestStatus; deleteVoicemails: RequestStatus };
  changesSinceRequest?: ChangesSinceRequest<Voicemail>;
};

export type VoicemailsAction =
  | { type: 'VOICEMAILS_APPEND'; voicemailList: Voicemail[]; isAllLoaded?: boolean }
  | { type: 'VOICEMAILS_PREPEND'; voicemail: Voicemail }
  | { type: 'VOICEMAILS_DELETE'; voicemailIds: string[] }
  | { type: 'VOICEMAILS_MARK_AS_LISTENED'; voicemailIdList: string[]; listened: string }
  | { type: 'VOICEMAILS_SET_SEARCH_STRING'; searchString: string }
  | { type: 'VOICEMAILS_CLEAR_SEARCH_STRING' }
  | { type: 'VOICEMAILS_SET_ACTIVE_VOICEMAIL_ID'; activeVoicemailId: string }
  | { type: 'VOICEMAILS_SET_STATUS_FETCH_VOICEMAILS'; status: RequestStatus }
  | { type: 'VOICEMAILS_SET_STATUS_DELETE_VOICEMAILS'; status: RequestStatus };

export const addVoicemailsPage = (voicemailList: Voicemail[], isAllLoaded?: boolean): VoicemailsAction => ({
  type: 'VOICEMAILS_APPEND',
  voicemailList,
  isAllLoaded,
});

export const addNewestVoicemail = (voicemail: Voicemail): VoicemailsAction => ({
  type: 'VOICEMAILS_PREPEND',
  voicemail,
});

export const removeVoicemailsFromStore = (voicemailIds: string[]): VoicemailsAction => ({
  type: 'VOICEMAILS_DELETE',
  voicemailIds,
});

export const markVoicemailsListenedInStore = (voicemailIdList: string[]): VoicemailsAction => ({
  type: 'VOICEMAILS_MARK_AS_LISTENED',
  voicemailIdList,
  listened: utcNowText(),
});

export const setVoicemailsSearchString = (searchString: string): VoicemailsAction => ({
  type: 'VOICEMAILS_SET_SEARCH_STRING',
  searchString,
});

export const setActiveVoicemailId = (activeVoicemailId: string): VoicemailsAction => ({
  type: 'VOICEMAILS_SET_ACTIVE_VOICEMAIL_ID',
  activeVoicemailId,
});

export const setFetchVoicemailsStatus = (status: RequestStatus): VoicemailsAction => ({
  type: 'VOICEMAILS_SET_STATUS_FETCH_VOICEMAILS',
  status,
});

export const setDeleteVoicemailsStatus = (status: RequestStatus): VoicemailsAction => ({
  type: 'VOICEMAILS_SET_STATUS_DELETE_VOICEMAILS',
  status,
});

const initialState: VoicemailsState = {
  allLoaded: false,
  data: [],
  searchString: '',
  activeVoicemailId: '',
  statuses: { fetchVoicemails: RequestStatus.IDLE, deleteVoicemails: RequestStatus.IDLE },
};

export function voicemailsReducer(state = initialState, action: VoicemailsAction): VoicemailsState {
  switch (action.type) {
    case 'VOICEMAILS_APPEND':
      return {
        ...state,
        data: addPage(state.data, action.voicemailList, ({ id }) => id, state.changesSinceRequest),
        allLoaded: action.isAllLoaded ?? state.allLoaded,
        offset: action.voicemailList.at(-1)?.id ?? state.offset,
      };
    case 'VOICEMAILS_PREPEND':
      return { ...state, data: [action.voicemail, ...state.data] };
    case 'VOICEMAILS_DELETE': {
      const removedIds = new Set(action.voicemailIds);
      return {
        ...state,
        data: state.data.filter(({ id }) => !removedIds.has(id)),
        changesSinceRequest: noteRemovals(state.changesSinceRequest, action.voicemailIds),
      };
    }
    case 'VOICEMAILS_MARK_AS_LISTENED': {
      const { voicemailIdList, listened } = action;
      const listenedIds = new Set(voicemailIdList);
      return {
        ...state,
        data: state.data.map((voicemail) => (listenedIds.has(voicemail.id) ? { ...voicemail, listened } : voicemail)),
        changesSinceRequest: voicemailIdList.reduce(
          (changes, id) => noteChange(changes, id, { listened }),
          state.changesSinceRequest,
        ),
      };
    }
    case 'VOICEMAILS_SET_SEARCH_STRING':
      return { ...state, searchString: action.searchString };
    case 'VOICEMAILS_CLEAR_SEARCH_STRING':
      return { ...state, searchString: '' };
    case 'VOICEMAILS_SET_ACTIVE_VOICEMAIL_ID':
      return { ...state, activeVoicemailId: action.activeVoicemailId };
    case 'VOICEMAILS_SET_STATUS_FETCH_VOICEMAILS':
      return {
        ...state,
        statuses: { ...state.statuses, fetchVoicemails: action.status },
        changesSinceRequest: action.status === RequestStatus.LOADING ? {} : undefined,
      };
    case 'VOICEMAILS_SET_STATUS_DELETE_VOICEMAILS':
      return withStatuses(state, { deleteVoicemails: action.status });
    default:
      return state;
  }
}
