export type ContactsState = Record<never, never>;
export type ContactsAction = never;

const initialState: ContactsState = {};

export function contactsReducer(state = initialState): ContactsState {
  return state;
}
