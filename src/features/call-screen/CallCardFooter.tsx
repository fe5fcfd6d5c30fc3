/*
 * Draws one or two toggle buttons and, below them, the section that is unfolded, if there is one.
 * A single state value names the chosen section, so unfolding one folds the other, and a click on
 * the unfolded one sets it to undefined.
 */
import { type ReactNode, useId, useState } from 'react';
import { FormattedMessage } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import type { MessageId } from '#core/intl.ts';
import styles from './CallCardFooter.module.css';

type Section = 'info' | 'crm';

type Props = {
  info: ReactNode;
  /** Without it, there is one button only. */
  crm?: ReactNode;
  infoLabelId?: MessageId;
  testIds?: Record<Section, string>;
};

/** The buttons at the bottom of a call's card, which unfold the details of the other party or their CRM cards. */
export function CallCardFooter({ info, crm, infoLabelId = 'SIP.Calls.UI.Contacts.button_info', testIds }: Props) {
  const [chosenSection, setChosenSection] = useState<Section>();
  // If the CRM cards vanish while they are unfolded, the details take their place. The choice
  // itself stays `crm`, so the cards are shown again once they return.
  const shownSection = chosenSection === 'crm' && !crm ? 'info' : chosenSection;
  // Both sections can share this id, as they are never rendered together. A folded toggle gets no
  // `aria-controls`, because its section is not in the page.
  const detailsId = useId();

  const renderToggle = (section: Section, labelId: MessageId) => {
    const isExpanded = section === shownSection;
    return (
      <button
        type="button"
        aria-expanded={isExpanded}
        aria-controls={isExpanded ? detailsId : undefined}
        data-testid={testIds?.[section]}
        className={styles.toggle}
        onClick={() => setChosenSection(isExpanded ? undefined : section)}
      >
        <FormattedMessage id={labelId} />
        <IconCommon name={isExpanded ? IconName.EXPAND_MORE : IconName.EXPAND_LESS} size={IconSize.TINY} />
      </button>
    );
  };

  return (
    <div className={styles.footer}>
      <div className={styles.toggles}>
        {renderToggle('info', infoLabelId)}
        {crm && renderToggle('crm', 'SIP.Calls.UI.Contacts.button_crm')}
      </div>
      {shownSection === 'info' && <div id={detailsId}>{info}</div>}
      {shownSection === 'crm' && (
        <div id={detailsId} className={styles.crm}>
          {crm}
        </div>
      )}
    </div>
  );
}
