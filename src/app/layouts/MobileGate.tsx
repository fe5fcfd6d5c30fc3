import type { ReactNode } from 'react';
import { useScreenSize } from '#core/interface/useScreenSize.ts';
import { PageBaseAppDownload } from './PageBaseAppDownload.tsx';

type Props = { children: ReactNode; isAvailableOnMobile?: boolean };

/** On a phone, the app for phones serves better than a page made for a desk. */
export function MobileGate({ children, isAvailableOnMobile = false }: Props) {
  const { isMobile } = useScreenSize();
  return isMobile && !isAvailableOnMobile ? <PageBaseAppDownload /> : children;
}
