import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { renderApp } from '#testing/renderApp.tsx';
import { PaymentSummary } from './PaymentSummary.tsx';

test('the second click of a double click that began on another screen does not pay', async () => {
  const onSubmit = vi.fn();
  await renderApp(
    <PaymentSummary
      price="€24.99"
      submitLabelId="PurchaseCredits.Summary.button_confirm_purchase"
      onSubmit={onSubmit}
      isSubmitButtonDisabled={false}
      isSubmitButtonLoading={false}
    >
      25 credits
    </PaymentSummary>,
  );
  const button = page.getByRole('button', { name: 'Confirm purchase' });

  button.element().dispatchEvent(new MouseEvent('click', { bubbles: true, detail: 2 }));
  expect(onSubmit).not.toHaveBeenCalled();

  await button.dblClick();
  expect(onSubmit).toHaveBeenCalledOnce();
});
