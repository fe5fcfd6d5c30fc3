import type { ChangeEventHandler } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { focusAtEnd } from '#components/inputs/focusAtEnd.ts';
import { TextareaWithCounter } from '#components/inputs/TextareaWithCounter.tsx';
import { CALL_NOTE_LIMITS } from '#core/constants/limits.ts';
import { Badge } from '#ui/badge/Badge.tsx';
import { Heading } from './Heading.tsx';

type Props = { isDraft: boolean; onChange: ChangeEventHandler<HTMLTextAreaElement>; value: string };

export function CallNotes({ isDraft, onChange, value }: Props) {
  const { formatMessage } = useIntl();
  return (
    <section>
      <Heading>
        <FormattedMessage id="Modals.CallDetails.CallNotes.title" />
        {isDraft && (
          <Badge size="small" variant="ghost" colorScheme="pumpkin-yellow">
            <FormattedMessage id="Modals.CallDetails.CallNotes.draft_label" />
          </Badge>
        )}
      </Heading>
      <TextareaWithCounter
        ref={focusAtEnd}
        value={value}
        onChange={onChange}
        maxLength={CALL_NOTE_LIMITS.MAX_LENGTH}
        aria-label={formatMessage({ id: 'Modals.CallDetails.CallNotes.title' })}
        placeholder={formatMessage({ id: 'Modals.CallDetails.CallNotes.placeholder' })}
      />
    </section>
  );
}
