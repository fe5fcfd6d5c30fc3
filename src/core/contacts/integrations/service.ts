export const integrationsService = {};
