/*
 * Pairs the export menu item with the dialog it opens. The dialog reads the contact and the
 * integrations from the store, so only the open state is passed down.
 */
import { useState } from 'react';
import { IconName } from '#components/icon/IconName.ts';
import { testIds } from '#core/testIds.ts';
import { InfoTopBarActionsDropdownItem } from '../dropdown/InfoTopBarActionsDropdownItem.tsx';
import { ModalsExportContact } from './ModalsExportContact.tsx';

export function InfoTopBarActionsDropdownExportCrm() {
  // Kept here, beside the dialog, because the menu merely hides its items when it closes.
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <InfoTopBarActionsDropdownItem
        iconName={IconName.DEVICE_HUB}
        labelId="InfoTopBar.Actions.Dropdown.button_contact_export_crm"
        propTestId={testIds.infoTopBarActionsDropdownButtonContactsCRM}
        opensDialog
        onClick={() => setIsOpen(true)}
      />
      <ModalsExportContact isOpen={isOpen} onClose={() => setIsOpen(false)} />
    </>
  );
}
