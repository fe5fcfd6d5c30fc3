import '../styles/index.css';
import { StrictMode } from 'react';
import { createRoot } from 'react-dom/client';
import { recoverLostFocus } from '../lostFocus.ts';
import { Gallery } from './Gallery.tsx';

recoverLostFocus();
const root = document.getElementById('app');
if (root) {
  createRoot(root).render(
    <StrictMode>
      <Gallery />
    </StrictMode>,
  );
}
