import type { ReactNode } from 'react';
import { Tooltip, type TooltipProps, TooltipSize } from '#ui/tooltip/Tooltip.tsx';

type Props = Pick<TooltipProps, 'placement' | 'isOpen' | 'className'> & { content: ReactNode; children: ReactNode };

/** Says what a control of a call does. */
export function CallButtonTooltip({ placement = 'bottom', className, ...others }: Props) {
  return (
    <Tooltip
      {...others}
      size={TooltipSize.SMALL}
      placement={placement}
      gutter={5}
      usePortal
      referenceClassName={className}
    />
  );
}
