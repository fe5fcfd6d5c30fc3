/*
 * Two small badges with fixed looks and translated texts, one for the KYB state and one for an
 * expired number.
 */
import { FormattedMessage } from 'react-intl';
import { Badge } from '#ui/badge/Badge.tsx';

export const CategoryKybBadge = () => (
  <Badge size="small" variant="ghost" colorScheme="black">
    <FormattedMessage id="KybValidation.category_badge" />
  </Badge>
);

export const CategoryExpiredBadge = () => (
  <Badge size="small" variant="solid" colorScheme="category-red">
    <FormattedMessage id="Categories.expired" />
  </Badge>
);
