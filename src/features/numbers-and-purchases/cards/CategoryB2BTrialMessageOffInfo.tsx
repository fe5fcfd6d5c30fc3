/*
 * Shows the info icon that explains why messages are off during a free trial. The parent owns the
 * open state: CardTooltip reports showing, hiding and a click on the icon, and onToggle passes
 * them up as true or false. The tooltip changes only when isOpen comes back changed.
 */
import { useIntl } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { IconSize } from '#components/icon/IconSize.ts';
import { testIds } from '#core/testIds.ts';
import { CardTooltip } from './CardTooltip.tsx';

type Props = { isOpen: boolean; onToggle: (isOpen: boolean) => void };

export function CategoryB2BTrialMessageOffInfo({ isOpen, onToggle }: Props) {
  const { formatMessage } = useIntl();
  return (
    <CardTooltip
      label={formatMessage({ id: 'Categories.message_off' })}
      content={formatMessage({ id: 'Categories.message_off_free_trial' })}
      testId={testIds.categoryB2BTrialMessageOffInfo}
      placement="top-start"
      isOpen={isOpen}
      callbackOnShow={() => onToggle(true)}
      callbackOnHide={() => onToggle(false)}
    >
      <IconCommon name={IconName.INFO_OUTLINED} size={IconSize.TINY} />
    </CardTooltip>
  );
}
