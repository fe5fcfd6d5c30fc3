import { InEachLanguage } from '#components/gallery/InEachLanguage.tsx';
import { GalleryRow } from '#ui/gallery/GalleryRow.tsx';
import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { QualityAssessmentLayout } from './QualityAssessmentLayout.tsx';

const QualityAssessmentGallery = () => (
  <InEachLanguage>
    <GalleryRow label="Before the run">
      <QualityAssessmentLayout hasRun={false} onRunClick={() => {}} />
    </GalleryRow>
    <GalleryRow label="Running">
      <QualityAssessmentLayout hasRun={false} isLoading />
    </GalleryRow>
    <GalleryRow label="After the run">
      <QualityAssessmentLayout hasRun reportId="4821" onRunClick={() => {}} />
    </GalleryRow>
  </InEachLanguage>
);

export default { title: 'Quality assessment', render: QualityAssessmentGallery } satisfies GallerySection;
