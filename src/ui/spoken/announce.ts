import styles from './Spoken.module.css';

/** Longer than between two letters, which would interrupt the screen reader. */
const PAUSE_MS = 700;

let region: HTMLElement | undefined;

/**
 * Has a screen reader say a text, once it has stood for a moment. Returns a function that takes it back. One region
 * serves the whole program, and stands outside the page, which is inert under a dialog.
 */
export function announce(text: string): () => void {
  // The region must be there before its text: a screen reader passes over what appears together with it.
  const liveRegion = region ?? document.createElement('div');
  region = liveRegion;
  if (!liveRegion.isConnected) {
    liveRegion.className = styles.spoken ?? '';
    liveRegion.role = 'status';
    document.body.append(liveRegion);
  }
  const timer = setTimeout(() => {
    liveRegion.textContent = text;
  }, PAUSE_MS);
  return () => {
    clearTimeout(timer);
    liveRegion.textContent = '';
  };
}
