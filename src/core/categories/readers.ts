import { Weekday } from '#ui/scheduling/scheduling.ts';
import { ProductSource } from '../billing/plans-and-offers/types.ts';
import {
  asBoolean,
  asId,
  asText,
  asTime,
  changesOf,
  type Fields,
  fieldOf,
  listOf,
  oneOf,
  type Reader,
  recordOf,
  required,
  withDefault,
} from '../readers.ts';
import { type CategorySchedule, type ScheduleDay, SchedulingType } from './schedule.ts';
import {
  type Category,
  type CategoryColor,
  CategoryColorType,
  PlanStatus,
  type ScheduledSwitch,
  type VirtualPhoneNumber,
} from './types.ts';

const PHONE_NUMBER_FIELDS: Fields<VirtualPhoneNumber> = {
  number: required(asId),
  countryIsoCode: withDefault(asText, ''),
  smsSupported: withDefault(asBoolean, false),
  mmsSupported: withDefault(asBoolean, false),
  expirationDate: asTime,
  planStatus: withDefault(oneOf(PlanStatus), PlanStatus.SUBSCRIPTION_ACTIVE),
  b2bTrial: asBoolean,
  cancellationAllowed: asBoolean,
};

const readScheduledSwitch = recordOf<ScheduledSwitch>({ at: required(asTime), action: required(oneOf(['ON', 'OFF'])) });

const CATEGORY_FIELDS: Fields<Omit<Category, 'isLoading'>> = {
  id: required(asId),
  name: withDefault(asText, ''),
  color: withDefault(asText, ''),
  colorType: withDefault(oneOf(CategoryColorType), CategoryColorType.COLOR_TYPE_1),
  active: withDefault(asBoolean, false),
  callEnabled: withDefault(asBoolean, false),
  messageEnabled: withDefault(asBoolean, false),
  voicemailEnabled: withDefault(asBoolean, false),
  isVisible: withDefault(asBoolean, true),
  isPrivate: asBoolean,
  subscriptionId: asText,
  source: oneOf(ProductSource),
  scheduling: recordOf<NonNullable<Category['scheduling']>>({
    enabled: required(asBoolean),
    next: readScheduledSwitch,
  }),
  created: asTime,
  virtualPhoneNumber: required(recordOf(PHONE_NUMBER_FIELDS)),
};

export const readCategory: Reader<Category> = recordOf(CATEGORY_FIELDS);

const readChanges = changesOf(CATEGORY_FIELDS);
const readPhoneNumberChanges = fieldOf('virtualPhoneNumber', changesOf(PHONE_NUMBER_FIELDS));

/** Reads a known number again. What the record lacks stays as it is, also inside its phone number. */
export const readChangedCategory = (known: Category, record: unknown): Category => ({
  ...known,
  ...readChanges(record),
  virtualPhoneNumber: { ...known.virtualPhoneNumber, ...readPhoneNumberChanges(record) },
});

const readColor = recordOf<CategoryColor>({ name: required(oneOf(CategoryColorType)), color: required(asId) });

export const readColorTable = recordOf<{ colorNames: CategoryColor[]; colorPicker: CategoryColorType[] }>({
  colorNames: required(listOf(readColor)),
  colorPicker: withDefault(listOf(oneOf(CategoryColorType)), []),
});

const asClockTime: Reader<string> = (value) => asText(value)?.match(/^\d\d:\d\d/)?.[0];

const readTimeRange = recordOf<ScheduleDay['timeRanges'][number]>({
  from: required(asClockTime),
  until: required(asClockTime),
  enabled: withDefault(asBoolean, true),
});

const readScheduleDay = recordOf<ScheduleDay>({
  day: oneOf(Weekday),
  timeRanges: withDefault(listOf(readTimeRange), []),
});

export const readSchedule = recordOf<CategorySchedule>({
  enabled: required(asBoolean),
  next: readScheduledSwitch,
  type: withDefault(oneOf(SchedulingType), SchedulingType.CUSTOM),
  schedule: withDefault(listOf(readScheduleDay), []),
});
