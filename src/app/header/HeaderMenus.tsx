/*
 * Puts both header menus behind one default export for lazy loading.
 */
import { SupportMenu } from './SupportMenu.tsx';
import { UserMenu } from './UserMenu.tsx';

export default function HeaderMenus() {
  return (
    <>
      <SupportMenu />
      <UserMenu />
    </>
  );
}
