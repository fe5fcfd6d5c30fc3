/*
 * Shows a country's flag as an image. `useFlagImage` supplies the source and the alternative text,
 * and is told when loading fails.
 */
import { classNames } from '#ui/classNames.ts';
import styles from './FlagRound.module.css';
import { FlagRoundSize } from './FlagRoundSize.ts';
import { useFlagImage } from './useFlagImage.ts';

type Props = {
  /** ISO 3166-1 code of two letters. */
  country?: string;
  size?: FlagRoundSize;
  className?: string;
};

/**
 * The size value becomes part of a class name, 'large' giving `size_large`, so each size needs its
 * class in the CSS module.
 */
export function FlagRound({ country = 'FR', size = FlagRoundSize.DEFAULT, className }: Props) {
  const { flag, onError } = useFlagImage(country);
  return (
    <img
      src={flag.src}
      alt={flag.alt}
      onError={onError}
      className={classNames(styles.flag, styles[`size_${size}`], className)}
    />
  );
}
