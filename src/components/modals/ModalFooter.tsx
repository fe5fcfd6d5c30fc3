import { createPart } from '#ui/createPart.tsx';
import styles from './ModalFooter.module.css';

/** The actions: the ghost button that cancels first, the one that confirms last. */
export const ModalFooter = createPart('div', styles.footer);
