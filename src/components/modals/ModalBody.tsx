import { createPart } from '#ui/createPart.tsx';
import styles from './ModalBody.module.css';

/** What scrolls between the header and the footer. */
export const ModalBody = createPart('div', styles.body);
