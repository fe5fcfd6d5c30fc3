/*
 * Puts a badge beside an edited text, with the date of the edit in a tooltip, and a button that
 * shows or hides the original. The original is requested when the user first opens it, and the
 * caller picks its own part out of the answer through renderOriginal.
 */
import { skipToken } from '@reduxjs/toolkit/query/react';
import { type ReactNode, useState } from 'react';
import { FormattedMessage } from 'react-intl';
import { TextButton } from '#components/buttons/TextButton.tsx';
import { useGetSourceCallTranscriptionQuery } from '#core/calls/call-transcription/api.ts';
import type { SourceCallTranscriptionAnswer } from '#core/calls/call-transcription/types.ts';
import { Loading } from '#ui/loading/Loading.tsx';
import { Tooltip } from '#ui/tooltip/Tooltip.tsx';
import styles from './EditedMark.module.css';
import { formatEditedDate } from './times.ts';

/**
 * The answer's transcription may be missing; renderOriginal is called just when it is there, so
 * callers need no check for that.
 */
type Source = NonNullable<SourceCallTranscriptionAnswer['transcription']>;

type Props = { callLogId: string; edited: string; renderOriginal: (source: Source) => ReactNode };

/** Marks a text as edited, and shows on request what the machine had written. */
export function EditedMark({ callLogId, edited, renderOriginal }: Props) {
  const [isOpen, setIsOpen] = useState(false);
  // With skipToken no request is made, so a page full of edited texts loads no originals until one
  // is opened.
  const { data, isLoading } = useGetSourceCallTranscriptionQuery(isOpen ? { callLogId } : skipToken);
  // The test of isOpen hides the original on closing even if data still holds an earlier answer.
  // When renderOriginal finds nothing, this value is falsy and no empty box is drawn.
  const original = isOpen && data?.transcription && renderOriginal(data.transcription);

  return (
    <>
      {' '}
      <Tooltip content={formatEditedDate(edited)} placement="right" gutter={5} size="small" usePortal>
        {/* biome-ignore lint/a11y/noNoninteractiveTabindex: the focus shows the tooltip. */}
        <span tabIndex={0} className={styles.badge}>
          <FormattedMessage id="Features.CallTranscription.edited" />
        </span>
      </Tooltip>
      <div className={styles.viewer}>
        {isLoading && <Loading size="small" />}
        {original && <div className={styles.original}>{original}</div>}
        <TextButton size="small" onClick={() => setIsOpen(!isOpen)}>
          <FormattedMessage
            id={isOpen ? 'Features.CallTranscription.hide_original' : 'Features.CallTranscription.show_original'}
          />
        </TextButton>
      </div>
    </>
  );
}
