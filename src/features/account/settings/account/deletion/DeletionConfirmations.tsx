import { FormattedMessage } from 'react-intl';
import { InputCheckbox } from '#components/inputs/InputCheckbox.tsx';
import type { MessageId } from '#core/intl.ts';
import styles from './DeletionConfirmations.module.css';

/** What the user gives up, each to be ticked. */
export const CONFIRMATIONS = [
  'Settings.ModalAccountDeletion.confirmation_checkbox_1',
  'Settings.ModalAccountDeletion.confirmation_checkbox_2',
  'Settings.ModalAccountDeletion.confirmation_checkbox_3',
] as const satisfies MessageId[];

type Props = { ticked: MessageId[]; onChange: (ticked: MessageId[]) => void };

export const DeletionConfirmations = ({ ticked, onChange }: Props) => (
  <div className={styles.confirmations}>
    <h4 className={styles.heading}>
      <FormattedMessage id="Settings.ModalAccountDeletion.confirmation_title" />
    </h4>
    {CONFIRMATIONS.map((id) => (
      <InputCheckbox
        key={id}
        checked={ticked.includes(id)}
        onChange={(isTicked) => onChange(isTicked ? [...ticked, id] : ticked.filter((other) => other !== id))}
      >
        <FormattedMessage id={id} />
      </InputCheckbox>
    ))}
  </div>
);
