import type { ComponentProps, ReactNode } from 'react';
import { PageSettingsSectionContainer } from '#components/page-settings/PageSettingsSectionContainer.tsx';
import { PageSettingsTitle } from '#components/page-settings/PageSettingsTitle.tsx';
import { useScrollToHashSection } from '#components/page-settings/useScrollToHashSection.ts';
import styles from './section.module.css';

type Props = Omit<ComponentProps<'section'>, 'title'> & { anchor: string; title: ReactNode };

/** A titled section of a settings page. It scrolls into view when the address ends in its anchor. */
export function SettingsSection({ anchor, title, children, ...others }: Props) {
  useScrollToHashSection(anchor);
  return (
    <PageSettingsSectionContainer {...others} dataHashId={anchor} className={styles.section}>
      <PageSettingsTitle>{title}</PageSettingsTitle>
      {children}
    </PageSettingsSectionContainer>
  );
}
