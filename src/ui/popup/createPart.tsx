import type { ComponentProps, ElementType } from 'react';
import { classNames } from '../classNames.ts';

/** A part of a card: an element with a place of its own, to which the caller can add a style class. */
export const createPart =
  (Element: ElementType, partClassName: string | undefined) =>
  ({ className, ...others }: ComponentProps<'div'>) => (
    <Element {...others} className={classNames(partClassName, className)} />
  );
