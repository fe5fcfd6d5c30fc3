import { api } from '../http/api.ts';
import { unlessRefused } from '../http/lostAnswer.ts';
import { schemaOf } from '../http/readAnswer.ts';
import { asBoolean, asText, listOf, oneOf, recordOf, required, withDefault } from '../readers.ts';

/** What the user still has to do for the numbers of a country. */
export const KycStep = {
  /** Confirm a personal address. */
  ADDRESS_VALIDATION: 'ADDRESS_VALIDATION',
  /** Complete the verification of the business; until then its numbers neither call nor send messages. */
  FINISH_STEP: 'FINISH_STEP',
} as const;
export type KycStep = (typeof KycStep)[keyof typeof KycStep];

export type KycCountry = { countryIso?: string; nextStep: KycStep; categoryId: string };

/** How far the identity check of the account is. */
export type KycStatus = { kycRequired: boolean; description: string; countriesToValidate: KycCountry[] };

export type AddressSuggestion = { name: string; cityName: string; postCode: string };
export type KycAddressDetail = { fieldName: 'city' | 'postcode' | 'address'; fieldValue: string };

type StreetSearch = { query: string; limit: number; countryIsoCode: string };
export type KycAddress = {
  countryIsoCode: string;
  categoryId: string;
  postcode: string;
  address_line: string;
  city: string;
};

type AddressSuggestions = { autocompleteList: AddressSuggestion[] };
type SavedAddress = { requiredPersonalAddressDetails: KycAddressDetail[] };

const textOrEmpty = withDefault(asText, '');

const readCountry = recordOf<KycCountry>({
  countryIso: asText,
  nextStep: required(oneOf(KycStep)),
  categoryId: textOrEmpty,
});
const readStatus = recordOf<KycStatus>({
  kycRequired: withDefault(asBoolean, false),
  description: textOrEmpty,
  countriesToValidate: withDefault(listOf(readCountry), []),
});

const readSuggestion = recordOf<AddressSuggestion>({ name: textOrEmpty, cityName: textOrEmpty, postCode: textOrEmpty });
const readSuggestions = recordOf<AddressSuggestions>({ autocompleteList: withDefault(listOf(readSuggestion), []) });

const readDetail = recordOf<KycAddressDetail>({
  fieldName: required(oneOf(['city', 'postcode', 'address'])),
  fieldValue: textOrEmpty,
});
const readSavedAddress = recordOf<SavedAddress>({
  requiredPersonalAddressDetails: withDefault(listOf(readDetail), []),
});

export const kycApi = api.injectEndpoints({
  endpoints: (build) => ({
    getKycStatusData: build.query<KycStatus, void>({
      query: () => ({ url: 'mobile/kyc/status', method: 'get' }),
      responseSchema: schemaOf(readStatus),
      providesTags: ['KycStatusData'],
    }),
    getAutoCompleteAddressStreet: build.mutation<AddressSuggestions, StreetSearch>({
      query: (data) => ({ url: 'mobile/kyc/address-autocomplete-street', method: 'post', data }),
      responseSchema: schemaOf(readSuggestions),
    }),
    getKycAddressInfo: build.query<SavedAddress, { categoryId: string }>({
      query: (params) => ({ url: 'mobile/kyc/personal-address/info', method: 'get', params }),
      responseSchema: schemaOf(readSavedAddress),
      providesTags: ['KycPersonalAddress'],
    }),
    saveKYCAddress: build.mutation<unknown, KycAddress>({
      query: (data) => ({ url: 'mobile/kyc/personal-address/save', method: 'post', data }),
      invalidatesTags: (_answer, error) => unlessRefused(error, ['KycPersonalAddress', 'KycStatusData']),
    }),
  }),
});

export const { useGetAutoCompleteAddressStreetMutation, useGetKycAddressInfoQuery, useSaveKYCAddressMutation } = kycApi;
