/*
 * Renders the call-to-action button of an empty page. The page type picks both icon and label,
 * while the business flag picks the colour scheme and, together with the premium flag, is passed
 * on to the label lookup.
 */
import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { Button } from '#ui/button/Button.tsx';
import { glyphs } from '../icon/glyphs.ts';
import { PageEmptyStateType } from './PageEmptyStateType.ts';
import { getPageEmptyStateButtonLabelId } from './pageEmptyStateTexts.ts';

type Props = {
  type: PageEmptyStateType;
  isUserB2B: boolean;
  isUserPremium: boolean;
  buttonOnClick?: () => void;
  propTestId?: string;
};

/**
 * Partial because voicemails and landline messages have no icon; for them the lookup gives
 * undefined and iconLeft stays unset.
 */
const ICONS: Partial<Record<PageEmptyStateType, ReactNode>> = {
  [PageEmptyStateType.CALLS]: <glyphs.CALL />,
  [PageEmptyStateType.MESSAGES]: <glyphs.MESSAGE />,
  [PageEmptyStateType.CONTACTS]: <glyphs.ADD_PERSON />,
};

export function PageEmptyStateButton({ type, isUserB2B, isUserPremium, buttonOnClick, propTestId }: Props) {
  const { formatMessage } = useIntl();
  return (
    <Button
      colorScheme={isUserB2B ? 'brand-b2b' : 'brand-b2c'}
      iconLeft={ICONS[type]}
      onClick={buttonOnClick}
      testId={propTestId}
    >
      {formatMessage({ id: getPageEmptyStateButtonLabelId(type, isUserB2B, isUserPremium) })}
    </Button>
  );
}
