import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { active, call, createCallGallery, held, JEAN_PIERRE } from '../createCallGallery.tsx';

const CallsInProgress = createCallGallery(
  { label: 'In progress', calls: [call(active)] },
  {
    label: 'Recorded, on the plan with monitoring; a long name',
    user: { accountType: 'ZIVODUZU_3' },
    calls: [call({ ...active, number: JEAN_PIERRE, callRecording: 'on', seconds: 3725 })],
  },
  { label: 'Recording stopped', calls: [call({ ...active, callRecording: 'cancelled' })] },
  { label: 'Muted', calls: [call({ ...active, featureMute: 'muted' })] },
  { label: 'Muted by the system', calls: [call({ ...active, featureMute: 'os_muted' })] },
  { label: 'On hold', calls: [call(held)] },
  { label: 'Of a private user', user: { userId: 'me', b2bUser: false }, calls: [call(active)] },
  { label: 'Small', calls: [call({ ...active, view: 'minimized' })] },
  { label: 'Small, on hold, a long name', calls: [call({ ...held, view: 'minimized', number: JEAN_PIERRE })] },
);

export default { title: 'Calls in progress', render: CallsInProgress } satisfies GallerySection;
