import { afterEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { kycApi } from '#core/categories/kycApi.ts';
import { selectKycAddressValidationCountry, selectNeedsKycAddressValidation } from '#core/categories/kycSelectors.ts';
import { ApiClient } from '#core/http/ApiClient.ts';
import { ModalInstanceContext } from '#core/modals/ModalInstance.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { answerLater } from '#testing/answerLater.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { ToastNotificationContainer } from '#ui/toast/ToastNotificationContainer.tsx';
import { toastNotifications } from '#ui/toast/toastNotifications.ts';
import ModalConfirmAddress from '../ModalConfirmAddress.tsx';

afterEach(() => {
  vi.restoreAllMocks();
  toastNotifications.reset();
});

const FRENCH_NUMBER = { countryIso: 'fr', categoryId: 'office' };
const SPANISH_NUMBER = { countryIso: 'es', categoryId: 'shop' };
const SAVED = [
  { fieldName: 'address', fieldValue: '1 rue Haute' },
  { fieldName: 'city', fieldValue: 'Lille' },
  { fieldName: 'postcode', fieldValue: '59000' },
];
const CHOOSE_FROM_LIST = 'Please, select an address from the list to continue.';

const DialogOnceNeeded = () => useAppSelector(selectNeedsKycAddressValidation) && <ModalConfirmAddress />;

async function renderDialog(savedDetails: unknown) {
  const [search, save, close] = [vi.fn(), vi.fn(), vi.fn()];
  search.mockResolvedValue({});
  vi.spyOn(ApiClient.prototype, 'request').mockImplementation(async ({ url = '', data }) => {
    if (url.endsWith('status')) {
      const number = save.mock.calls.length > 0 ? SPANISH_NUMBER : FRENCH_NUMBER;
      return { countriesToValidate: [{ ...number, nextStep: 'ADDRESS_VALIDATION' }] };
    }
    if (url.endsWith('info')) return { requiredPersonalAddressDetails: savedDetails };
    return url.endsWith('save') ? save(data) : search(data);
  });
  const { store } = await renderApp(
    <ModalInstanceContext
      value={{ modalId: 'CONFIRM_ADDRESS', position: { current: 1, total: 1 }, isTop: true, close }}
    >
      <DialogOnceNeeded />
      <ToastNotificationContainer />
    </ModalInstanceContext>,
  );
  await store.dispatch(kycApi.endpoints.getKycStatusData.initiate());
  await expect.element(field).toHaveFocus();
  return { store, search, save, close };
}

const field = page.getByRole('combobox', { name: 'Postal address' });
const checkbox = page.getByRole('checkbox');
const confirm = () => page.getByRole('button', { name: 'Confirm address' }).click();

test('a saved address needs only the tick, and stays with its number when the answer to saving is lost', async () => {
  const { store, save, close } = await renderDialog(SAVED);
  await expect.element(page.getByText('France').first()).toBeVisible();
  await confirm();
  await expect.element(checkbox).toHaveAttribute('aria-invalid', 'true');
  expect(save).not.toHaveBeenCalled();

  save.mockRejectedValueOnce({ code: 'unknown_error', description: 'Try again later' }).mockResolvedValue({});
  await checkbox.click();
  await confirm();
  await expect.element(page.getByText('Try again later')).toBeVisible();
  await vi.waitFor(() => expect(selectKycAddressValidationCountry(store.getState())).toMatchObject(SPANISH_NUMBER));
  await expect.element(field).toHaveValue('1 rue Haute, Lille, 59000');
  expect(close).not.toHaveBeenCalled();

  await confirm();
  await vi.waitFor(() => expect(close).toHaveBeenCalledOnce());
  expect(save).toHaveBeenLastCalledWith({
    countryIsoCode: 'fr',
    categoryId: 'office',
    address_line: '1 rue Haute',
    postcode: '59000',
    city: 'Lille',
  });
});

test.each([
  { change: 'a key', make: () => userEvent.keyboard('x'), message: CHOOSE_FROM_LIST },
  {
    change: 'the clear button',
    make: () => page.getByRole('button', { name: 'Clear' }).click(),
    message: 'This field is required',
  },
])('$change empties the choice at once', async ({ make, message }) => {
  const { save } = await renderDialog(SAVED);
  await checkbox.click();
  await field.click();
  await make();
  await confirm();
  await expect.element(page.getByText(message)).toBeVisible();
  expect(save).not.toHaveBeenCalled();
});

test('only the last search counts, and a suggestion that lacks a part is refused with a message', async () => {
  const { search, save } = await renderDialog('damaged');
  const first = answerLater();
  search
    .mockImplementationOnce(first.request)
    .mockResolvedValue({ autocompleteList: [7, { name: 'Rue Basse', cityName: 'Lille' }] });
  await field.fill('Rue');
  await vi.waitFor(() => expect(search).toHaveBeenCalledOnce());
  await field.fill('Rue B');
  await expect.element(page.getByRole('option')).toHaveTextContent('Rue Basse');
  first.answer({ autocompleteList: [{ name: 'Rue Haute', cityName: 'Lille', postCode: '59000' }] });

  await userEvent.keyboard('{ArrowDown}{Enter}');
  await expect.element(field).toHaveValue('Rue Basse, Lille, ');
  await checkbox.click();
  await confirm();
  await expect.element(page.getByText(CHOOSE_FROM_LIST)).toBeVisible();
  expect(save).not.toHaveBeenCalled();
});
