export const analyticsService = {};
