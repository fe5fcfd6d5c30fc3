/**
 * Describes an empty slice, whose reducer returns its state unchanged.
 */
export type UserGeoInfoState = Record<never, never>;
export type UserGeoInfoAction = never;

const initialState: UserGeoInfoState = {};

export function userGeoInfoReducer(state = initialState): UserGeoInfoState {
  return state;
}
