/*
 * Draws three dialogs with one layout, each bound to its own flag in the store. `MODALS` gives for
 * each name the selector that reads the flag, the action that closes the dialog and the drawing,
 * and `LimitModal` puts them together. All three are mounted all the time, so an open action
 * dispatched from anywhere in the app is enough to show one.
 */
import { FormattedMessage } from 'react-intl';
import { Badge, Drawing, Raised, Rings, Sheet, Sparkle, TextLine } from '#components/illustrations/Drawing.tsx';
import { Illustration } from '#components/illustrations/Illustration.tsx';
import styles from '#components/modals/dialogWithDrawing.module.css';
import {
  selectIsLackOfCreditsModalOpen,
  selectIsMaxPlanOnlyModalOpen,
  selectIsTranscriptionLimitReachedModalOpen,
} from '#core/calls/call-transcription/selectors.ts';
import {
  closeLackOfCreditsModal,
  closeMaxPlanOnlyModal,
  closeTranscriptionLimitReachedModal,
} from '#core/calls/call-transcription/state.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { Button } from '#ui/button/Button.tsx';
import { Modal } from '#ui/modal/Modal.tsx';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';

const LimitDrawing = () => (
  <Drawing>
    <Rings />
    <Raised x={94} y={96} turn={-6}>
      <Sheet width={96} height={116} />
      {[64, 48, 58, 30].map((width, line) => (
        <TextLine key={width} x={-32} y={line * 18 - 34} width={width} faint={line > 1} />
      ))}
    </Raised>
    <Badge>
      <path d="M-7-10H7M-7 10H7M-5-10V-6L5 6V10M5-10V-6L-5 6V10" />
    </Badge>
    <Sparkle x={164} y={56} />
  </Drawing>
);

/**
 * The keys are also part of the message ids, as in `Modals.LackOfCreditsModal.title`. Renaming one
 * means renaming its title and description messages too.
 */
const MODALS = {
  TranscriptionLimitReachedModal: {
    selectIsOpen: selectIsTranscriptionLimitReachedModalOpen,
    close: closeTranscriptionLimitReachedModal,
    drawing: <LimitDrawing />,
  },
  LackOfCreditsModal: {
    selectIsOpen: selectIsLackOfCreditsModalOpen,
    close: closeLackOfCreditsModal,
    drawing: <Illustration name="CREDITS" />,
  },
  MaxPlanOnlyModal: {
    selectIsOpen: selectIsMaxPlanOnlyModalOpen,
    close: closeMaxPlanOnlyModal,
    drawing: <Illustration name="PREMIUM_FEATURE" />,
  },
};

/** The three dialogs that say why no transcription or evaluation can be had. Flags in the store open them. */
export const TranscriptionLimitModals = () => (
  <>
    <LimitModal name="TranscriptionLimitReachedModal" />
    <LimitModal name="LackOfCreditsModal" />
    <LimitModal name="MaxPlanOnlyModal" />
  </>
);

function LimitModal({ name }: { name: keyof typeof MODALS }) {
  const dispatch = useAppDispatch();
  const { selectIsOpen, close, drawing } = MODALS[name];
  // Closing only dispatches; the dialog goes away once the selector reads the flag as false. The
  // modal's own close request and the button share this handler.
  const onClose = () => dispatch(close());

  // The selector hook may stand inside the JSX because it runs on every render, with no condition
  // or early return before it. `name` is fixed for each mounted dialog, so the selector stays the
  // same.
  return (
    <Modal isOpen={useAppSelector(selectIsOpen)} onClose={onClose}>
      <PopupVertical>
        <PopupVertical.Body className={styles.body}>
          {drawing}
          <PopupVertical.Heading className={styles.title}>
            <FormattedMessage id={`Modals.${name}.title`} />
          </PopupVertical.Heading>
          <p className={styles.text}>
            <FormattedMessage id={`Modals.${name}.description`} />
          </p>
          <div className={styles.actions}>
            <Button size="large" onClick={onClose}>
              <FormattedMessage id="Modals.button_got_it" />
            </Button>
          </div>
        </PopupVertical.Body>
      </PopupVertical>
    </Modal>
  );
}
