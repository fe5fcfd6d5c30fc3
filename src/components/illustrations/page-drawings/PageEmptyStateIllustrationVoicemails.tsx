import { INK, Raised } from '../Drawing.tsx';
import { EmptyState } from './EmptyState.tsx';

/** A microphone, and the sound that goes out from it. */
export const PageEmptyStateIllustrationVoicemails = () => (
  <EmptyState name="PageEmptyStateIllustrationVoicemails" propTestId="page-empty-state-illustration-voicemails">
    {[92, 78, 64].map((radius) => (
      <circle key={radius} cx="125" cy="125" r={radius} stroke={INK.paper} strokeWidth="2" />
    ))}
    <Raised x={125} y={125}>
      <circle r="48" fill={INK.paper} />
      <rect x="-10" y="-28" width="20" height="36" rx="10" fill={INK.dark} />
      <path d="M-18-4A18 18 0 0 0 18-4M0 14V26M-9 26H9" stroke={INK.dark} strokeWidth="4" />
    </Raised>
  </EmptyState>
);
