import { AppRoute } from '../constants/routes.ts';

/** Makes this installation as new, its device id and choices included, and loads the program anew at the login. */
export function hardReset(): void {
  sessionStorage.clear();
  localStorage.clear();
  location.replace(AppRoute.ROOT);
}
