import { useEffect, useState } from 'react';
import { formatElapsedCallTime } from '../contact-display/formatElapsedCallTime.ts';
import styles from './CallTimer.module.css';

/** Often enough that no second is skipped. */
const REFRESH_MS = 400;

const format = (answeredAt: number) =>
  formatElapsedCallTime({ timestampStart: Date.now(), timestampEnd: answeredAt }).timeAsHhMmSs;

/** It is a component of its own, so that each tick renders only the time. */
export function CallTimer({ answeredAt }: { answeredAt: number }) {
  const [text, setText] = useState(() => format(answeredAt));

  useEffect(() => {
    if (answeredAt <= 0) return;
    const timer = setInterval(() => setText(format(answeredAt)), REFRESH_MS);
    return () => clearInterval(timer);
  }, [answeredAt]);

  return (
    <span role="timer" className={styles.timer}>
      {text}
    </span>
  );
}
