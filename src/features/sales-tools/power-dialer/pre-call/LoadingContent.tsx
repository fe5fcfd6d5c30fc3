/*
 * Stands in for the two columns of the pre-call popup while its content loads. Both columns hold
 * skeletons, and the first also has a working button that calls `onStop`. The hidden span carries
 * the dialog's title id, so the dialog can have an accessible name although no heading is visible
 * yet.
 */
import { FormattedMessage } from 'react-intl';
import { LoadingSkeleton } from '#components/loading-skeleton/LoadingSkeleton.tsx';
import { Button } from '#ui/button/Button.tsx';
import { useDialogTitleId } from '#ui/modal-frame/DialogTitleId.ts';
import { PopupWide } from '#ui/popup/PopupWide.tsx';
import styles from './LoadingContent.module.css';

/**
 * The second column draws one skeleton per entry. The values serve only as React keys, so they
 * must stay distinct.
 */
const ROWS = [1, 2, 3, 4, 5, 6];

/** Its request may take long, so there is a way out. */
export const LoadingContent = ({ onStop }: { onStop: () => void }) => (
  <PopupWide.Columns aria-busy data-testid="power-dialer-pre-call-loading">
    <PopupWide.Column className={styles.column}>
      <span id={useDialogTitleId()} hidden>
        <FormattedMessage id="Features.PowerDialer.PreCall.heading_campaign_call" />
      </span>
      <LoadingSkeleton className={styles.placeholder} />
      <LoadingSkeleton className={styles.placeholder} />
      <Button
        variant="outline"
        colorScheme="destructive"
        testId="power-dialer-pre-call-stop"
        className={styles.stop}
        onClick={onStop}
      >
        <FormattedMessage id="Features.PowerDialer.Card.button_stop_campaign" />
      </Button>
    </PopupWide.Column>
    <PopupWide.Column className={styles.column}>
      {ROWS.map((row) => (
        <LoadingSkeleton key={row} className={styles.placeholder} />
      ))}
    </PopupWide.Column>
  </PopupWide.Columns>
);
