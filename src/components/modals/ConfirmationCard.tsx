import type { ComponentProps, ReactNode } from 'react';
import { FormattedMessage } from 'react-intl';
import type { MessageId } from '#core/intl.ts';
import { Button } from '#ui/button/Button.tsx';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';

type Action = { labelId: MessageId; onClick: () => unknown; testId?: string };

/** The `Modal` around the card adds the props that make it a dialog. */
type Props = ComponentProps<typeof PopupVertical> & {
  heading: ReactNode;
  cancel: Action & { isDisabled?: boolean };
  confirm: Action & { isLoading: boolean; isDestructive?: boolean };
};

/** The card of a dialog that asks a question in words alone. `ModalsConfirmation` is the one with a drawing. */
export function ConfirmationCard({ heading, cancel, confirm, children, ...cardProps }: Props) {
  return (
    <PopupVertical {...cardProps}>
      <PopupVertical.Header>
        <PopupVertical.Heading>{heading}</PopupVertical.Heading>
      </PopupVertical.Header>
      <PopupVertical.Body>{children}</PopupVertical.Body>
      <PopupVertical.Footer>
        <Button
          variant="ghost"
          colorScheme="black"
          size="large"
          testId={cancel.testId}
          disabled={cancel.isDisabled}
          onClick={() => cancel.onClick()}
        >
          <FormattedMessage id={cancel.labelId} />
        </Button>
        <Button
          colorScheme={confirm.isDestructive ? 'destructive' : undefined}
          size="large"
          testId={confirm.testId}
          loading={confirm.isLoading}
          onClick={() => confirm.onClick()}
        >
          <FormattedMessage id={confirm.labelId} />
        </Button>
      </PopupVertical.Footer>
    </PopupVertical>
  );
}
