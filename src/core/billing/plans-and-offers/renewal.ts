import type { Category, CategoryStatistics } from '../../categories/types.ts';
import { SUBSCRIPTION_QUERY_PARAMS } from '../../constants/limits.ts';
import { OfferStatus, ProductSource, type UserOffer } from './types.ts';

const getSearchParams = () => new URLSearchParams(window.location.search);

/** The user follows a link, as from an e-mail, to change how long a subscription is renewed for. */
export const hasSubscriptionUpdateParam = () => getSearchParams().has(SUBSCRIPTION_QUERY_PARAMS.SUBSCRIPTION_UPDATE);

/** The renewal period can be changed only for a subscription that renews itself and is paid by card. */
export const isUserOfferAutoRenewable = ({ offer }: { offer: Partial<UserOffer> }) =>
  offer.status === OfferStatus.ACTIVE && Boolean(offer.planDuration) && Boolean(offer.subscriptionId);

export const isCategoryPlanAutoRenewable = ({
  category,
  categoryStatistics,
}: {
  category: Pick<Category, 'subscriptionId'>;
  categoryStatistics: Pick<CategoryStatistics, 'planStatus' | 'planDuration'>;
}) =>
  categoryStatistics.planStatus === 'SUBSCRIPTION_ACTIVE' &&
  Boolean(categoryStatistics.planDuration) &&
  Boolean(category.subscriptionId);

export const isPaidByCreditCard = ({ product }: { product: { source?: ProductSource } }) =>
  product.source === ProductSource.CREDIT_CARD;
