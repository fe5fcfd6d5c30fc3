import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { CreditCard } from './CreditCard.tsx';

const card = {
  last4: '4242',
  expiry: { month: '03', year: '2099' },
  texts: { default: 'Default', expired: 'Expired' },
};

test('a card is chosen by click and by key, and its menu chooses nothing', async () => {
  const onClick = vi.fn();
  const onRemove = vi.fn();
  await render(
    <CreditCard {...card} isSelected onClick={onClick} actions={[{ children: 'Remove card', onClick: onRemove }]} />,
  );

  await page.getByText('•••• •••• •••• 4242').click();
  expect(onClick).toHaveBeenLastCalledWith(true, expect.objectContaining({ type: 'click' }));

  await userEvent.keyboard(' ');
  expect(onClick.mock.lastCall).toEqual([true]);
  expect(onClick).toHaveBeenCalledTimes(2);

  await page.getByRole('button', { name: 'More actions 4242', exact: true }).click();
  await page.getByText('Remove card').click();
  expect(onRemove).toHaveBeenCalledTimes(1);
  expect(onClick).toHaveBeenCalledTimes(2);
});

test('an expired default card says only that it has expired, and every spelling of a brand has its mark', async () => {
  const screen = await render(
    <CreditCard
      {...card}
      expiry={{ month: '01', year: '2020' }}
      cardType="Diners Club  INTERNATIONAL"
      walletType="GOOGLE"
      isDefault
      showDefaultCardLozenge
    />,
  );
  await expect.element(screen.getByTestId('expired-lozenge')).toHaveTextContent('EXPIRED');
  await expect.element(screen.getByTestId('default-lozenge')).not.toBeInTheDocument();
  const marks = [...screen.container.querySelectorAll('img')].map(({ alt }) => alt);
  expect(marks).toEqual(['GOOGLE', 'Diners Club  INTERNATIONAL']);
});
