import { useSip } from '#calling/useSip.ts';
import { SIPCallsList } from './cards/SIPCallsList.tsx';

/** Lets the user call and be called, and shows the calls. It must be inside a `MediaPipelineProvider`. */
export function SIP() {
  useSip();
  return <SIPCallsList />;
}
