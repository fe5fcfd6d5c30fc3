import { type ChangeEventHandler, useEffect, useRef } from 'react';
import { useIntl } from 'react-intl';
import { focusAtEnd } from '#components/inputs/focusAtEnd.ts';
import { TextareaWithCounter } from '#components/inputs/TextareaWithCounter.tsx';
import { useTabsContext } from '#components/tabs/TabsContext.ts';
import { testIds } from '#core/testIds.ts';

type Props = {
  value: string;
  onChange: ChangeEventHandler<HTMLTextAreaElement>;
  maxLength: number;
  /** The tab that shows the notes. */
  tab: string;
};

export function CallNotes({ value, onChange, maxLength, tab }: Props) {
  const { formatMessage } = useIntl();
  const textarea = useRef<HTMLTextAreaElement>(null);
  const isShown = useTabsContext().selectedValue === tab;

  // The caret goes to the end of the note. An empty note leaves the focus on the tabs.
  useEffect(() => {
    if (isShown && textarea.current?.value) focusAtEnd(textarea.current);
  }, [isShown]);

  return (
    <TextareaWithCounter
      ref={textarea}
      value={value}
      onChange={onChange}
      maxLength={maxLength}
      aria-label={formatMessage({ id: 'SIP.Calls.UI.TagsNotesPopup.Tabs.notes' })}
      placeholder={formatMessage({ id: 'SIP.Calls.UI.TagsNotesPopup.notes_placeholder' })}
      propTestId={testIds.sipCallsListItemTagsNotesPopupNotes}
    />
  );
}
