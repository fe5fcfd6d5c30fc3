import type { ReactNode } from 'react';
import { createPortal } from 'react-dom';

/** Renders its children into the container of that id at the end of the page, where nothing clips or covers them. */
export function Portal({ id, children }: { id?: string; children: ReactNode }) {
  return createPortal(children, id ? findOrAddContainer(id) : document.body);
}

function findOrAddContainer(id: string): HTMLElement {
  const existing = document.getElementById(id);
  if (existing) return existing;
  const container = document.createElement('div');
  container.id = id;
  document.body.append(container);
  return container;
}
