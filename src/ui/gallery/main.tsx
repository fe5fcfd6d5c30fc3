import '../styles/index.css';
import { StrictMode } from 'react';
import { createRoot } from 'react-dom/client';
import { watchForActivity } from '../dialog-order/dialogTurns.ts';
import { recoverLostFocus } from '../lostFocus.ts';
import { ignoreStrayPresses } from '../strayPresses.ts';
import { Gallery } from './Gallery.tsx';

ignoreStrayPresses();
recoverLostFocus();
watchForActivity();
const root = document.getElementById('app');
if (root) {
  createRoot(root).render(
    <StrictMode>
      <Gallery />
    </StrictMode>,
  );
}
