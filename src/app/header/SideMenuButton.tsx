/*
 * Renders the menu icon as a button with a tooltip. The store decides its label and expanded
 * state, while the press is left to the caller's handler.
 */
import { useIntl } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { selectIsSideMenuOpen } from '#core/interface/side-menu/selectors.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { IconButton } from '#ui/button/IconButton.tsx';
import { Tooltip } from '#ui/tooltip/Tooltip.tsx';

export function SideMenuButton({ onClick }: { onClick: () => void }) {
  const { formatMessage } = useIntl();
  // A true value counts as minimized here: the label is then Header.expand and aria-expanded is
  // false.
  const isMinimized = useAppSelector(selectIsSideMenuOpen);
  const label = formatMessage({ id: isMinimized ? 'Header.expand' : 'Header.collapse' });
  return (
    <Tooltip content={label} placement="bottom-start">
      <IconButton colorScheme="black" aria-label={label} aria-expanded={!isMinimized} onClick={onClick}>
        <IconCommon name={IconName.MENU} />
      </IconButton>
    </Tooltip>
  );
}
