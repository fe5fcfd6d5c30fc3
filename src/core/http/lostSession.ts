type LoadAnew = () => void;

const loadAtOnce = (loadAnew: LoadAnew) => loadAnew();

let isLost = false;
let loadWhenFree = loadAtOnce;

/**
 * Tells whether the session of this window is over: the service has ended it, or somebody has signed out or in with
 * another window. What the storage holds then may belong to the next user. A window loads anew at once, but one with a
 * call goes on as it is until that has ended.
 */
export const isSessionLost = () => isLost;

export function setSessionLost(value: boolean): void {
  isLost = value;
}

/** Leaves a session that is over. The given function clears what is left of it, and loads the page anew. */
export const leaveLostSession = (loadAnew: LoadAnew): void => loadWhenFree(loadAnew);

/** Sets who decides when a lost session is left. Without it that happens at once. */
export function setLoadWhenFree(load = loadAtOnce): void {
  loadWhenFree = load;
}
