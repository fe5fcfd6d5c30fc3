import { useIntl } from 'react-intl';
import { IconCommon } from '#components/icon/IconCommon.tsx';
import type { IconName } from '#components/icon/IconName.ts';
import type { MessageId } from '#core/intl.ts';
import type { ButtonProps } from '#ui/button/Button.tsx';
import { IconButton } from '#ui/button/IconButton.tsx';

type Props = ButtonProps & { iconName?: IconName; labelId: MessageId };

/** A button of the top bar, which shows only an icon: the named one, or its children. */
export function ActionButton({ iconName, labelId, children, ...others }: Props) {
  const label = useIntl().formatMessage({ id: labelId });
  return (
    <IconButton colorScheme="black" aria-label={label} title={label} {...others}>
      {iconName ? <IconCommon name={iconName} /> : children}
    </IconButton>
  );
}
