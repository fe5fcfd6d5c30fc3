/*
 * Lays out the frame that the two-factor dialogs share: title, illustration, description, inputs
 * and two buttons. It holds no input values; the parent renders the inputs as children and says
 * through canSubmit whether they suffice. Both the submit button and the Enter key go through the
 * form's submit event, and from there to onSubmit.
 */
import { type FormEvent, type ReactNode, useId } from 'react';
import { FormattedMessage } from 'react-intl';
import type { MessageId } from '#core/intl.ts';
import { Button } from '#ui/button/Button.tsx';
import { Loading } from '#ui/loading/Loading.tsx';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
import { MfaPopupBody } from './MfaPopupBody.tsx';
import styles from './MfaPopupForm.module.css';
import { MfaPopupInfo } from './MfaPopupInfo.tsx';

type Props = {
  /**
   * Message ids, translated here, so callers pass no finished text.
   */
  texts: Record<'title' | 'description' | 'cancel' | 'submit', MessageId>;
  propTestIds: Record<'title' | 'cancel' | 'submit', string>;
  illustration: ReactNode;
  /** A spinner stands in place of text and inputs. */
  isWaiting?: boolean;
  isDestructive?: boolean;
  canSubmit: boolean;
  isSubmitting: boolean;
  /**
   * Called without values, as the parent already has them, and only while canSubmit is true and
   * isSubmitting is false.
   */
  onSubmit: () => void;
  /** Without it, the dialog cannot be cancelled at the moment. */
  onCancel?: () => void;
  /** The inputs. */
  children: ReactNode;
};

/** The content of a dialog that asks for one proof: a one-time code, a backup code or the password. */
export function MfaPopupForm({
  texts,
  propTestIds,
  illustration,
  isWaiting = false,
  isDestructive = false,
  canSubmit,
  isSubmitting,
  onSubmit,
  onCancel,
  children,
}: Props) {
  // Unique for each mounted form, so a submit button cannot reach the form of another dialog on
  // the page.
  const formId = useId();
  const submit = (event: FormEvent) => {
    // Without this, the browser would submit the form itself and reload the page.
    event.preventDefault();
    // Repeats the button's conditions for submissions by keyboard: a second Enter while
    // isSubmitting is true sends nothing.
    if (canSubmit && !isSubmitting) onSubmit();
  };

  // The submit button sits in the footer, outside the form element, and works only through its
  // `form` attribute. While isWaiting is true the inputs are unmounted but the footer stays, so
  // the user can still cancel if onCancel is given. Waiting does not disable submission by itself;
  // that depends on canSubmit alone.
  return (
    <>
      <PopupVertical.Header className={styles.header}>
        <PopupVertical.Heading data-testid={propTestIds.title}>
          <FormattedMessage id={texts.title} />
        </PopupVertical.Heading>
      </PopupVertical.Header>
      <PopupVertical.Body className={styles.body}>
        <form id={formId} onSubmit={submit}>
          <MfaPopupBody illustration={illustration}>
            {isWaiting ? (
              <Loading className={styles.spinner} />
            ) : (
              <>
                <MfaPopupInfo>
                  <FormattedMessage id={texts.description} />
                </MfaPopupInfo>
                <div className={styles.inputs}>{children}</div>
              </>
            )}
          </MfaPopupBody>
        </form>
      </PopupVertical.Body>
      <PopupVertical.Footer className={styles.footer}>
        <Button
          size="large"
          variant="ghost"
          colorScheme="black"
          testId={propTestIds.cancel}
          disabled={!onCancel}
          onClick={onCancel}
        >
          <FormattedMessage id={texts.cancel} />
        </Button>
        <Button
          type="submit"
          form={formId}
          size="large"
          colorScheme={isDestructive ? 'destructive' : 'brand'}
          disabled={!canSubmit}
          loading={isSubmitting}
          testId={propTestIds.submit}
        >
          <FormattedMessage id={texts.submit} />
        </Button>
      </PopupVertical.Footer>
    </>
  );
}

/**
 * Goes between two inputs when either one of them is enough.
 */
export const MfaPopupSeparator = () => (
  <div className={styles.separator}>
    <FormattedMessage id="Mfa.separator_text" />
  </div>
);
