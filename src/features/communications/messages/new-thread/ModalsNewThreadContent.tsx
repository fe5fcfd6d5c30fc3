import { useIntl } from 'react-intl';
import { useLocation } from 'react-router';
import { selectCategoryById } from '#core/categories/selectors.ts';
import type { Category } from '#core/categories/types.ts';
import { MESSAGE_CONSTANTS } from '#core/constants/limits.ts';
import { AppRoute } from '#core/constants/routes.ts';
import { addRecipient, removeRecipient, sendNewThreadDraft } from '#core/messages/new-thread/operations.ts';
import { updateNewThreadDraft } from '#core/messages/new-thread/state.ts';
import type { NewThreadDraft } from '#core/messages/new-thread/types.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { Alert } from '#ui/alert/Alert.tsx';
import { showSuccessToast } from '#ui/toast/toastNotifications.ts';
import { isMessageContentValid, type MessageContent } from '../composer/messageContent.ts';
import { SMSCore } from '../composer/SMSCore.tsx';
import { ModalsNewThreadContactField } from './ModalsNewThreadContactField.tsx';
import styles from './ModalsNewThreadContent.module.css';

export function ModalsNewThreadContent({ draft }: { draft: NewThreadDraft }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { pathname } = useLocation();
  const { recipients, recipientText, content, categoryId = '', isCategoryFixed, isSending } = draft;
  const category = useAppSelector(selectCategoryById(categoryId));

  const isLimitReached = recipients.length >= MESSAGE_CONSTANTS.MULTI_RECIPIENT_CONTACT_LIMIT;
  const hasInvalidRecipient = recipients.some(({ isValid }) => !isValid);
  const startsInComposer = recipients.length > 0 || isCategoryFixed;
  const update = (changes: Partial<NewThreadDraft>) => dispatch(updateNewThreadDraft(draft.id, changes));

  const send = async (message: MessageContent, sender: Category) => {
    const isSent = await dispatch(sendNewThreadDraft(draft, message, sender));
    if (isSent && pathname !== AppRoute.MESSAGES) {
      showSuccessToast({ message: formatMessage({ id: 'ModalNewThread.Notifications.success_description' }) });
    }
  };

  return (
    <>
      <ModalsNewThreadContactField
        recipients={recipients}
        text={recipientText}
        hasFocusInitially={!startsInComposer}
        isInputDisabled={isLimitReached}
        isSending={isSending}
        onChangeText={(text) => update({ recipientText: text })}
        onSelectContact={(phoneNumber, contactId) => dispatch(addRecipient(draft, { phoneNumber, contactId }))}
        onRemoveContact={(id) => dispatch(removeRecipient(draft, id))}
      />
      <div className={styles.notices}>
        {isLimitReached && (
          <ModalsNewThreadNotification variant="warning">
            {formatMessage({ id: 'ModalNewThread.receivers_limit' })}
          </ModalsNewThreadNotification>
        )}
        {hasInvalidRecipient && (
          <ModalsNewThreadNotification variant="error">
            {formatMessage({ id: 'ModalNewThread.invalid_recipient_in_list' })}
          </ModalsNewThreadNotification>
        )}
      </div>
      <SMSCore
        isNewThread
        value={content}
        activeThreadCategory={category}
        hasFocusInitially={startsInComposer}
        takesFocus={isLimitReached}
        isDisabled={recipients.length === 0 || hasInvalidRecipient || !isMessageContentValid(content)}
        isSending={isSending}
        onChange={(value) => update({ content: value })}
        onChangeCategory={({ id }) => update({ categoryId: id, isCategoryFixed: true })}
        onSend={(message, sender) => void send(message, sender)}
      />
    </>
  );
}

const ModalsNewThreadNotification = ({ variant, children }: { variant: 'warning' | 'error'; children: string }) => (
  <Alert variant="translucent" colorScheme={variant === 'error' ? 'danger' : 'warning'} size="small">
    {children}
  </Alert>
);
