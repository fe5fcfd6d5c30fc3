import type { NewThreadDraft } from './types.ts';

/** The last draft is that of the dialog, while the dialog is open. */
export type NewThreadDraftsState = { data: NewThreadDraft[] };

export type NewThreadDraftsAction =
  | { type: 'NEW_THREAD_DRAFTS_OPEN'; draft: NewThreadDraft }
  | { type: 'NEW_THREAD_DRAFTS_UPDATE'; id: string; changes: Partial<NewThreadDraft> }
  | { type: 'NEW_THREAD_DRAFTS_REMOVE'; id: string };

/** Makes a new or a kept draft that of the dialog. */
export const openNewThreadDraft = (draft: NewThreadDraft): NewThreadDraftsAction => ({
  type: 'NEW_THREAD_DRAFTS_OPEN',
  draft,
});

export const updateNewThreadDraft = (id: string, changes: Partial<NewThreadDraft>): NewThreadDraftsAction => ({
  type: 'NEW_THREAD_DRAFTS_UPDATE',
  id,
  changes,
});

export const removeNewThreadDraft = (id: string): NewThreadDraftsAction => ({ type: 'NEW_THREAD_DRAFTS_REMOVE', id });

const initialState: NewThreadDraftsState = { data: [] };

export function newThreadDraftsReducer(state = initialState, action: NewThreadDraftsAction): NewThreadDraftsState {
  switch (action.type) {
    case 'NEW_THREAD_DRAFTS_OPEN':
      return { data: [...state.data.filter(({ id }) => id !== action.draft.id), action.draft] };
    case 'NEW_THREAD_DRAFTS_UPDATE':
      return { data: state.data.map((draft) => (draft.id === action.id ? { ...draft, ...action.changes } : draft)) };
    case 'NEW_THREAD_DRAFTS_REMOVE':
      return { data: state.data.filter(({ id }) => id !== action.id) };
    default:
      return state;
  }
}
