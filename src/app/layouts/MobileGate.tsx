import type { ReactNode } from 'react';
import { useScreenSize } from '#core/interface/useScreenSize.ts';
import { PageBaseAppDownload } from './PageBaseAppDownload.tsx';

type Props = { children: ReactNode; isAvailableOnMobile?: boolean };

/** On a phone, offers the mobile app in place of a page that is made for the desktop. */
export function MobileGate({ children, isAvailableOnMobile = false }: Props) {
  const { isMobile } = useScreenSize();
  return isMobile && !isAvailableOnMobile ? <PageBaseAppDownload /> : children;
}
