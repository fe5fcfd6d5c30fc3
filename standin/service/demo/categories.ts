import type { Category, CategoryColor } from '#core/categories/types.ts';

export const CATEGORY_COLORS: CategoryColor[] = [
  { name: 'COLOR_TYPE_1', color: '#3A5ED6' },
  { name: 'COLOR_TYPE_2', color: '#B04A0A' },
  { name: 'COLOR_TYPE_3', color: '#0C7A54' },
  { name: 'COLOR_TYPE_4', color: '#C22F27' },
  { name: 'COLOR_TYPE_5', color: '#8A3DB5' },
  { name: 'COLOR_TYPE_6', color: '#0A7699' },
  { name: 'COLOR_TYPE_7', color: '#B52D7A' },
  { name: 'COLOR_TYPE_EXPIRED', color: '#273348' },
  { name: 'COLOR_TYPE_DISABLED', color: '#9298A2' },
];

export const createCategories = (): Category[] => [
  {
    id: 'category-1',
    name: 'Reception',
    color: '#3A5ED6',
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
