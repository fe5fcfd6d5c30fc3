export const purchaseService = {};
