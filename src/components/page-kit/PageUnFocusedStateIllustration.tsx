/*
 * Picks the drawing for a page with nothing selected and renders it in a box, as
 * PageEmptyStateIllustration does for empty pages.
 */
import type { ComponentType } from 'react';
import { testIdProps } from '#core/testIds.ts';
import { PageUnFocusedStateIllustrationCalls } from '../illustrations/page-drawings/PageUnFocusedStateIllustrationCalls.tsx';
import { PageUnFocusedStateIllustrationContacts } from '../illustrations/page-drawings/PageUnFocusedStateIllustrationContacts.tsx';
import { PageUnFocusedStateIllustrationMessages } from '../illustrations/page-drawings/PageUnFocusedStateIllustrationMessages.tsx';
import { PageUnFocusedStateIllustrationVoicemails } from '../illustrations/page-drawings/PageUnFocusedStateIllustrationVoicemails.tsx';
import styles from './PageUnFocusedStateIllustration.module.css';
import type { PageUnFocusedStateType } from './PageUnFocusedStateType.ts';

/**
 * Keyed by the string values of PageUnFocusedStateType, which is imported as a type only. The
 * Record type requires a drawing for each value.
 */
const DRAWINGS: Record<PageUnFocusedStateType, ComponentType> = {
  calls: PageUnFocusedStateIllustrationCalls,
  messages: PageUnFocusedStateIllustrationMessages,
  voicemails: PageUnFocusedStateIllustrationVoicemails,
  contacts: PageUnFocusedStateIllustrationContacts,
};

type Props = { type: PageUnFocusedStateType; propTestId?: string };

export function PageUnFocusedStateIllustration({ type, propTestId }: Props) {
  // The lookup is typed as possibly undefined although the Record promises a component, so an
  // unknown value at run time gives an empty box and not a render error.
  const Drawing: ComponentType | undefined = DRAWINGS[type];
  return (
    <div {...testIdProps(propTestId)} className={styles.box}>
      {Drawing && <Drawing />}
    </div>
  );
}
