export type MessagesState = Record<never, never>;
export type MessagesAction = never;

const initialState: MessagesState = {};

export function messagesReducer(state = initialState): MessagesState {
  return state;
}
