import { asText, listOf, recordOf } from '../../readers.ts';
import type { IntegrationRecord } from './types.ts';

export const readActiveIntegrations = recordOf<{ integrationsEnabled?: IntegrationRecord[] }>({
  integrationsEnabled: listOf(recordOf<IntegrationRecord>({ name: asText, titleLabel: asText, iconUrl: asText })),
});
