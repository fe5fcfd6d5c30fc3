/*
 * Draws the picture of an error page as an inline SVG that is hidden from screen readers. The type
 * selects a drawing, which is painted over a round ground in a shared space of 360 by 280 units.
 * Shapes carry only their geometry here, and their look comes from CSS classes and the
 * `data-theme` attribute.
 */
import { classNames } from '#ui/classNames.ts';
import styles from './ErrorIllustration.module.css';

/**
 * The constant and the type share one name, so an import gives both the values and their union.
 */
export const ErrorIllustrationType = { DISCONNECT: 'DISCONNECT', PAYMENT_DECLINED: 'PAYMENT_DECLINED' } as const;
export type ErrorIllustrationType = (typeof ErrorIllustrationType)[keyof typeof ErrorIllustrationType];

/**
 * The `Record` type makes a missing drawing a compile error when a type is added. The drawings can
 * be named before they are defined because function declarations are hoisted.
 */
const DRAWINGS: Record<ErrorIllustrationType, () => React.ReactNode> = {
  DISCONNECT: Disconnect,
  PAYMENT_DECLINED: PaymentDeclined,
};

type Props = { type: ErrorIllustrationType | undefined; className?: string; isB2BProject: boolean };

export function ErrorIllustration({ type, className, isB2BProject }: Props) {
  if (!type) return null;
  // The capital letter matters: JSX would take a lowercase name for an HTML or SVG tag.
  const Drawing = DRAWINGS[type];
  return (
    <svg
      viewBox="0 0 360 280"
      aria-hidden="true"
      data-theme={isB2BProject ? 'b2b' : 'b2c'}
      className={classNames(styles.illustration, className)}
    >
      <circle cx="180" cy="140" r="130" className={styles.ground} />
      <Drawing />
    </svg>
  );
}

/** A plug that was pulled from its socket. */
function Disconnect() {
  // The two cables mirror each other, ending at x 92 and x 268, which add up to the width of 360.
  // Each body begins where its cable ends.
  return (
    <>
      <path d="M0 196 C 50 196, 40 140, 92 140" className={styles.cable} />
      <path d="M360 84 C 310 84, 320 140, 268 140" className={styles.cable} />
      <path d="M92 112 h30 a20 20 0 0 1 20 20 v16 a20 20 0 0 1 -20 20 h-30 z" className={styles.object} />
      <path d="M142 130 h18 M142 150 h18" className={styles.pins} />
      <path d="M268 106 h-42 a12 12 0 0 0 -12 12 v44 a12 12 0 0 0 12 12 h42 z" className={styles.object} />
      <path d="M214 130 h16 M214 150 h16" className={styles.slots} />
      <path d="M187 104 v-22 M170 108 l-12 -18 M204 108 l12 -18" className={styles.sparks} />
    </>
  );
}

/** A bank card with a cross. */
function PaymentDeclined() {
  // Later shapes cover earlier ones, so the cross comes after its circle. Its lines run from 250
  // to 274 and from 184 to 208, which centres them on the circle at 262, 196.
  return (
    <>
      <rect x="80" y="80" width="190" height="122" rx="14" className={styles.object} />
      <path d="M80 112 h190 v22 h-190 z" className={styles.stripe} />
      <path d="M102 168 h60 M102 182 h34" className={styles.slots} />
      <circle cx="262" cy="196" r="32" className={styles.refusal} />
      <path d="M250 184 l24 24 M274 184 l-24 24" className={styles.slots} />
    </>
  );
}
