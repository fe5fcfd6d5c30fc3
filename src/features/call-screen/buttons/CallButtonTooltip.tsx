import type { ReactNode } from 'react';
import { Tooltip, type TooltipProps, TooltipSize } from '#ui/tooltip/Tooltip.tsx';

type Props = Pick<TooltipProps, 'placement'> & { content: ReactNode; children: ReactNode };

/** Says what a control of a call does. */
export const CallButtonTooltip = ({ placement = 'bottom', ...others }: Props) => (
  <Tooltip {...others} size={TooltipSize.SMALL} placement={placement} gutter={5} usePortal />
);
