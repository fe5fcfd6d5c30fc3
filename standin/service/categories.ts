import { CATEGORY_COLORS } from './demo/categories.ts';
import type { Requests } from './requests.ts';

export const categoryRequests: Requests = {
  'GET /mobile/v3/get-categories': (_query, { account }) => ({ categories: account.categories }),
  'GET /mobile/authenticated/category/get-color-names': () => ({
    colorNames: CATEGORY_COLORS,
    colorPicker: CATEGORY_COLORS.slice(0, 7).map(({ name }) => name),
  }),
  'GET /mobile/authenticated/category/v2/schedule': () => ({ enabled: false, type: 'CUSTOM', schedule: [] }),
  'GET /mobile/kyc/status': () => ({ kycRequired: false, description: '', countriesToValidate: [] }),
};
