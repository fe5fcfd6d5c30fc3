/** How far an operation is; a screen that has taken note of the result sets it back to IDLE. */
export const RequestStatus = {
  IDLE: 'IDLE',
  LOADING: 'LOADING',
  SUCCEEDED: 'SUCCEEDED',
  FAILED: 'FAILED',
} as const;
export type RequestStatus = (typeof RequestStatus)[keyof typeof RequestStatus];

/** Gives a copy of a slice, or of a record, in which these statuses have changed. */
export const withStatuses = <State extends { statuses: object }>(
  state: State,
  changes: Partial<State['statuses']>,
): State => ({ ...state, statuses: { ...state.statuses, ...changes } });
