/*
 * Draws the top line of a CRM card: logo, name and icon buttons. It keeps no state, and each click
 * goes to a callback of the card. Sync, add and reload appear only on an open card, and the first
 * two also need their callback, while the toggle is there in both states.
 */
import { useIntl } from 'react-intl';
import type { Integration } from '#core/contacts/integrations/types.ts';
import { testIds } from '#core/testIds.ts';
import type { ButtonProps } from '#ui/button/Button.tsx';
import { IconButton } from '#ui/button/IconButton.tsx';
import { IconCommon } from '../icon/IconCommon.tsx';
import { IconName } from '../icon/IconName.ts';
import styles from './IntegrationCRMCardHeader.module.css';
import { IntegrationCRMLogo } from './IntegrationCRMLogo.tsx';

type Props = {
  integration: Integration;
  isExpanded: boolean;
  isLoading: boolean;
  onClick: () => void;
  onReloadClick: () => void;
  /**
   * Left undefined while there are no details to pass on or the parent doesn't offer the action.
   * The button is then left out, not disabled.
   */
  onContactSyncClick?: () => void;
  onContactAddClick?: () => void;
};

export function IntegrationCRMCardHeader({
  integration,
  isExpanded,
  isLoading,
  onClick,
  onReloadClick,
  onContactSyncClick,
  onContactAddClick,
}: Props) {
  const { formatMessage } = useIntl();
  // An empty title also falls back to the name, which `??` would not do.
  const name = integration.titleLabel || integration.name;
  // The label serves as tooltip and accessible name, as the button holds only an icon. Loading
  // disables each button made here, the toggle included, and since `props` comes last, a caller
  // can override these defaults.
  const renderButton = (icon: IconName, label: string, props: ButtonProps) => (
    <IconButton size="small" colorScheme="black" aria-label={label} title={label} disabled={isLoading} {...props}>
      <IconCommon name={icon} />
    </IconButton>
  );

  return (
    <div className={styles.header}>
      <IntegrationCRMLogo url={integration.iconUrl} />
      <span className={styles.name}>{name}</span>
      {isExpanded && (
        <>
          {onContactSyncClick &&
            renderButton(IconName.ACCOUNT_INFO_REPLACE, formatMessage({ id: 'Integrations.Card.sync' }), {
              onClick: onContactSyncClick,
            })}
          {onContactAddClick &&
            renderButton(IconName.ADD_PERSON, formatMessage({ id: 'Integrations.Card.add' }), {
              onClick: onContactAddClick,
            })}
          {renderButton(IconName.REFRESH, formatMessage({ id: 'Integrations.Card.reload' }), {
            onClick: onReloadClick,
            loading: isLoading,
          })}
        </>
      )}
      {renderButton(
        isExpanded ? IconName.EXPAND_LESS : IconName.EXPAND_MORE,
        formatMessage({ id: 'Integrations.Card.details' }, { name }),
        { onClick, 'aria-expanded': isExpanded, testId: testIds.integrationCrmCardHeaderOpenButton },
      )}
    </div>
  );
}
