import { useIntl } from 'react-intl';
import type { MessageId } from '#core/intl.ts';

const ACCOUNT_DELETION_REASONS = [
  'Settings.AccountDeletion.reason_lackof_features',
  'Settings.AccountDeletion.reason_dont_enough',
  'Settings.AccountDeletion.reason_tech_issues',
  'Settings.AccountDeletion.reason_too_expensive',
  'Settings.AccountDeletion.reason_found_alternative',
  'Settings.AccountDeletion.reason_other',
] as const satisfies MessageId[];

/** Why users leave, as options of a select. */
export function useAccountDeletionReasons() {
  const { formatMessage } = useIntl();
  return ACCOUNT_DELETION_REASONS.map((id) => ({ value: id, label: formatMessage({ id }) }));
}

/** The reason as the statistics name it, such as "reason_other". */
export const getDeletionReasonId = (option: string): string => option.split('.').at(-1) ?? '';
