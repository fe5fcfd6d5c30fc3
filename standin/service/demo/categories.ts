import dayjs from 'dayjs';
import type { AddressSuggestion, KycStatus } from '#core/categories/kycApi.ts';
import { SchedulingType, type TimeRange, WEEK_DAYS, WORK_DAYS } from '#core/categories/schedule.ts';
import type { Category, CategoryColor, CategoryStatistics, VirtualPhoneNumber } from '#core/categories/types.ts';
import { getDayInZone, type StoredSchedule } from '../schedule.ts';
import { daysFromNow } from './times.ts';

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

const createCategory = (
  place: number,
  name: string,
  phoneNumber: Pick<VirtualPhoneNumber, 'number' | 'countryIsoCode'> & Partial<VirtualPhoneNumber>,
): Category => ({
  id: `category-${place}`,
  name,
  color: CATEGORY_COLORS[place - 1]?.color ?? '',
  colorType: CATEGORY_COLORS[place - 1]?.name ?? 'COLOR_TYPE_1',
  active: true,
  callEnabled: true,
  messageEnabled: true,
  voicemailEnabled: true,
  isVisible: true,
  isPrivate: false,
  subscriptionId: `subscription-${place}`,
  source: 'CREDIT_CARD',
  created: daysFromNow(-400 + place * 30),
  virtualPhoneNumber: {
    smsSupported: true,
    mmsSupported: true,
    planStatus: 'SUBSCRIPTION_ACTIVE',
    expirationDate: daysFromNow(place * 9),
    cancellationAllowed: true,
    ...phoneNumber,
  },
});

/** Each account has numbers of its own, so that its user can call the others. */
export const createCategories = (accountPlace: number): Category[] => [
  createCategory(1, 'Accueil', { number: `+${33757590001 + accountPlace * 10}`, countryIsoCode: 'FR' }),
  createCategory(2, 'Bruxelles', {
    number: `+${32460000501 + accountPlace * 10}`,
    countryIsoCode: 'BE',
    mmsSupported: false,
  }),
  createCategory(3, 'London workshop', { number: `+${442079460801 + accountPlace * 10}`, countryIsoCode: 'GB' }),
  {
    ...createCategory(4, 'Salon de Lille', {
      number: `+${33199000801 + accountPlace * 10}`,
      countryIsoCode: 'FR',
      smsSupported: false,
      mmsSupported: false,
      planStatus: 'EXPIRED',
      expirationDate: daysFromNow(-12),
    }),
    active: false,
  },
  {
    ...createCategory(5, 'Permanence', { number: `+${33353010001 + accountPlace * 10}`, countryIsoCode: 'FR' }),
    active: false,
    callEnabled: false,
    messageEnabled: false,
  },
];

type Day = (typeof WEEK_DAYS)[number];

const createSchedule = (
  timeZone: string,
  getHours: (day: Day, isToday: boolean) => TimeRange | undefined,
): StoredSchedule => ({
  enabled: true,
  type: SchedulingType.CUSTOM,
  timeZone,
  schedule: WEEK_DAYS.map((day) => {
    const hours = getHours(day, day === getDayInZone(timeZone).weekday);
    return { day, timeRanges: [{ from: '00:00', until: '00:00', ...hours, enabled: hours !== undefined }] };
  }),
});

/** At any time of day, the workshop in London is open just now, and the emergency line has its day off. */
export const createSchedules = (): Record<string, StoredSchedule> => ({
  'category-3': createSchedule('Europe/London', (day, isToday) => {
    if (isToday) return { from: '00:00', until: '23:59' };
    return WORK_DAYS.includes(day) ? { from: '08:30', until: '17:30' } : undefined;
  }),
  'category-5': createSchedule('Europe/Paris', (_day, isToday) =>
    isToday ? undefined : { from: '08:00', until: '20:00' },
  ),
});

const getDeletionDate = (expirationDate: string) => dayjs(expirationDate).add(30, 'day').toISOString();

/** The number in Brussels has almost used up its messages. */
export const createStatistics = (categories: Category[]): CategoryStatistics[] =>
  categories.map(({ id, virtualPhoneNumber: { planStatus, expirationDate = '' } }, index) => ({
    categoryId: id,
    sms: 500,
    remainingSms: [412, 2, 268, 0][index] ?? 500,
    calls: 1000,
    remainingCalls: [640, 118, 1000, 0][index] ?? 1000,
    date: planStatus === 'EXPIRED' ? getDeletionDate(expirationDate) : expirationDate,
    unlimited: false,
    planDuration: index === 0 ? 12 : 1,
    planStatus,
  }));

export const createAddressCheck = (): KycStatus => ({
  kycRequired: true,
  description: 'France asks for the address of everyone with a number.',
  countriesToValidate: [{ countryIso: 'FR', nextStep: 'ADDRESS_VALIDATION', categoryId: 'category-1' }],
});

export const STREETS: AddressSuggestion[] = [
  { name: '12 rue du Pont-Levant', cityName: 'Lille', postCode: '59000' },
  { name: '12 rue du Pont-Neuf', cityName: 'Nantes', postCode: '44000' },
  { name: '148 avenue des Tilleuls', cityName: 'Lyon', postCode: '69003' },
];

export const createLandline = (accountPlace: number): Category =>
  createCategory(1, 'Standard', {
    number: `+${33199000802 + accountPlace * 10}`,
    countryIsoCode: 'FR',
    smsSupported: false,
    mmsSupported: false,
  });

export function createSpecialCategories(accountPlace: number): Category[] {
  const inFrance = (number: number) => ({ number: `+${number + accountPlace * 10}`, countryIsoCode: 'FR' });
  return [
    { ...createCategory(1, 'Essai', { ...inFrance(33757590001), b2bTrial: true }), messageEnabled: false },
    createCategory(2, 'Anvers', { number: `+${32460000501 + accountPlace * 10}`, countryIsoCode: 'BE' }),
    createCategory(3, 'Service après-vente des menuiseries de Loire-Océan', inFrance(33757590003)),
    createCategory(4, 'Atelier', { ...inFrance(33199000802), smsSupported: false, mmsSupported: false }),
    {
      ...createCategory(5, 'Foire de Nantes', {
        ...inFrance(33757590005),
        planStatus: 'EXPIRED',
        expirationDate: daysFromNow(-31),
      }),
      active: false,
    },
    { ...createCategory(6, 'Direction', inFrance(33757590006)), isPrivate: true },
    createCategory(7, 'Chantier', {
      ...inFrance(33757590007),
      planStatus: 'SUBSCRIPTION_CANCELLED',
      cancellationAllowed: false,
    }),
  ];
}

export const createBusinessCheck = (): KycStatus => ({
  kycRequired: true,
  description: 'Belgium asks for the papers of every business that has a number there.',
  countriesToValidate: [{ countryIso: 'BE', nextStep: 'FINISH_STEP', categoryId: 'category-2' }],
});
