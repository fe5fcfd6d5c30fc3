import styles from './CharacterCounter.module.css';

type Props = { value?: string | null; maxLength?: number };

/** Shows by how much a text is too long; nothing as long as it fits. */
export function CharacterCounter({ value, maxLength = Infinity }: Props) {
  const excess = (value ?? '').length - maxLength;
  return (
    excess > 0 && (
      <div className={styles.counter}>
        <span className={styles.excess}>-{excess}</span>
      </div>
    )
  );
}
