import type { ComponentProps, ElementType } from 'react';
import { classNames } from './classNames.ts';

/** A part of a layout: an element with a style of its own, to which the caller can add a class. */
export const createPart =
  (Element: ElementType, partClassName: string | undefined) =>
  ({ className, ...others }: ComponentProps<'div'>) => (
    <Element {...others} className={classNames(partClassName, className)} />
  );
