/*
 * Shows the expanding card open, loading and closed, filled with information rows, once per
 * language through `InEachLanguage`. Each card keeps its own state, so they open and close
 * independently.
 */
import { useState } from 'react';
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { TextButton } from '../buttons/TextButton.tsx';
import { InEachLanguage } from '../gallery/InEachLanguage.tsx';
import { LoadingSkeleton } from '../loading-skeleton/LoadingSkeleton.tsx';
import { ExpandingCardCore } from './ExpandingCardCore.tsx';
import { InformationRowCore } from './InformationRowCore.tsx';

/**
 * The long name and e-mail address test how a row copes with a value wider than the card, and the
 * company row has no value at all.
 */
const CONTACT = (
  <>
    <InformationRowCore label="Full name" value="Jean-Pierre Dupont de la Villardière-Montcalm" />
    <InformationRowCore label="Company" />
    <InformationRowCore label="Status" value="Lost" color="var(--color-danger-text)" />
    <InformationRowCore label="E-mail" value="jean-pierre.dupont.de.la.villardiere@zelvo-zivoduzu.example" />
  </>
);

/**
 * `ExpandingCardCore` does not toggle itself, so this wrapper holds the state and puts the button
 * in the header.
 */
function Card({ isExpandedAtFirst, isLoading }: { isExpandedAtFirst: boolean; isLoading?: boolean }) {
  // The prop is only the initial value; later changes to it would have no effect.
  const [isExpanded, setIsExpanded] = useState(isExpandedAtFirst);
  return (
    <div style={{ width: 270, alignSelf: 'start' }}>
      <ExpandingCardCore
        isExpanded={isExpanded}
        header={<TextButton onClick={() => setIsExpanded(!isExpanded)}>Customer record</TextButton>}
        content={isLoading ? <LoadingSkeleton /> : CONTACT}
      />
    </div>
  );
}

function CardsGallery() {
  return (
    <InEachLanguage>
      <GalleryRow label="Open, loading, closed">
        <Card isExpandedAtFirst />
        <Card isExpandedAtFirst isLoading />
        <Card isExpandedAtFirst={false} />
      </GalleryRow>
    </InEachLanguage>
  );
}

export default { title: 'Cards and rows', render: CardsGallery } satisfies GallerySection;
