import type { ComponentProps } from 'react';
import { useDialogTitleId } from '../modal-frame/DialogTitleId.ts';
import { Heading } from '../typography/Heading.tsx';

/** The title of a card, and with it the name of the dialog around it. */
export function PopupHeading(props: Partial<ComponentProps<typeof Heading>>) {
  return <Heading id={useDialogTitleId()} type="h2" size="xx-small" weight="bold" {...props} />;
}
