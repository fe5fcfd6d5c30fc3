/*
 * Lets the user write a text or attach one file, and pick the sending number for a new
 * conversation. The content belongs to the owner: each edit goes out through a callback and comes
 * back as the value, whose type decides between text field and file preview. The button and the
 * Enter key both lead to one send function, which makes the checks. Focus is requested after a
 * change of content or number and after sending, so the user can go on by keyboard.
 */
import { type KeyboardEvent, useEffect, useRef } from 'react';
import { useIntl } from 'react-intl';
import { isCategoryMessagesDisabled } from '#core/categories/availability.ts';
import { selectActiveNonSmsCategories, selectMessagingCategories } from '#core/categories/selectors.ts';
import { type Category, CategorySwitchTarget } from '#core/categories/types.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { testIdProps, testIds } from '#core/testIds.ts';
import { showLandlineWarning } from '#features/call-screen/useCallAndMessage.ts';
import { useCategoryOffPrompt } from '#features/numbers-and-purchases/useCategoryOffPrompt.ts';
import { InfoAlert } from '#ui/info-alert/InfoAlert.tsx';
import { showErrorToast } from '#ui/toast/toastNotifications.ts';
import { AttachButton } from './AttachButton.tsx';
import { describeLengthError, type MessageContent } from './messageContent.ts';
import { SMSButtonAttachment } from './SMSButtonAttachment.tsx';
import { SMSButtonSend } from './SMSButtonSend.tsx';
import { SMSButtonSendMultiCategory } from './SMSButtonSendMultiCategory.tsx';
import styles from './SMSCore.module.css';
import { useComposerFocus } from './useComposerFocus.ts';
import { useSendingCategory } from './useSendingCategory.ts';

type Props = {
  value: MessageContent;
  /** The number of the conversation, or the one that is chosen for a new conversation. */
  activeThreadCategory?: Category;
  isNewThread?: boolean;
  hasFocusInitially?: boolean;
  /** The composer takes the focus when this turns true. */
  takesFocus?: boolean;
  /** Only the sending is disabled: the user can go on writing. */
  isDisabled: boolean;
  isSending: boolean;
  /**
   * A picked file replaces the text, and removing the file gives back an empty text, as the value
   * holds one or the other.
   */
  onChange: (value: MessageContent) => void;
  onChangeCategory?: (category: Category) => void;
  /**
   * Gets the text already trimmed. The composer doesn't clear the field afterwards; the owner does
   * so through the value.
   */
  onSend: (content: MessageContent, category: Category) => void;
  className?: string;
};

/** The composer. It refuses what cannot be sent, and hands the rest to its owner with the number that sends it. */
export function SMSCore({
  value,
  activeThreadCategory,
  isNewThread = false,
  hasFocusInitially = false,
  takesFocus = false,
  isDisabled,
  isSending,
  onChange,
  onChangeCategory,
  onSend,
  className,
}: Props) {
  const { formatMessage } = useIntl();
  const categories = useAppSelector(selectMessagingCategories);
  const hasLandline = useAppSelector(selectActiveNonSmsCategories).length > 0;
  const category = useSendingCategory(activeThreadCategory, isNewThread);
  const showCategoryOffPrompt = useCategoryOffPrompt(CategorySwitchTarget.MESSAGES);
  const { fieldRef, sendButtonRef, focusComposer } = useComposerFocus({ hasFocusInitially, isSending });
  useEffect(() => {
    if (takesFocus) focusComposer();
  }, [takesFocus, focusComposer]);
  // Lets the send function open the chooser as if the user had clicked it.
  const chooserButton = useRef<HTMLButtonElement>(null);

  // A trial number locks writing and sending alike, but not the chooser. Without a category there
  // is no such lock, and the send function deals with the missing number.
  const isTrialLocked = category?.virtualPhoneNumber.b2bTrial === true;
  // In a conversation, the next text can be written while the last one is on its way.
  const isLocked = isTrialLocked || (isSending && (isNewThread || typeof value !== 'string'));
  // A single number leaves nothing to choose, and an existing conversation keeps its own.
  const hasChooser = isNewThread && categories.length > 1;

  const refuse = (message: string) =>
    showErrorToast({ heading: formatMessage({ id: 'Notifications.Toast.title_error' }), message });

  // The checks run from the content to the number. A text of wrong length is refused first, then a
  // number whose messages are off leads to its prompt. With no number at all, the user gets the
  // chooser if there is one, then the landline warning in a new conversation, and otherwise an
  // error.
  const send = () => {
    // Enter gets here without the button, and the field stays usable while only sending is
    // disabled, so the state must be checked again.
    if (isDisabled || isLocked) return;
    // The length is measured after trimming: "  hi  " counts as 2 characters, and a text of spaces
    // as 0. A file skips the length check.
    const content = typeof value === 'string' ? value.trim() : value;
    const lengthError = typeof content === 'string' && describeLengthError(content);
    if (lengthError) refuse(lengthError);
    else if (category && isCategoryMessagesDisabled(category)) showCategoryOffPrompt(category);
    else if (category) {
      onSend(content, category);
      focusComposer();
    } else if (hasChooser) chooserButton.current?.click();
    else if (isNewThread && hasLandline) showLandlineWarning();
    else refuse(formatMessage({ id: 'Messages.no_active_category' }));
  };

  const sendOnEnter = (event: KeyboardEvent) => {
    // Shift with Enter starts a new line. During composition, as in Japanese input, Enter confirms
    // the characters and must not send.
    if (event.key !== 'Enter' || event.shiftKey || event.nativeEvent.isComposing) return;
    // Keeps the line break out of the field, even if the message is then refused.
    event.preventDefault();
    send();
  };

  // Swaps the field for the preview or back. The focus request waits for the next render, so it
  // finds the element that has just appeared: the field for a text, the send button for a file.
  const replaceContent = (content: MessageContent) => {
    onChange(content);
    focusComposer();
  };

  const placeholder = formatMessage({ id: 'MessageForm.ph_send_message' });
  // Built once, because it stands either alone or inside the chooser's frame.
  const sendButton = (
    <SMSButtonSend ref={sendButtonRef} isDisabled={isDisabled || isTrialLocked} isSending={isSending} onSend={send} />
  );

  return (
    <div className={className}>
      {isTrialLocked && (
        <InfoAlert {...testIdProps(testIds.categoryB2BTrialMessageOffInfo)} role="status" className={styles.notice}>
          {formatMessage({ id: 'Categories.message_off_free_trial' })}
        </InfoAlert>
      )}
      <div className={styles.composer} data-locked={isLocked}>
        <AttachButton isDisabled={isLocked} onPick={replaceContent} />
        {typeof value === 'string' ? (
          <textarea
            ref={fieldRef}
            rows={1}
            className={styles.field}
            placeholder={placeholder}
            aria-label={placeholder}
            value={value}
            disabled={isLocked}
            onChange={({ currentTarget }) => onChange(currentTarget.value)}
            onKeyDown={sendOnEnter}
          />
        ) : (
          <div className={styles.preview}>
            <SMSButtonAttachment file={value} isDisabled={isSending} onClickToRemove={() => replaceContent('')} />
          </div>
        )}
        {hasChooser ? (
          <SMSButtonSendMultiCategory
            ref={chooserButton}
            categoryList={categories}
            currentCategory={category}
            // The chooser is the only way back from a number on trial.
            isDisabled={isDisabled && !isTrialLocked}
            isSending={isSending}
            onSelectCategory={(chosen) => {
              // The callback is optional, but the focus returns to the composer in either case, so
              // the user can write on at once.
              onChangeCategory?.(chosen);
              focusComposer();
            }}
          >
            {sendButton}
          </SMSButtonSendMultiCategory>
        ) : (
          sendButton
        )}
      </div>
    </div>
  );
}
