import { Outlet } from 'react-router';

/** For everybody, signed in or not. */
export function OpenRoute() {
  return <Outlet />;
}
