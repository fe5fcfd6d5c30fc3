import type { GallerySection } from './GallerySection.ts';

export const GROUPS = ['Design system', 'App components'] as const;

const modules = import.meta.glob<GallerySection>('/src/**/*.gallery.tsx', { eager: true, import: 'default' });

export const sections = Object.entries(modules)
  .map(([file, section]) => ({ ...section, group: GROUPS[file.startsWith('/src/ui/') ? 0 : 1] }))
  .sort((a, b) => a.title.localeCompare(b.title));
