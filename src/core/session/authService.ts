import { mobileApiClient } from '../http/clients.ts';

export const authService = {
  logout: () => mobileApiClient.post('/logout', {}),
};
