/*
 * Remembers whether the browser could load the image: the error event sets a flag, and the next
 * render puts the icon in place of the broken image. A missing or empty address leads straight to
 * the icon, with no image element.
 */
import { useState } from 'react';
import { useIntl } from 'react-intl';
import { classNames } from '#ui/classNames.ts';
import { IconCommon } from '../icon/IconCommon.tsx';
import { IconName } from '../icon/IconName.ts';
import styles from './IntegrationCRMLogo.module.css';

/** The logo of a CRM, or a generic icon when it has none that loads. */
export function IntegrationCRMLogo({ url, className }: { url?: string; className?: string }) {
  const { formatMessage } = useIntl();
  const [hasFailed, setHasFailed] = useState(false);

  return (
    <span className={classNames(styles.logo, className)}>
      {url && !hasFailed ? (
        <img src={url} alt={formatMessage({ id: 'Integrations.Card.logo' })} onError={() => setHasFailed(true)} />
      ) : (
        <IconCommon name={IconName.DEVICE_HUB} />
      )}
    </span>
  );
}
