let isLost = false;

/**
 * Tells whether somebody has signed out or in with another window since this one was loaded. What the storage holds then
 * belongs to the next user. A window loads anew at once, but one with a call goes on as it is until that has ended.
 */
export const isSessionLost = () => isLost;

export function setSessionLost(value: boolean): void {
  isLost = value;
}
