/*
 * Takes the user from a choice of two ratings through an optional comment to the saved result. The
 * draft drives the steps: none shows the question, a set one shows the form, and dismissing the
 * form clears it. Submitting sends the draft through the mutation, and once the parent passes in a
 * saved rating, that is all that remains on display.
 */
import { type FormEvent, useState } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { useRateTranscriptionMutation } from '#core/calls/call-transcription/api.ts';
import { TranscriptionRating } from '#core/calls/call-transcription/types.ts';
import { Alert } from '#ui/alert/Alert.tsx';
import { Button } from '#ui/button/Button.tsx';
import { Input } from '#ui/input/Input.tsx';
import { Loading } from '#ui/loading/Loading.tsx';
import { scrollIntoView } from '#ui/refs.ts';
import { useFocusRecovery } from '#ui/useFocusRecovery.ts';
import { DislikeGlyph, LikeGlyph } from '../glyphs.ts';
import styles from './Rating.module.css';

/**
 * The word becomes the end of several message ids: LIKE gives button_rate_good,
 * input_placeholder_good and rated_good. Changing a word therefore needs matching translations.
 */
const RATINGS = {
  LIKE: { word: 'good', Glyph: LikeGlyph, colorScheme: 'success' },
  DISLIKE: { word: 'bad', Glyph: DislikeGlyph, colorScheme: 'danger' },
} as const;

/** Asks how good the transcription is. Choice and comment stay when the service refuses them. */
export function Rating({ callLogId, saved }: { callLogId: string; saved?: TranscriptionRating }) {
  const { formatMessage } = useIntl();
  const [rate, { isLoading }] = useRateTranscriptionMutation();
  // Undefined until a rating is chosen. Submitting does not clear it, which is how the form can
  // come back with its comment after a refusal.
  const [draft, setDraft] = useState<{ rating: TranscriptionRating; comment: string }>();
  // The ref goes to the first rating button, which is not rendered while a draft exists.
  const firstChoice = useFocusRecovery<HTMLButtonElement>(draft !== undefined);

  // The order of these checks matters. A saved rating comes first, so a draft left over from
  // submitting cannot bring the form back; the spinner comes next and replaces the form while the
  // request runs.
  if (saved) return <RatingDisplay rating={saved} />;
  if (draft && isLoading) return <Loading size="small" />;
  if (!draft) {
    return (
      <div className={styles.strip}>
        <span className={styles.question}>
          <FormattedMessage id="Features.CallTranscription.TranscriptionRating.title" />
        </span>
        {Object.values(TranscriptionRating).map((rating, index) => {
          const { word, Glyph } = RATINGS[rating];
          return (
            <Button
              key={rating}
              ref={index === 0 ? firstChoice : undefined}
              variant="ghost"
              size="small"
              colorScheme="black"
              iconLeft={<Glyph />}
              onClick={() => setDraft({ rating, comment: '' })}
            >
              <FormattedMessage id={`Features.CallTranscription.TranscriptionRating.button_rate_${word}`} />
            </Button>
          );
        })}
      </div>
    );
  }

  // The question depends on the choice: for DISLIKE the id ends in input_placeholder_bad. The
  // shared call to action is appended below, and the joined text is both placeholder and
  // accessible label.
  const question = formatMessage({
    id: `Features.CallTranscription.TranscriptionRating.input_placeholder_${RATINGS[draft.rating].word}`,
  });
  const placeholder = `${question} ${formatMessage({ id: 'Features.CallTranscription.TranscriptionRating.input_placeholder_cta' })}`;
  // Without preventDefault the browser would submit the form itself and reload the page. The
  // comment may be empty, since nothing here requires one.
  const submit = (event: FormEvent) => {
    event.preventDefault();
    void rate({ callLogId, ...draft });
  };

  return (
    <form ref={scrollIntoView} className={styles.form} onSubmit={submit}>
      <RatingDisplay rating={draft.rating} />
      <Input
        autoFocus
        aria-label={placeholder}
        placeholder={placeholder}
        value={draft.comment}
        onChange={({ target }) => setDraft({ ...draft, comment: target.value })}
      />
      <div className={styles.strip}>
        <Button variant="ghost" size="small" colorScheme="black" onClick={() => setDraft(undefined)}>
          <FormattedMessage id="Features.CallTranscription.TranscriptionRating.button_dismiss" />
        </Button>
        <Button type="submit" size="small">
          <FormattedMessage id="Features.CallTranscription.TranscriptionRating.button_submit" />
        </Button>
      </div>
    </form>
  );
}

/**
 * Serves both as the final display of a saved rating and as the heading of the form, where it
 * reminds the user of the choice just made.
 */
function RatingDisplay({ rating }: { rating: TranscriptionRating }) {
  const { word, Glyph, colorScheme } = RATINGS[rating];
  return (
    <Alert role="status" colorScheme={colorScheme} variant="translucent" size="small" className={styles.display}>
      <Glyph size="small" />
      <FormattedMessage id={`Features.CallTranscription.TranscriptionRating.rated_${word}`} />
    </Alert>
  );
}
