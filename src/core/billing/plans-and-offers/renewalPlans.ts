import { selectCategories } from '../../categories/selectors.ts';
import { getMobileToken } from '../../ids.ts';
import { RequestStatus } from '../../store/requestStatus.ts';
import { createLoadOrder } from '../../store/staleAnswers.ts';
import type { AppThunk } from '../../store/types.ts';
import { selectNationalCountryIsoCode, selectUserLanguage } from '../../user/selectors.ts';
import type { ListedPrice } from '../purchase/types.ts';
import { filterPremiumProducts } from './premiumPlans.ts';
import { addPlans, setAvailableOffers, setFetchAvailableOffersAndPlansStatus } from './state.ts';
import type { RenewalPlan, RenewalProduct } from './types.ts';

/** Gives each product its price, shortest period first. A product without a price is left out. */
const attachProductPrices = (products: RenewalProduct[], prices: ListedPrice[]): RenewalPlan[] =>
  products
    .flatMap(({ productId, month }) => {
      const price = prices.find((listed) => listed.productId === productId);
      return price ? [{ ...price, months: month }] : [];
    })
    .toSorted((first, second) => first.months - second.months);

const startPeriodsLoad = createLoadOrder();

/** Loads the periods for which Premium and each number can be renewed. A failure shows in the status only. */
export const loadAvailableOffersAndPlans =
  (): AppThunk<Promise<void>> =>
  async (dispatch, getState, { plansAndOffersService }) => {
    const country = selectNationalCountryIsoCode(getState());
    const device = {
      locale: selectUserLanguage(getState()),
      simCountryIsoCodes: [country],
      mobileToken: getMobileToken(),
    };
    const numbers = selectCategories(getState()).map(({ virtualPhoneNumber }) => virtualPhoneNumber.number);

    async function fetchPremiumProducts(): Promise<RenewalProduct[]> {
      const { offers } = await plansAndOffersService.fetchAvailableUserOffer();
      return filterPremiumProducts(offers).map(({ offerProductId, month }) => ({ productId: offerProductId, month }));
    }
    async function fetchNumberProducts(number: string) {
      const { plans } = await plansAndOffersService.fetchAvailablePlans({ virtualPhoneNumber: number, ...device });
      return { number, products: plans.at(-1)?.productIds ?? [] };
    }

    const isLatest = startPeriodsLoad();
    dispatch(setFetchAvailableOffersAndPlansStatus(RequestStatus.LOADING));
    try {
      const [premiumProducts, productsOfNumbers] = await Promise.all([
        fetchPremiumProducts(),
        Promise.all(numbers.map(fetchNumberProducts)),
      ]);
      const allProducts = [...premiumProducts, ...productsOfNumbers.flatMap(({ products }) => products)];
      // Numbers of one country share their products, and each is asked for once.
      const { productPrices = [] } = await plansAndOffersService.fetchProductPrices({
        productIds: [...new Set(allProducts.map(({ productId }) => productId))],
        locationCountryCode: country,
      });
      if (!isLatest()) return;

      dispatch(setAvailableOffers(attachProductPrices(premiumProducts, productPrices)));
      for (const { number, products } of productsOfNumbers) {
        dispatch(addPlans({ [number]: attachProductPrices(products, productPrices) }));
      }
      dispatch(setFetchAvailableOffersAndPlansStatus(RequestStatus.SUCCEEDED));
    } catch {
      if (isLatest()) dispatch(setFetchAvailableOffersAndPlansStatus(RequestStatus.FAILED));
    }
  };
