import type { ComponentProps } from 'react';
import { Heading } from '../typography/Heading.tsx';
import { useDialogTitleId } from './DialogTitleId.ts';

/** The title of a dialog, which is also its name for screen readers. */
export function DialogHeading(props: Partial<ComponentProps<typeof Heading>>) {
  return <Heading id={useDialogTitleId()} type="h2" size="xx-small" weight="bold" {...props} />;
}
