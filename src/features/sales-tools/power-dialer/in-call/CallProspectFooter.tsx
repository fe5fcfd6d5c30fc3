/*
 * Fills the footer of a call's card with what is known of the prospect being called: the
 * campaign's own fields and the CRM cards.
 */
import { IntegrationCrmCardType } from '#components/crm-cards/IntegrationCrmCardType.ts';
import { usePowerDialerSessionState } from '#core/power-dialer/phase.ts';
import { PowerDialerSessionState } from '#core/power-dialer/types.ts';
import { CallCardFooter } from '#features/call-screen/CallCardFooter.tsx';
import { CrmPanel } from '../CrmPanel.tsx';
import { InfoPanel } from '../InfoPanel.tsx';
import styles from './inCall.module.css';

const TEST_IDS = { info: 'power-dialer-call-footer-info', crm: 'power-dialer-call-footer-crm' };

export function CallProspectFooter() {
  const phase = usePowerDialerSessionState();
  // Beyond this check the type of `phase` is sure to have a prospect. In other states, such as a
  // call made without the dialer, there is no footer.
  if (phase.status !== PowerDialerSessionState.CALLING) return null;

  return (
    <CallCardFooter
      info={<InfoPanel prospect={phase.prospect} className={styles.info} />}
      crm={<CrmPanel prospect={phase.prospect} cardType={IntegrationCrmCardType.CALL_POPUP} />}
      testIds={TEST_IDS}
    />
  );
}
