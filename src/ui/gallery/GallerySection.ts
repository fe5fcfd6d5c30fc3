import type { ComponentType } from 'react';

/**
 * One component of the gallery in all its states. To add one, write `Name.gallery.tsx` beside `Name.tsx` with a default
 * export of this type; the gallery finds it. `GalleryRow` lays out the states of one kind with their name.
 */
export type GallerySection = {
  title: string;
  render: ComponentType;
};
