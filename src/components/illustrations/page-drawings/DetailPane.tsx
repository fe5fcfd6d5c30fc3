/*
 * Draws a tilted pane, cut off by a round ground, into which a page's drawing puts its content and
 * its header actions. The content is painted between the paper and the header, so whatever rises
 * above y -42 disappears behind the header. The action glyphs below are drawn around 0 0, since
 * the pane itself shrinks them and sets them in a row.
 */
import type { ReactNode } from 'react';
import styles from '../Drawing.module.css';
import { Drawing, HandsetGlyph, INK, TextLine } from '../Drawing.tsx';

/**
 * The name begins the ids of the gradient and the clip path, which are looked up in the whole
 * page, so two drawings must not share one. Three actions stand at x 24, 41 and 58; a fourth would
 * land at 75, past the pane's edge at 74.
 */
type Props = { name: string; propTestId: string; actions: ReactNode[]; children: ReactNode };

/** The pane of the details as a small picture, with the actions of its page in the header. */
export const DetailPane = ({ name, propTestId, actions, children }: Props) => (
  <Drawing propTestId={propTestId}>
    <defs>
      <linearGradient id={`${name}_Linear_1`} x2="0" y2="1">
        <stop stopColor={INK.faint} />
        <stop offset="1" stopColor={INK.print} stopOpacity="0.75" />
      </linearGradient>
      <clipPath id={`${name}_Clip_1`}>
        <circle cx="100" cy="100" r="100" />
      </clipPath>
    </defs>
    <circle cx="100" cy="100" r="100" fill={`url(#${name}_Linear_1)`} />
    <g clipPath={`url(#${name}_Clip_1)`}>
      <g transform="translate(106 112) rotate(-15)">
        <rect x="-74" y="-74" width="148" height="148" rx="10" fill={INK.paper} className={styles.raised} />
        {children}
        <path d="M-74-42V-64A10 10 0 0 1-64-74H64A10 10 0 0 1 74-64V-42Z" fill={INK.paper} className={styles.raised} />
        <circle cx="-58" cy="-58" r="8" fill={INK.print} />
        <TextLine x={-44} y={-58} width={36} />
        {actions.map((action, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the actions never change places.
          <g key={index} transform={`translate(${24 + index * 17} -58) scale(0.55)`}>
            {action}
          </g>
        ))}
      </g>
    </g>
  </Drawing>
);

export const CallAction = () => <HandsetGlyph color={INK.dark} />;
export const MessageAction = () => (
  <path d="M-10-8H10V6H-4L-10 11Z" fill={INK.dark} stroke={INK.dark} strokeWidth="2" />
);
/**
 * Three lines without length: they show as dots only with the round line caps inherited from
 * around them.
 */
export const MoreAction = () => <path d="M0-8V-8M0 0V0M0 8V8" stroke={INK.dark} strokeWidth="5" />;
/**
 * The handle starts at 4 4, just clear of the ring of radius 7 around -2 -2.
 */
export const SearchAction = () => (
  <path d="M-2-9A7 7 0 1 0-2 5 7 7 0 1 0-2-9ZM4 4 10 10" stroke={INK.dark} strokeWidth="3.5" />
);
export const FavoriteAction = () => (
  <path
    d="M0-10 3-3.6 10-2.8 4.8 1.9 6.2 8.8 0 5.3-6.2 8.8-4.8 1.9-10-2.8-3-3.6Z"
    fill={INK.dark}
    stroke={INK.dark}
    strokeWidth="1.5"
  />
);
export const PersonAction = () => (
  <path d="M0-10A5 5 0 1 0 0 0 5 5 0 1 0 0-10ZM-10 10A10 7 0 0 1 10 10Z" fill={INK.dark} />
);
