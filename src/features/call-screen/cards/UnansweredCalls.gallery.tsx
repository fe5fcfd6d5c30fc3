import type { GallerySection } from '#ui/gallery/GallerySection.ts';
import { call, createCallGallery, incoming, NOBODY } from '../createCallGallery.tsx';

const UnansweredCalls = createCallGallery(
  { label: 'Incoming', calls: [call(incoming)] },
  {
    label: 'Incoming, through a greeting',
    calls: [
      call({ ...incoming, number: NOBODY, greeting: { greetingNumber: '+33800123456', greetingName: 'Support' } }),
    ],
  },
  { label: 'Incoming, small', calls: [call({ ...incoming, view: 'minimized' })] },
  { label: 'Answered, connecting', calls: [call({ webRTC: 'answered' })] },
  { label: 'In preparation', calls: [call({ originator: 'local', callInitialising: 'initialising', number: NOBODY })] },
  { label: 'On its way', calls: [call({ originator: 'local', webRTC: 'push_outgoing' })] },
  // At 183 the other end sends a sound of its own, so the gallery stays silent.
  { label: 'Ringing at the other end', calls: [call({ originator: 'local', webRTC: 'ringing_183' })] },
);

export default { title: 'Unanswered calls', render: UnansweredCalls } satisfies GallerySection;
