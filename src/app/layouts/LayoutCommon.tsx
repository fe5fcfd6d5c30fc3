import { type ReactNode, Suspense } from 'react';
import { Outlet } from 'react-router';
import { Loading } from '#ui/loading/Loading.tsx';

type Props = { children?: ReactNode; isAvailableOnMobile?: boolean };

export function LayoutCommon({ children = <Outlet /> }: Props) {
  return <Suspense fallback={<Loading />}>{children}</Suspense>;
}
