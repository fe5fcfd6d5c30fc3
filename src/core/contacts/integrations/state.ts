export type IntegrationsState = Record<never, never>;
export type IntegrationsAction = never;

const initialState: IntegrationsState = {};

export function integrationsReducer(state = initialState): IntegrationsState {
  return state;
}
