import type { Category } from '#core/categories/types.ts';

export const createCategories = (): Category[] => [
  {
    id: 'category-1',
    name: 'Reception',
    color: '#4C6FFF',
    colorType: 'COLOR_TYPE_1',
    active: true,
    callEnabled: true,
    messageEnabled: true,
    voicemailEnabled: true,
    isVisible: true,
    created: '2024-03-04T09:00:00Z',
    virtualPhoneNumber: {
      number: '+33757590001',
      countryIsoCode: 'FR',
      smsSupported: true,
      mmsSupported: false,
      planStatus: 'SUBSCRIPTION_ACTIVE',
    },
  },
];
