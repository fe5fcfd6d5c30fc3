/*
 * Looks up the drawing for an empty page and puts it in a styled box that can carry a test id.
 */
import type { ComponentType } from 'react';
import { testIdProps } from '#core/testIds.ts';
import { PageEmptyStateIllustrationCalls } from '../illustrations/page-drawings/PageEmptyStateIllustrationCalls.tsx';
import { PageEmptyStateIllustrationContacts } from '../illustrations/page-drawings/PageEmptyStateIllustrationContacts.tsx';
import { PageEmptyStateIllustrationMessages } from '../illustrations/page-drawings/PageEmptyStateIllustrationMessages.tsx';
import { PageEmptyStateIllustrationVoicemails } from '../illustrations/page-drawings/PageEmptyStateIllustrationVoicemails.tsx';
import styles from './PageEmptyStateIllustration.module.css';
import type { PageEmptyStateType } from './PageEmptyStateType.ts';

/**
 * The keys are the string values of PageEmptyStateType, and the Record type makes a new page type
 * fail to compile until it has a drawing. Landline messages share the drawing of ordinary
 * messages.
 */
const DRAWINGS: Record<PageEmptyStateType, ComponentType> = {
  calls: PageEmptyStateIllustrationCalls,
  messages: PageEmptyStateIllustrationMessages,
  messages_landline_numbers: PageEmptyStateIllustrationMessages,
  voicemails: PageEmptyStateIllustrationVoicemails,
  contacts: PageEmptyStateIllustrationContacts,
};

export function PageEmptyStateIllustration({ type, propTestId }: { type: PageEmptyStateType; propTestId?: string }) {
  // Widened with undefined so that a value outside the type at run time leaves an empty box
  // instead of making React throw on an undefined component.
  const Drawing: ComponentType | undefined = DRAWINGS[type];
  return (
    <div {...testIdProps(propTestId)} className={styles.box}>
      {Drawing && <Drawing />}
    </div>
  );
}
