/*
 * Builds the API clients on one shared base address: createApiClient puts its path after a slash,
 * so 'mobile' requests go to API_BASE_URL/mobile.
 */
import { API_BASE_URL } from '../settings.ts';
import { type ApiBaseConfig, ApiClient } from './ApiClient.ts';

export const createApiClient = (path: string, settings?: Partial<ApiBaseConfig>) =>
  new ApiClient(`${API_BASE_URL}/${path}`, settings);

/** Only the request cache uses this client. */
export const rootApiClient = new ApiClient(API_BASE_URL);
export const mobileApiClient = createApiClient('mobile');
export const purchaseApiClient = createApiClient('mobile/purchase');
