import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { active, call, createCallGallery, held, incoming, JEAN_PIERRE, NOBODY } from '../createCallGallery.tsx';

const ended = { webRTC: 'terminated', view: 'completed', seconds: 30 } as const;

const SeveralCalls = createCallGallery(
  {
    label: 'Three at once: one rings, one is in progress, one on hold',
    calls: [call({ ...incoming, number: NOBODY }), call({ ...active, number: JEAN_PIERRE }), call(held)],
  },
  {
    label: 'Transfer: the one who is to take over has answered',
    calls: [call({ ...active, originator: 'local', number: JEAN_PIERRE, metaData: { transferType: 'transferee' } })],
    waitingParty: call({ ...held, view: 'minimized', metaData: { transferType: 'transferable' } }),
  },
  { label: 'One ended', calls: [call(ended)] },
  { label: 'Three ended', calls: [call(ended), call({ ...ended, number: JEAN_PIERRE }), call(ended)] },
  { label: 'One in progress, one ended', calls: [call({ ...active, number: JEAN_PIERRE }), call(ended)] },
);

export default { title: 'Several and ended calls', render: SeveralCalls } satisfies GallerySection;
