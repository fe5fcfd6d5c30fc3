import { classNames } from '#ui/classNames.ts';
import fallbackFlag from '../flags/fallback-flag.svg';
import styles from './CountryFlag.module.css';

type Props = { code: string; className?: string };

/** The flag for a row of a long list: it is loaded when it comes near the visible part. */
export function CountryFlag({ code, className }: Props) {
  return (
    <span className={classNames(styles.flag, className)}>
      <img
        src={`/flags/${code.toLowerCase()}.svg`}
        alt={`Flag of ${code.toUpperCase()}`}
        loading="lazy"
        onError={({ currentTarget }) => {
          currentTarget.src = fallbackFlag;
        }}
      />
    </span>
  );
}
