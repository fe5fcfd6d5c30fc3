/*
 * Offers the button that starts the call and, where there is a choice, a second one that opens a
 * list of numbers to call from. A number picked there goes to `callerNumber.choose`, comes back as
 * `callerNumber.category`, and is then the one that `useStartCalling` calls from. The choice
 * itself is not held here.
 */
import { FormattedMessage, useIntl } from 'react-intl';
import { glyphs } from '#components/icon/glyphs.ts';
import { isCategoryCallsDisabled } from '#core/categories/availability.ts';
import { CategorySelectPopUp } from '#features/numbers-and-purchases/CategorySelectPopUp.tsx';
import { Button } from '#ui/button/Button.tsx';
import { ChevronDownGlyph } from '#ui/glyphs/glyphs.ts';
import { Popover } from '#ui/popover/Popover.tsx';
import styles from './StartCallingButton.module.css';
import type { CallerNumber } from './useCallerNumber.ts';
import { useStartCalling } from './useStartCalling.ts';

/**
 * `ProspectCard` builds this button's key from `prospectId` and `isProspectReady`, so neither
 * changes while one button stays mounted.
 */
type Props = { phoneNumber: string; prospectId: string; isProspectReady: boolean; callerNumber: CallerNumber };

export function StartCallingButton({ phoneNumber, prospectId, isProspectReady, callerNumber }: Props) {
  const { formatMessage } = useIntl();
  // `startCalling` either calls at once or, for a number whose calls are off, first shows a
  // prompt. The click handler need not tell the two apart.
  const { startCalling, canCall } = useStartCalling({ phoneNumber, prospectId, category: callerNumber.category });
  // The prospect must be ready and the call layer must allow a call. If either fails, the start
  // button and the number chooser are both disabled.
  const isDisabled = !isProspectReady || !canCall;
  const selectNumber = formatMessage({ id: 'Features.PowerDialer.PreCall.aria_label_select_number' });

  // With one number or none there is nothing to choose, so the chooser appears from two up. The
  // list gets all of `categories`, and `isCategoryCallsDisabled` to tell which of them have calls
  // turned off.
  return (
    <div className={styles.control}>
      <Button
        colorScheme="brand-b2b"
        size="large"
        iconLeft={<glyphs.CALL />}
        disabled={isDisabled}
        testId="power-dialer-pre-call-start-calling"
        className={styles.start}
        onClick={startCalling}
      >
        <FormattedMessage id="Features.PowerDialer.PreCall.button_start_calling" />
      </Button>
      {callerNumber.categories.length > 1 && (
        <Popover placement="bottom-start" gutter={5} isLazy returnFocusOnClose>
          <Popover.Trigger aria-haspopup="dialog">
            <Button
              colorScheme="brand-b2b"
              size="large"
              aria-label={selectNumber}
              title={callerNumber.category?.name}
              disabled={isDisabled}
              testId="power-dialer-pre-call-select-category"
              className={styles.chooser}
            >
              <ChevronDownGlyph />
            </Button>
          </Popover.Trigger>
          <Popover.Content aria-label={selectNumber}>
            <CategorySelectPopUp
              categoryListTitle={formatMessage({ id: 'Category.CategorySelectPopUp.title_sending_number' })}
              categoryList={callerNumber.categories}
              currentCategory={callerNumber.category}
              isCategoryOff={isCategoryCallsDisabled}
              onSelectCategory={callerNumber.choose}
            />
          </Popover.Content>
        </Popover>
      )}
    </div>
  );
}
