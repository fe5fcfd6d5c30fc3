/*
 * Offers a button that leads to the place in the plan settings where the user's numbers are
 * listed.
 */
import { FormattedMessage } from 'react-intl';
import { useNavigate } from 'react-router';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import { AppRoute, SettingsPlansAnchor } from '#core/constants/routes.ts';
import { CategoryCommonButton } from './CategoryCommonButton.tsx';

export function CategoryNumberSettingsButton() {
  // The target is the route and the anchor joined as they are, with nothing put between them. The
  // result of `navigate` may be a promise, and `void` marks it as deliberately not awaited.
  const navigate = useNavigate();
  return (
    <CategoryCommonButton
      title={<FormattedMessage id="Categories.number_settings" />}
      onClick={() => void navigate(AppRoute.SETTINGS_PLANS + SettingsPlansAnchor.USER_NUMBERS)}
    >
      <IconCommon name={IconName.CHEVRON_RIGHT} size={IconSize.TINY} />
    </CategoryCommonButton>
  );
}
