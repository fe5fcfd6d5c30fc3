/*
 * Serves the phone numbers' categories, their schedules and the address checks that belong to
 * them. Changes to a category pass through changeCategory, which updates the stored record and
 * pushes it to the devices. Schedules are stored apart from the categories, by category id, and
 * getSchedule turns a stored one into what clients see. Saving a schedule therefore updates both
 * places.
 */
import type { KycAddress } from '#core/categories/kycApi.ts';
import { type CategorySchedule, SchedulingType } from '#core/categories/schedule.ts';
import type { CategorySwitches } from '#core/categories/service.ts';
import type { Category } from '#core/categories/types.ts';
import { CATEGORY_COLORS, STREETS } from './demo/categories.ts';
import { findRecord } from './records.ts';
import type { Context, Requests } from './requests.ts';
import { findNextSwitch, type StoredSchedule } from './schedule.ts';

/**
 * Changes the stored record in place and pushes the whole category, not just the changes. A key
 * that is present with the value undefined overwrites the stored value too.
 */
export function changeCategory({ account, push }: Context, categoryId: string, changes: Partial<Category>) {
  const category = Object.assign(findRecord(account.categories, categoryId), changes);
  push('CATEGORY_CHANGE_V3', { category });
}

/**
 * Stands in for a category without a stored schedule, and supplies the fields that a first save
 * leaves out.
 */
const NO_SCHEDULE: StoredSchedule = { enabled: false, type: SchedulingType.CUSTOM, schedule: [], timeZone: 'UTC' };

/**
 * Works out the next switch at each call instead of storing it. The time zone is needed for that
 * but is left out of the result.
 */
const getSchedule = ({ schedules }: Context['account'], categoryId: string): CategorySchedule => {
  const stored = schedules[categoryId] ?? NO_SCHEDULE;
  return { enabled: stored.enabled, type: stored.type, schedule: stored.schedule, next: findNextSwitch(stored) };
};

const SCHEDULE_PATH = '/mobile/authenticated/category/v2/schedule';

export const categoryRequests: Requests = {
  'GET /mobile/v3/get-categories': (_query, { account }) => ({
    categories: account.categories.map((category) => {
      // Computed for each answer, and placed after the spread below so that it wins over the
      // scheduling that an earlier save left on the category.
      const { enabled, next } = getSchedule(account, category.id);
      return { ...category, scheduling: { enabled, next } };
    }),
  }),
  'GET /mobile/authenticated/category/get-color-names': () => ({
    colorNames: CATEGORY_COLORS,
    colorPicker: CATEGORY_COLORS.slice(0, 7).map(({ name }) => name),
  }),

  'POST /mobile/switch-category-status': (
    { categoryId, enable, callEnable, messageEnable, voicemailEnable }: CategorySwitches,
    context,
  ) =>
    changeCategory(context, categoryId, {
      active: enable,
      callEnabled: callEnable,
      messageEnabled: messageEnable,
      voicemailEnabled: voicemailEnable,
    }),
  'POST /mobile/update-category': ({ id, color, name }: Pick<Category, 'id' | 'color' | 'name'>, context) =>
    changeCategory(context, id, { color, name }),
  'POST /mobile/update-category-core': (
    { categoryId, color, colorType, name }: Pick<Category, 'color' | 'colorType' | 'name'> & { categoryId: string },
    context,
  ) => changeCategory(context, categoryId, { color, colorType, name }),

  'POST /mobile/delete-category': ({ categoryId }: { categoryId: string }, { account, push }) => {
    // Removing a category also removes its calls, conversations and voicemails, so none of these
    // lists refers to a number that is gone. The push comes last, when the account is already in
    // its new state.
    const deleted = findRecord(account.categories, categoryId);
    account.categories = account.categories.filter((category) => category !== deleted);
    account.callLogs = account.callLogs.filter((callLog) => callLog.categoryId !== categoryId);
    account.conversations = account.conversations.filter((conversation) => conversation.categoryId !== categoryId);
    account.voicemails = account.voicemails.filter((voicemail) => voicemail.categoryId !== categoryId);
    push('CATEGORY_DELETE', { deletedCategories: [categoryId] });
  },

  [`GET ${SCHEDULE_PATH}`]: ({ categoryId }: { categoryId: string }, { account }) => getSchedule(account, categoryId),
  [`POST ${SCHEDULE_PATH}`]: (
    { categoryId, ...changes }: { categoryId: string } & Partial<CategorySchedule>,
    context,
  ) => {
    const { account, session } = context;
    // Later parts win: defaults, then what is stored, then the request. A request with just
    // enabled: true thus keeps the stored hours and their time zone.
    const stored = { ...NO_SCHEDULE, ...account.schedules[categoryId], ...changes };
    // The hours are meant in the time zone of the device that set them, so the zone changes only
    // along with them. Switching the schedule on from a device elsewhere does not move the hours.
    // An empty zone falls back to UTC.
    if (changes.schedule) stored.timeZone = session.device.timeZone || NO_SCHEDULE.timeZone;
    account.schedules[categoryId] = stored;
    // Has to follow the assignment above, because getSchedule reads from the account.
    const schedule = getSchedule(account, categoryId);
    // Copies the new state onto the category, which also sends it to the user's devices.
    changeCategory(context, categoryId, { scheduling: { enabled: schedule.enabled, next: schedule.next } });
    return schedule;
  },

  'GET /mobile/kyc/status': (_query, { account }) => account.kyc,
  'POST /mobile/kyc/address-autocomplete-street': ({ query, limit }: { query: string; limit: number }) => ({
    autocompleteList: STREETS.filter(({ name }) => name.toLowerCase().includes(query.toLowerCase())).slice(0, limit),
  }),
  'GET /mobile/kyc/personal-address/info': ({ categoryId }: { categoryId: string }, { account }) => {
    // Undefined until an address is saved for this number; the fields are then sent empty.
    const saved = account.addresses[categoryId];
    return {
      requiredPersonalAddressDetails: [
        { fieldName: 'address', fieldValue: saved?.address_line ?? '' },
        { fieldName: 'postcode', fieldValue: saved?.postcode ?? '' },
        { fieldName: 'city', fieldValue: saved?.city ?? '' },
      ],
    };
  },
  'POST /mobile/kyc/personal-address/save': (address: KycAddress, { account }) => {
    const { categoryId } = address;
    account.addresses[categoryId] = address;
    // Drops the entries of this number alone. With two numbers to validate, the first save leaves
    // one entry and kycRequired stays true; the second empties the list and makes it false.
    const countriesToValidate = account.kyc.countriesToValidate.filter((country) => country.categoryId !== categoryId);
    account.kyc = { ...account.kyc, kycRequired: countriesToValidate.length > 0, countriesToValidate };
  },

  'POST /mobile/greetings/forward/list': (_body, { account }) => ({
    content: account.categories
      .slice(0, 1)
      .map(({ virtualPhoneNumber }) => ({ phoneNumber: virtualPhoneNumber.number })),
  }),
};
