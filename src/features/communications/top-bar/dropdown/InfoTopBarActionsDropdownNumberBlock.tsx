/*
 * Blocks or unblocks a number that has no contact, through one menu item whose icon, label, test
 * id and action all follow the current block state. The change goes through the store, and the
 * item switches over once the selector reports the new state.
 */
import { IconName } from '#components/icon/IconName.ts';
import { changeNumberBlock } from '#core/contacts/privacy/changeNumberBlock.ts';
import { selectIsNumberBlocked, selectPrivacyStatuses } from '#core/contacts/privacy/selectors.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { testIds } from '#core/testIds.ts';
import { InfoTopBarActionsDropdownItem } from './InfoTopBarActionsDropdownItem.tsx';

export function InfoTopBarActionsDropdownNumberBlock({ phoneNumber }: { phoneNumber: string }) {
  const dispatch = useAppDispatch();
  const isBlocked = useAppSelector(selectIsNumberBlocked(phoneNumber));
  // Either request disables the item, whichever direction it shows at the moment. The statuses are
  // not looked up by number, so a change to another number disables it too.
  const { blockNumber, unblockNumber } = useAppSelector(selectPrivacyStatuses);

  return (
    <InfoTopBarActionsDropdownItem
      iconName={isBlocked ? IconName.REMOVE_OUTLINED : IconName.BLOCK}
      labelId={`InfoTopBar.Actions.Dropdown.button_number_block_${isBlocked ? 'remove' : 'add'}`}
      propTestId={
        isBlocked
          ? testIds.infoTopBarActionsDropdownButtonPhoneNumberUnBlock
          : testIds.infoTopBarActionsDropdownButtonPhoneNumberBlock
      }
      isDisabled={blockNumber === RequestStatus.LOADING || unblockNumber === RequestStatus.LOADING}
      onClick={() => dispatch(changeNumberBlock(phoneNumber, isBlocked ? 'unblock' : 'block'))}
    />
  );
}
