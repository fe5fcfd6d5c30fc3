/*
 * Draws the round arrows with the spinner class. It calls `createGlyph` itself because `glyphs.ts`
 * imports this component for its `SPINNER` entry, and taking the drawing from there would close an
 * import cycle.
 */
import autorenew from '@material-design-icons/svg/round/autorenew.svg?raw';
import { classNames } from '#ui/classNames.ts';
import { createGlyph } from '#ui/glyphs/createGlyph.tsx';
import styles from './Spinner.module.css';

/**
 * Made once, outside the component: a new component type on each render would make React remount
 * the drawing every time.
 */
const Arrows = createGlyph(autorenew);

export const Spinner = ({ className }: { className?: string }) => (
  <Arrows className={classNames(styles.spinner, className)} />
);
