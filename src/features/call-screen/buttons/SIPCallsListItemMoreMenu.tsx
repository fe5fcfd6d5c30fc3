/*
 * Shows a menu button on an ongoing call, with entries for notes, transfer and playbooks. The menu
 * does none of the work itself: notes and transfer go to the parent's callbacks, and playbooks
 * opens a popup through the store. Which entries appear depends on the call's metadata, the props
 * and the playbooks part from the context.
 */
import { use } from 'react';
import { useIntl } from 'react-intl';
import { glyphs } from '#components/icon/glyphs.ts';
import { openSipPopup } from '#core/sip/actions.ts';
import { CallTransferRole, type SipCall, SipPopupType } from '#core/sip/types.ts';
import { useAppDispatch } from '#core/store/hooks.ts';
import { testIds } from '#core/testIds.ts';
import { classNames } from '#ui/classNames.ts';
import { MoreGlyph } from '#ui/glyphs/glyphs.ts';
import { Menu } from '#ui/menu/Menu.tsx';
import { CallScreenPartsContext } from '../CallScreenParts.ts';
import { isCallOngoing, isCallWaiting } from '../contact-display/callProgress.ts';
import buttonStyles from './CallButton.module.css';
import styles from './SIPCallsListItemMoreMenu.module.css';

type Props = { call: SipCall; isTransferring: boolean; onTagsNotesClick: () => void; onTransferClick: () => void };

/** The menu of a business user's further actions in a call. */
export function SIPCallsListItemMoreMenu({ call, isTransferring, onTagsNotesClick, onTransferClick }: Props) {
  const { formatMessage } = useIntl();
  // Without metadata both values are undefined, so the call counts as neither a power dialer call
  // nor a transfer.
  const { isPowerDialer, transferType } = call.metaData ?? {};
  const dispatch = useAppDispatch();
  const { useHasPlaybooks = () => false } = use(CallScreenPartsContext).playbooks ?? {};
  // Called before the early return below, because hooks must run in the same order on each render.
  const hasPlaybooks = useHasPlaybooks(isCallOngoing(call.timestamps));
  const isWaiting = isCallWaiting(call);
  const label = formatMessage({ id: 'General.Labels.more' });

  if (!isCallOngoing(call.timestamps)) return null;
  // The transfer entry is stricter than the trigger. A TRANSFERABLE call cannot open the menu at
  // all, while a TRANSFEREE call that is not waiting can open it for notes but finds transfer
  // disabled. For a power dialer call the transfer entry is left out altogether.
  return (
    <Menu placement="top-start" gutter={3} usePortal>
      <Menu.Trigger>
        <button
          type="button"
          aria-label={label}
          data-testid={testIds.sipCallsListItemButtonMoreMenuTrigger}
          disabled={isWaiting || transferType === CallTransferRole.TRANSFERABLE}
          className={classNames(buttonStyles.button, styles.trigger)}
        >
          <MoreGlyph />
        </button>
      </Menu.Trigger>
      <Menu.Content>
        <Menu.Item
          icon={<glyphs.EDIT />}
          testId={testIds.sipCallsListItemButtonMoreMenuCallNotesTagsButton}
          onClick={onTagsNotesClick}
        >
          {formatMessage({ id: 'SIP.Calls.UI.button_call_notes_tags' })}
        </Menu.Item>
        {!isPowerDialer && (
          <Menu.Item
            icon={<glyphs.TRANSFER_CALL />}
            testId={testIds.sipCallsListItemButtonMoreMenuCallTransferButton}
            disabled={isWaiting || transferType !== undefined}
            onClick={onTransferClick}
          >
            {formatMessage({ id: 'SIP.Calls.UI.button_call_transfer' })}
          </Menu.Item>
        )}
        {isTransferring && hasPlaybooks && (
          <Menu.Item
            icon={<glyphs.BOOK />}
            testId={testIds.sipCallsListItemButtonMoreMenuCallPlaybooksButton}
            onClick={() => dispatch(openSipPopup({ type: SipPopupType.PLAYBOOKS }))}
          >
            {formatMessage({ id: 'SIP.Calls.UI.button_call_playbooks' })}
          </Menu.Item>
        )}
      </Menu.Content>
    </Menu>
  );
}
