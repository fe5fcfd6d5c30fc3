/*
 * Shows every alert variant in its own row, with one message per colour scheme and a small alert
 * at the end. Two variants with four alerts each make eight.
 */
import { GalleryRow } from '../gallery/GalleryRow.tsx';
import type { GallerySection } from '../gallery/GallerySection.ts';
import { Alert, AlertColorScheme, AlertSize, AlertVariant } from './Alert.tsx';

/**
 * The `Record` type makes a new colour scheme a compile error here until it has a message.
 */
const MESSAGES: Record<AlertColorScheme, string> = {
  danger: 'The code is wrong',
  warning: 'The code expires in a minute',
  success: 'The code is right',
};

function AlertGallery() {
  return Object.values(AlertVariant).map((variant) => (
    <GalleryRow key={variant} label={variant}>
      {Object.values(AlertColorScheme).map((colorScheme) => (
        <Alert key={colorScheme} colorScheme={colorScheme} variant={variant}>
          {MESSAGES[colorScheme]}
        </Alert>
      ))}
      <Alert colorScheme={AlertColorScheme.DANGER} variant={variant} size={AlertSize.SMALL}>
        Small
      </Alert>
    </GalleryRow>
  ));
}

export default { title: 'Alert', render: AlertGallery } satisfies GallerySection;
