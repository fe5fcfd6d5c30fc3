/*
 * Shows the placeholder states of the pages in the gallery, inside InEachLanguage. One row renders
 * PageEmptyStateCore from a list of props, the other renders PageUnFocusedStateCore once for each
 * of its types. The empty state finds its own texts, while the unfocused one is handed formatted
 * texts from a table kept here.
 */
import type { ComponentProps } from 'react';
import { useIntl } from 'react-intl';
import type { MessageId } from '#core/intl.ts';
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { InEachLanguage } from '../gallery/InEachLanguage.tsx';
import { PageEmptyStateCore } from './PageEmptyStateCore.tsx';
import { PageEmptyStateType } from './PageEmptyStateType.ts';
import { PageUnFocusedStateCore } from './PageUnFocusedStateCore.tsx';
import { PageUnFocusedStateType } from './PageUnFocusedStateType.ts';

/**
 * Calls appear twice, for a business user and for a consumer. The pages without hasButton show the
 * state with texts only.
 */
const EMPTY_PAGES: ComponentProps<typeof PageEmptyStateCore>[] = [
  { type: PageEmptyStateType.CALLS, hasButton: true, isUserB2B: true },
  { type: PageEmptyStateType.CALLS, hasButton: true },
  { type: PageEmptyStateType.MESSAGES, hasButton: true, isUserB2B: true },
  { type: PageEmptyStateType.MESSAGES_LANDLINE_NUMBERS },
  { type: PageEmptyStateType.VOICEMAILS },
  { type: PageEmptyStateType.CONTACTS, hasButton: true, isUserB2B: true },
];

/**
 * A new unfocused type needs an entry here before this compiles, and MessageId checks that the ids
 * exist.
 */
const UNFOCUSED_TEXTS: Record<PageUnFocusedStateType, { title: MessageId; description: MessageId }> = {
  calls: { title: 'PageUnFocusedState.Calls.title', description: 'PageUnFocusedState.Calls.description' },
  messages: { title: 'PageUnFocusedState.Messages.title', description: 'PageUnFocusedState.Messages.description' },
  voicemails: {
    title: 'PageUnFocusedState.Voicemails.title',
    description: 'PageUnFocusedState.Voicemails.description',
  },
  contacts: { title: 'PageUnFocusedState.Contacts.title', description: 'PageUnFocusedState.Contacts.description' },
};

/**
 * A component of its own because useIntl must run below InEachLanguage; PageStatesGallery sits
 * above it.
 */
function UnFocusedStates() {
  const { formatMessage } = useIntl();
  return Object.values(PageUnFocusedStateType).map((type) => (
    <PageUnFocusedStateCore
      key={type}
      type={type}
      title={formatMessage({ id: UNFOCUSED_TEXTS[type].title })}
      description={formatMessage({ id: UNFOCUSED_TEXTS[type].description })}
    />
  ));
}

/**
 * Type and business flag together form the React key, such as "calls true" and "calls undefined",
 * so two entries of EMPTY_PAGES must not share both.
 */
const PageStatesGallery = () => (
  <InEachLanguage>
    <GalleryRow label="A page without entries">
      {EMPTY_PAGES.map((page) => (
        <div key={`${page.type} ${page.isUserB2B}`} style={{ width: 434 }}>
          <PageEmptyStateCore {...page} />
        </div>
      ))}
    </GalleryRow>
    <GalleryRow label="A page with nothing selected">
      <UnFocusedStates />
    </GalleryRow>
  </InEachLanguage>
);

export default { title: 'Page states', render: PageStatesGallery } satisfies GallerySection;
