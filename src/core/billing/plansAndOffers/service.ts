export const plansAndOffersService = {};
