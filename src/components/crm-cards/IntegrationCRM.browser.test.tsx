import type { ReactNode } from 'react';
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { removeCategoryFromStore, setAllCategories } from '#core/categories/state.ts';
import { applyIntegrationsChange } from '#core/contacts/integrations/operations.ts';
import type { IntegrationContactDetails } from '#core/contacts/integrations/types.ts';
import { addSimpleContact } from '#core/contacts/state.ts';
import { testIds } from '#core/testIds.ts';
import { answerLater } from '#testing/answerLater.ts';
import { ownNumber } from '#testing/conversations.ts';
import { renderApp } from '#testing/renderApp.tsx';
import { IntegrationCRM } from './IntegrationCRM.tsx';

const contents = page.getByTestId(testIds.integrationCrmCardContent);
const answerWith = (contactDetailsData: IntegrationContactDetails) => vi.fn().mockResolvedValue({ contactDetailsData });

async function renderCards(cards: ReactNode, fetchContactDetailedSearchInfo = answerWith({}), crms = ['dealbox']) {
  await page.viewport(1000, 900);
  const saveContact = vi.fn().mockResolvedValue({ id: 'ann' });
  const { store } = await renderApp(cards, {
    services: { integrationsService: { fetchContactDetailedSearchInfo }, contactsService: { saveContact } },
  });
  store.dispatch(setAllCategories([ownNumber]));
  store.dispatch(applyIntegrationsChange({ integrationsEnabled: crms.map((name) => ({ name })) }));
  return { store, saveContact };
}

test('of several CRMs only the one whose card is opened is asked, and only once', async () => {
  const fetchDetails = answerWith({
    contactUrl: 'javascript:alert(1)//https://crm.example',
    lastName: '<b>Okafor</b>',
    phones: ['33612345678'],
    customFields: [{ label: 'Seen', fieldName: 'seen', fieldType: 'DATETIME', value: '2024-03-05T14:07:00' }],
  });
  const cards = <IntegrationCRM contactId="ann" phoneNumbers={['+33 6 12 34 56 78']} />;
  await renderCards(cards, fetchDetails, ['salesbook', 'dealbox']);
  const toggle = page.getByRole('button', { name: 'Details from dealbox' });

  await toggle.click();
  await toggle.click();
  await toggle.click();

  expect([...contents.element().children].map(({ textContent }) => textContent)).toEqual([
    'Open in CRMEmpty',
    'Full name<b>Okafor</b>',
    'EmailEmpty',
    'Phone number+33 6 12 34 56 78',
    'CompanyEmpty',
    'Contact ownerEmpty',
    'Seen05/03/24, 14:07',
  ]);
  expect(fetchDetails).toHaveBeenCalledExactlyOnceWith({
    request: { contactPhones: ['33612345678'], integrationName: 'dealbox' },
  });
});

test('the cards of two people without a contact each wait for their own answer', async () => {
  const late = answerLater<object>();
  const fetchDetails = vi.fn().mockResolvedValueOnce({}).mockImplementationOnce(late.request);
  await renderCards(
    <>
      <IntegrationCRM contactId="" phoneNumbers={['+33611111111']} />
      <IntegrationCRM contactId="" phoneNumbers={['+33622222222']} />
    </>,
    fetchDetails,
  );

  await expect.element(contents.first()).toHaveTextContent('Contact not found in your CRM');
  expect(contents.last().element().textContent).toBe('');

  late.answer({ contactDetailsData: { firstName: 'Bruno' } });
  await expect.element(contents.last()).toHaveTextContent('Bruno');
  await expect.element(contents.first()).toHaveTextContent('Contact not found in your CRM');
});

test('a failed request can be made again', async () => {
  const fetchDetails = answerWith({ firstName: 'Ann' }).mockRejectedValueOnce({ code: 'internal.error' });
  await renderCards(<IntegrationCRM contactId="ann" phoneNumbers={[]} />, fetchDetails);
  await expect.element(contents).toHaveTextContent('Contact not found in your CRM');

  await page.getByRole('button', { name: 'Reload' }).click();
  await expect.element(contents).toHaveTextContent('Ann');
});

test('updating a contact from the CRM keeps all that the CRM does not have', async () => {
  const { store, saveContact } = await renderCards(
    <IntegrationCRM contactId="ann" phoneNumbers={[]} isLocalContact />,
    answerWith({ firstName: 'Annabel', companyName: 'Acme', phones: ['+33612345678'], emails: [] }),
  );
  const kept = {
    id: 'ann',
    notes: 'Prefers mornings',
    imageUrl: 'http://127.0.0.1:9/ann.png',
    favorite: true,
    blocked: true,
    emails: [{ email: 'ann@acme.example', type: 'Work' }],
  };
  store.dispatch(addSimpleContact({ ...kept, firstName: 'Ann', phones: [{ number: '0612345678', type: 'Work' }] }));

  const updateButton = page.getByRole('button', { name: 'Update the contact from the CRM' });
  await updateButton.click();
  await expect.element(page.getByRole('dialog', { name: 'Edit contact' })).toHaveTextContent('will be overwritten');
  await page.getByRole('button', { name: 'Save changes' }).click();

  await expect
    .poll(() => saveContact.mock.lastCall?.[0])
    .toMatchObject({
      ...kept,
      firstName: 'Annabel',
      company: 'Acme',
      phones: [{ number: '+33612345678', type: 'Work' }],
    });

  // A contact belongs to one of the user's numbers.
  store.dispatch(removeCategoryFromStore(ownNumber.id));
  await expect.element(updateButton).not.toBeInTheDocument();
});
