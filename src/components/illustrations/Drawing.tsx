import type { ReactNode } from 'react';
import { testIdProps } from '#core/testIds.ts';
import { classNames } from '#ui/classNames.ts';
import styles from './Drawing.module.css';

/** The colours of all drawings: white, greys, and one accent in the colour of the surrounding text. */
export const INK = {
  paper: 'var(--color-white)',
  ground: 'var(--color-grey-100)',
  faint: 'var(--color-grey-200)',
  print: 'var(--color-grey-300)',
  dark: 'var(--color-grey-500)',
  haze: 'rgb(39 51 72 / 3%)',
  accent: 'currentColor',
  tint: 'color-mix(in srgb, currentColor 14%, var(--color-white))',
};

type DrawingProps = { className?: string; size?: number; propTestId?: string; children: ReactNode };

/** The SVG element of a drawing. The caller's class sets its size and accent colour. */
export function Drawing({ className, size = 200, propTestId, children }: DrawingProps) {
  return (
    <svg
      width={size}
      height={size}
      viewBox={`0 0 ${size} ${size}`}
      aria-hidden="true"
      className={classNames(styles.drawing, className)}
      {...testIdProps(propTestId)}
    >
      {children}
    </svg>
  );
}

export const Rings = () =>
  [100, 79, 58].map((radius) => <circle key={radius} cx="100" cy="100" r={radius} fill={INK.haze} />);

type PlaceProps = { x: number; y: number; turn?: number; children?: ReactNode };

/** Something that floats above the ground, drawn around its own middle. */
export const Raised = ({ x, y, turn = 0, children }: PlaceProps) => (
  <g className={styles.raised}>
    <g transform={`translate(${x} ${y}) rotate(${turn})`}>{children}</g>
  </g>
);

type SheetProps = { width: number; height: number; radius?: number; tinted?: boolean };

/** A piece of white paper around the middle. */
export const Sheet = ({ width, height, radius = 10, tinted = false }: SheetProps) => (
  <rect x={-width / 2} y={-height / 2} width={width} height={height} rx={radius} fill={tinted ? INK.tint : INK.paper} />
);

type LineProps = { x: number; y: number; width: number; faint?: boolean };

/** A bar that stands for a line of text. */
export const TextLine = ({ x, y, width, faint = false }: LineProps) => (
  <rect x={x} y={y - 3} width={width} height="6" rx="3" fill={faint ? INK.faint : INK.print} />
);

/** The disc in front, with a white glyph that says what happens. */
export const Badge = ({ x = 146, y = 142, children }: Partial<PlaceProps>) => (
  <Raised x={x} y={y}>
    <circle r="26" fill={INK.paper} />
    <circle r="21" fill={INK.accent} />
    <g stroke={INK.paper} strokeWidth="3.2">
      {children}
    </g>
  </Raised>
);

type SparkleProps = { x: number; y: number; size?: number; color?: string };

export const Sparkle = ({ x, y, size = 7, color = INK.print }: SparkleProps) => (
  <path
    transform={`translate(${x} ${y}) scale(${size / 10})`}
    d="M0-10C1.4-3 3-1.4 10 0 3 1.4 1.4 3 0 10-1.4 3-3 1.4-10 0-3-1.4-1.4-3 0-10Z"
    fill={color}
  />
);

export const BinGlyph = () => <path d="M-9.5-5H9.5M-4-5.5V-9.5H4V-5.5M-7-5-5.8 9.5H5.8L7-5" />;
export const CheckGlyph = () => <path d="M-8 0-2.5 6 8-5.5" />;
export const CrossGlyph = () => <path d="M-6.5-6.5 6.5 6.5M6.5-6.5-6.5 6.5" />;
export const RenewGlyph = () => <path d="M-9-1.5A9 9 0 0 1 7-5.5M8-10V-4.5H2.5M9 1.5A9 9 0 0 1-7 5.5M-8 10V4.5H-2.5" />;

export const HandsetGlyph = ({ color = INK.paper }) => (
  <path
    d="M-7-9.5H-4.4a2 2 0 0 1 2 1.6l.6 3a2 2 0 0 1-.55 1.8l-1.9 1.9a13 13 0 0 0 6 6l1.9-1.9A2 2 0 0 1 5.4 2.3l3 .6a2 2 0 0 1 1.6 2V7.5A2.3 2.3 0 0 1 7.6 9.8 17.2 17.2 0 0 1-9.3-7.1 2.3 2.3 0 0 1-7-9.5Z"
    fill={color}
  />
);

export const Crown = () => (
  <path
    d="M-9.5-4-4.8-1 0-7.5 4.8-1 9.5-4 7.6 4H-7.6ZM-7.2 8.2H7.2"
    fill={INK.paper}
    stroke={INK.paper}
    strokeWidth="2.2"
  />
);

/** A person, in a disc of the given radius around the middle. */
export const Person = ({ radius }: { radius: number }) => (
  <g transform={`scale(${radius / 20})`}>
    <circle r="20" fill={INK.faint} />
    <circle cy="-5" r="6.5" fill={INK.print} />
    <path d="M-12.5 15.6A12.5 11 0 0 1 12.5 15.6 20 20 0 0 1-12.5 15.6Z" fill={INK.print} />
  </g>
);
