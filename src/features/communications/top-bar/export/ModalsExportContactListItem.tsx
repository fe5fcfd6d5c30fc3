/*
 * Renders one integration with a button that shows how its export stands, and raises a toast when
 * it fails. The row keeps no state: the status comes in as a prop, and clicks go back to the list.
 */
import { useEffect, useId } from 'react';
import { FormattedMessage } from 'react-intl';
import { IntegrationCRMLogo } from '#components/crm-cards/IntegrationCRMLogo.tsx';
import { glyphs } from '#components/icon/glyphs.ts';
import type { Integration } from '#core/contacts/integrations/types.ts';
import { translate } from '#core/intl.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { Button, type ButtonProps } from '#ui/button/Button.tsx';
import { showErrorToast } from '#ui/toast/toastNotifications.ts';
import styles from './ModalsExportContactListItem.module.css';

/**
 * These props are spread after the row's defaults, so the failed look replaces the brand color.
 * The succeeded button is only marked `aria-disabled`, which keeps it focusable but does not stop
 * clicks; the row therefore drops its handler.
 */
const BUTTONS: Record<RequestStatus, ButtonProps & { label: 'export' | 'exported' | 'retry' }> = {
  [RequestStatus.IDLE]: { label: 'export' },
  [RequestStatus.LOADING]: { label: 'export', loading: true },
  [RequestStatus.SUCCEEDED]: { label: 'exported', variant: 'ghost', iconLeft: <glyphs.CHECK />, 'aria-disabled': true },
  [RequestStatus.FAILED]: { label: 'retry', variant: 'outline', colorScheme: 'destructive' },
};

type Props = { integration: Integration; status: RequestStatus; onExportOrRetryClick: () => void };

export function ModalsExportContactListItem({ integration, status, onExportOrRetryClick }: Props) {
  // The buttons of several rows can read the same, so each is described by the name of its
  // integration.
  const nameId = useId();
  const { label, ...look } = BUTTONS[status];

  // Runs on mount and whenever the status changes, not on other renders. Failed, loading, failed
  // gives two toasts, one for each attempt.
  useEffect(() => {
    if (status !== RequestStatus.FAILED) return;
    showErrorToast({
      heading: translate('Integrations.ExportContactModal.ErrorToast.title'),
      message: translate('Integrations.ExportContactModal.ErrorToast.description'),
    });
  }, [status]);

  return (
    <li className={styles.row}>
      <IntegrationCRMLogo url={integration.iconUrl} />
      <span id={nameId} className={styles.name}>
        {integration.titleLabel || integration.name}
      </span>
      <Button
        size="small"
        colorScheme="brand-b2b"
        {...look}
        aria-describedby={nameId}
        onClick={status === RequestStatus.SUCCEEDED ? undefined : onExportOrRetryClick}
      >
        <FormattedMessage id={`Integrations.ExportContactModal.${label}`} />
      </Button>
    </li>
  );
}
