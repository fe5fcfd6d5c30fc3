/*
 * Shows the large drawings that fill a page, in two rows: one for pages without entries and one
 * for pages where nothing is selected.
 */
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { PageEmptyStateIllustrationCalls } from './page-drawings/PageEmptyStateIllustrationCalls.tsx';
import { PageEmptyStateIllustrationContacts } from './page-drawings/PageEmptyStateIllustrationContacts.tsx';
import { PageEmptyStateIllustrationMessages } from './page-drawings/PageEmptyStateIllustrationMessages.tsx';
import { PageEmptyStateIllustrationVoicemails } from './page-drawings/PageEmptyStateIllustrationVoicemails.tsx';
import { PageUnFocusedStateIllustrationCalls } from './page-drawings/PageUnFocusedStateIllustrationCalls.tsx';
import { PageUnFocusedStateIllustrationContacts } from './page-drawings/PageUnFocusedStateIllustrationContacts.tsx';
import { PageUnFocusedStateIllustrationMessages } from './page-drawings/PageUnFocusedStateIllustrationMessages.tsx';
import { PageUnFocusedStateIllustrationVoicemails } from './page-drawings/PageUnFocusedStateIllustrationVoicemails.tsx';

/**
 * Both rows keep the same order of calls, messages, voicemails and contacts, so the two drawings
 * of a page can be compared. Unlike the icon and illustration galleries, this one loops over no
 * table of names: a new page drawing has to be imported and placed by hand.
 */
function PageIllustrationsGallery() {
  return (
    <>
      <GalleryRow label="A page without entries">
        <PageEmptyStateIllustrationCalls />
        <PageEmptyStateIllustrationMessages />
        <PageEmptyStateIllustrationVoicemails />
        <PageEmptyStateIllustrationContacts />
      </GalleryRow>
      <GalleryRow label="A page with nothing selected">
        <PageUnFocusedStateIllustrationCalls />
        <PageUnFocusedStateIllustrationMessages />
        <PageUnFocusedStateIllustrationVoicemails />
        <PageUnFocusedStateIllustrationContacts />
      </GalleryRow>
    </>
  );
}

export default { title: 'Page illustrations', render: PageIllustrationsGallery } satisfies GallerySection;
