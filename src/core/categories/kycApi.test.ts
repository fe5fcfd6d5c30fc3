import { expect, test, vi } from 'vitest';
import { createAddressCheck } from '#standin/service/demo/categories.ts';
import { Refusal } from '#standin/service/requests.ts';
import { findAccount } from '#standin/service/session.ts';
import { createTestStore } from '#testing/createTestStore.ts';
import { PUSH_HANDLERS } from '../push/pushHandlers.ts';
import { loginUser } from '../session/login.ts';
import { kycApi } from './kycApi.ts';

const service = await vi.hoisted(async () => (await import('#testing/localService.ts')).startLocalService());

test('an address that the service has taken is asked for no more; a refused one still is', async () => {
  const { dispatch, getState } = createTestStore();
  await dispatch(loginUser({ email: 'private@zelvo.example', password: 'Demo-1234' }));
  const { getAutoCompleteAddressStreet, getKycStatusData, saveKYCAddress } = kycApi.endpoints;
  const { countriesToValidate } = await dispatch(getKycStatusData.initiate()).unwrap();
  const { countryIso: countryIsoCode = '', categoryId = '' } = countriesToValidate[0] ?? {};
  const search = { query: 'pont', limit: 10, countryIsoCode };
  const { autocompleteList } = await dispatch(getAutoCompleteAddressStreet.initiate(search)).unwrap();
  const { name: address_line = '', cityName: city = '', postCode: postcode = '' } = autocompleteList[0] ?? {};
  const save = () => dispatch(saveKYCAddress.initiate({ countryIsoCode, categoryId, address_line, city, postcode }));
  const isRequired = () => getKycStatusData.select()(getState()).data?.kycRequired;

  service.interruptions.failNext('POST /mobile/kyc/personal-address/save', new Refusal(500));
  await expect(save().unwrap()).rejects.toMatchObject({ status: 500 });
  expect(isRequired()).toBe(true);

  await save().unwrap();
  await vi.waitFor(() => expect(isRequired()).toBe(false));
});

test('the address that a new number needs is asked for as soon as the number is there', async () => {
  const { dispatch, getState } = createTestStore();
  await dispatch(loginUser({ email: 'new@zelvo.example', password: 'Demo-1234' }));
  const { getKycStatusData } = kycApi.endpoints;
  await dispatch(getKycStatusData.initiate()).unwrap();

  const account = findAccount(service.state, 'new@zelvo.example');
  if (account) account.kyc = createAddressCheck();
  const showNumber = PUSH_HANDLERS.CATEGORY_V3({ createdCategories: account?.categories });
  if (showNumber) dispatch(showNumber);
  await vi.waitFor(() => expect(getKycStatusData.select()(getState()).data?.kycRequired).toBe(true));
});
