import { createPart } from '../createPart.tsx';
import styles from './Spoken.module.css';

/** A text that only a screen reader gets. With `role="status"` or `aria-live`, it also reads each change aloud. */
export const Spoken = createPart('span', styles.spoken);
