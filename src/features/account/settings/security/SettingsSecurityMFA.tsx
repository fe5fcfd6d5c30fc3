/*
 * Shows the state of the second factor and opens the dialogs that set it up, turn it off or renew
 * the backup codes. What is shown derives from the list of methods that the query returns. A
 * single `dialog` value names the open dialog, so two can never be open together. Buttons and
 * switches here only set that value; the view turns when the query delivers a different list.
 */
import mail from '@material-design-icons/svg/outlined/mail.svg?raw';
import { type ReactNode, useState } from 'react';
import { FormattedMessage, useIntl } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { LoadingSkeleton } from '#components/loading-skeleton/LoadingSkeleton.tsx';
import { PageSettingsSectionContainer } from '#components/page-settings/PageSettingsSectionContainer.tsx';
import { PageSettingsTitle } from '#components/page-settings/PageSettingsTitle.tsx';
import { isMfaMethodType } from '#core/session/codeTiming.ts';
import { useMfaGetUserMethodsQuery } from '#core/session/mfaApi.ts';
import { MfaMethodType } from '#core/session/types.ts';
import { Button } from '#ui/button/Button.tsx';
import { createGlyph } from '#ui/glyphs/createGlyph.tsx';
import { Switch } from '#ui/switch/Switch.tsx';
import { MfaDisableMethod } from '../../mfa/MfaDisableMethod.tsx';
import { MfaGenerateBackupCodesModal } from '../../mfa/MfaGenerateBackupCodesModal.tsx';
import { MfaSetupModal } from '../../mfa/MfaSetupModal.tsx';
import { mfaPopupIllustration } from '../../mfa/mfaPopupIllustration.tsx';
import { twoFactorIllustration } from '../../mfa/twoFactorDrawings.tsx';
import section from '../section.module.css';
import { SecuritySectionAnchor } from './SecuritySectionAnchor.ts';
import styles from './SettingsSecurityMFA.module.css';

/**
 * While no dialog is open, the state holds undefined instead of one of these names.
 */
type Dialog = 'setup' | 'disable' | 'regenerate';

/**
 * Created once for the module: a component made anew in each render would be remounted each time.
 */
const MailGlyph = createGlyph(mail);

/** Shows whether a second factor is on. Its dialogs stand outside both states, because the state changes while they are open. */
export function SettingsSecurityMFA() {
  const { data, isLoading } = useMfaGetUserMethodsQuery();
  const [dialog, setDialog] = useState<Dialog>();
  // Missing data counts as an empty list, so the state is 'off' while the first answer is awaited.
  // The skeleton covers the texts for that time.
  const methods = data?.methods ?? [];
  // Also completes the message ids below: 'on' gives `Settings.MFA.status_title_turned_on`.
  const state = methods.length > 0 ? 'on' : 'off';
  // The answer to a deletion may be lost. Then only the methods tell that there is nothing left to turn off.
  if (dialog === 'disable' && state === 'off') setDialog(undefined);
  // Ties a dialog to the shared value: while it is 'setup', `isOpen` is true for 'setup' and false
  // for the other two. `onClose` passes a function to `setDialog`, so it compares with the value
  // at the time of closing and not with the one from the render that created it.
  const getDialogProps = (name: Dialog) => ({
    isOpen: dialog === name,
    // A late answer to a cancelled dialog must not close the one that is open by then.
    onClose: () => setDialog((open) => (open === name ? undefined : open)),
  });

  // The rows of the methods all open the same 'disable' dialog, which is not told the type of the
  // row.
  return (
    <PageSettingsSectionContainer
      dataHashId={SecuritySectionAnchor.MULTI_FACTOR_AUTHENTICAITON}
      className={section.section}
    >
      <PageSettingsTitle>
        <FormattedMessage id="Settings.MFA.title" />
      </PageSettingsTitle>
      <Section illustration={twoFactorIllustration} isLoading={isLoading}>
        <h3>
          <FormattedMessage id={`Settings.MFA.status_title_turned_${state}`} />
          {state === 'on' && <IconCommon name={IconName.CHECK_CIRCLE_FILLED} className={styles.on} />}
        </h3>
        <p>
          <FormattedMessage id={`Settings.MFA.status_description_turned_${state}`} />
        </p>
        {state === 'off' ? (
          <Button variant="outline" onClick={() => setDialog('setup')}>
            <FormattedMessage id="Settings.MFA.setup_button" />
          </Button>
        ) : (
          <>
            <h4>
              <FormattedMessage id="Settings.MFA.active_methods_title" />
            </h4>
            {methods.map(({ type }) => (
              <MfaMethodRow key={type} type={type} onClick={() => setDialog('disable')} />
            ))}
          </>
        )}
      </Section>
      {state === 'on' && (
        <Section illustration={mfaPopupIllustration}>
          <h3>
            <FormattedMessage id="Settings.MFA.codes_title" />
          </h3>
          <p>
            <FormattedMessage id="Settings.MFA.codes_description" />
          </p>
          <Button variant="outline" onClick={() => setDialog('regenerate')}>
            <FormattedMessage id="Settings.MFA.codes_regenerate_button" />
          </Button>
        </Section>
      )}
      <MfaSetupModal {...getDialogProps('setup')} isOn={state === 'on'} />
      <MfaDisableMethod {...getDialogProps('disable')} />
      <MfaGenerateBackupCodesModal {...getDialogProps('regenerate')} />
    </PageSettingsSectionContainer>
  );
}

/**
 * `isLoading` may be left out, as the section of the backup codes does: it is rendered only once a
 * method is known.
 */
type SectionProps = { illustration: ReactNode; isLoading?: boolean; children: ReactNode };

/**
 * The illustration stays during loading and only the content gives way to three skeleton lines,
 * while `aria-busy` marks it as unfinished.
 */
const Section = ({ illustration, isLoading = false, children }: SectionProps) => (
  <div className={styles.block}>
    {illustration}
    <div aria-busy={isLoading} className={styles.content}>
      {isLoading ? [1, 2, 3].map((line) => <LoadingSkeleton key={line} className={styles.skeleton} />) : children}
    </div>
  </div>
);

/** The switch stays on until the method is really deleted. */
function MfaMethodRow({ type, onClick }: { type: string; onClick: () => void }) {
  // Hooks must run in the same order in every render, so this one stands before the early return.
  const { formatMessage } = useIntl();
  // A method of an unknown type gets no row, but it still counts in `methods.length` and keeps the
  // state 'on'.
  if (!isMfaMethodType(type)) return null;
  const isEmail = type === MfaMethodType.EMAIL;
  // Only email has a translated name. For another known type the visible label is empty, and the
  // switch falls back to the raw type as its accessible name.
  const label = isEmail ? formatMessage({ id: 'Settings.MFA.method_email' }) : '';

  return (
    <div className={styles.method}>
      {isEmail && <MailGlyph size="small" />}
      <span>{label}</span>
      <Switch role="switch" aria-label={label || type} checked onChange={onClick} />
    </div>
  );
}
