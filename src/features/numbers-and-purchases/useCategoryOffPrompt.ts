/*
 * Asks, in a warning toast, whether a number that is switched off should be switched on, and
 * carries on with the user's action once it is. Two records are kept for each question: its key in
 * the module-wide `openPrompts`, which blocks duplicates, and its `close` function in the hook's
 * own set, which the unmount uses. `close` clears both along with the toast, so a question should
 * end through it.
 */
import { useCallback, useEffect, useRef } from 'react';
import { useIntl } from 'react-intl';
import { isSchedulingNextActionOn } from '#core/categories/availability.ts';
import { toggleCategoryStatus } from '#core/categories/operations.ts';
import { type Category, CategorySwitchTarget } from '#core/categories/types.ts';
import { handleApiError } from '#core/http/handleApiError.ts';
import type { MessageId } from '#core/intl.ts';
import { useAppDispatch } from '#core/store/hooks.ts';
import { testIds } from '#core/testIds.ts';
import { dismissToast, showWarningToast } from '#ui/toast/toastNotifications.ts';

type Kind = typeof CategorySwitchTarget.CALLS | typeof CategorySwitchTarget.MESSAGES;

const TEXTS: Record<Kind, { heading: MessageId; message: MessageId; scheduledMessage: MessageId }> = {
  [CategorySwitchTarget.CALLS]: {
    heading: 'Category.Status.NotificationCalls.title',
    message: 'Category.Status.NotificationCalls.description_with_category',
    scheduledMessage: 'Category.Status.Notification.description_scheduled',
  },
  [CategorySwitchTarget.MESSAGES]: {
    heading: 'Category.Status.NotificationMessages.title',
    message: 'Category.Status.NotificationMessages.description',
    scheduledMessage: 'Category.Status.NotificationMessages.description_scheduled',
  },
};

/** Shared by all screens, so that two of them ask only once about the same number. */
const openPrompts = new Set<string>();
/**
 * Gives each toast an id of its own, so dismissing an earlier question cannot hit a later one
 * about the same number.
 */
let promptCount = 0;

/**
 * Gives the operation that tells the user that a number is switched off, and offers to switch it on. `onTurnedOn` then
 * goes on with what the user wanted. The question leaves with the screen that asked it.
 */
export function useCategoryOffPrompt(kind: Kind) {
  const dispatch = useAppDispatch();
  const { formatMessage } = useIntl();
  // A ref, since adding a question must not render the screen again.
  const ownPrompts = useRef(new Set<() => void>());

  useEffect(() => {
    const prompts = ownPrompts.current;
    return () => {
      // Loops over a copy, because each `close` removes itself from the set.
      for (const close of [...prompts]) close();
    };
  }, []);

  return useCallback(
    (category: Category, onTurnedOn?: () => void) => {
      // The kind is part of the key, so calls and messages of one number can be asked about side
      // by side.
      const key = `${kind}-off-${category.id}`;
      if (openPrompts.has(key)) return;
      promptCount += 1;
      const toastId = `${key}-${promptCount}`;
      // Belongs to this one toast and ignores further clicks while the request runs.
      let isTurningOn = false;

      const close = () => {
        ownPrompts.current.delete(close);
        openPrompts.delete(key);
        dismissToast(toastId);
      };
      const turnOn = async () => {
        if (isTurningOn) return;
        isTurningOn = true;
        try {
          await dispatch(toggleCategoryStatus({ categoryId: category.id, switchTo: true, switchFor: kind }));
        } catch (error) {
          // Allows another click after a failure. The toast is still open, since `close` has not
          // run.
          isTurningOn = false;
          handleApiError({ error });
          return;
        }
        // Closing comes first, so the key is free again by the time `onTurnedOn` runs.
        close();
        onTurnedOn?.();
      };

      openPrompts.add(key);
      ownPrompts.current.add(close);
      const { heading, message, scheduledMessage } = TEXTS[kind];
      // The toast has no time-out. If it vanished by itself, its key would stay in `openPrompts`
      // and silence later questions about the number.
      showWarningToast({
        id: toastId,
        duration: Number.POSITIVE_INFINITY,
        heading: formatMessage({ id: heading }),
        message: formatMessage(
          { id: isSchedulingNextActionOn(category) ? scheduledMessage : message },
          { categoryName: category.name },
        ),
        actions: [
          {
            label: formatMessage({ id: 'Category.Status.Notification.button_cancel' }),
            variant: 'secondary',
            onClick: close,
            testId: testIds.categoryOffPromptCancelButton,
          },
          {
            label: formatMessage({ id: 'Category.Status.Notification.button_confirm' }),
            variant: 'primary',
            onClick: () => void turnOn(),
            testId: testIds.categoryOffPromptTurnOnButton,
          },
        ],
      });
    },
    [dispatch, formatMessage, kind],
  );
}
