import { type ChangeEventHandler, useEffect, useRef } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { TextareaWithCounter } from '#components/inputs/TextareaWithCounter.tsx';
import { CALL_NOTE_LIMITS } from '#core/constants/limits.ts';
import { Badge } from '#ui/badge/Badge.tsx';
import { focusAtEnd } from '../focusAtEnd.ts';
import { Heading } from './Heading.tsx';

type Props = { isDraft: boolean; onChange: ChangeEventHandler<HTMLTextAreaElement>; value: string };

export function CallNotes({ isDraft, onChange, value }: Props) {
  const { formatMessage } = useIntl();
  const textarea = useRef<HTMLTextAreaElement>(null);
  useEffect(() => {
    if (textarea.current) focusAtEnd(textarea.current);
  }, []);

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
        ref={textarea}
        value={value}
        onChange={onChange}
        maxLength={CALL_NOTE_LIMITS.MAX_LENGTH}
        aria-label={formatMessage({ id: 'Modals.CallDetails.CallNotes.title' })}
        placeholder={formatMessage({ id: 'Modals.CallDetails.CallNotes.placeholder' })}
      />
    </section>
  );
}
