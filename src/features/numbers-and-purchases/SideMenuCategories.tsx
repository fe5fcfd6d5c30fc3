// TODO: not built yet.
export function SideMenuCategories(_props: { isMinimized: boolean }) {
  return null;
}
