/*
 * Produces the script text that gives the page a global wallet client. A payment request opens a
 * sheet and waits for it to close; paying returns the test card's data as a token, and closing it
 * in another way throws.
 */
import { WALLET_CARD_NUMBER } from './testCards.ts';

type PaymentRequest = { transactionInfo: { totalPrice: string; currencyCode: string } };

/** Is sent to the program's page as text, so it can use nothing else of this file. */
function defineWalletClient(cardNumber: string) {
  function showSheet({ transactionInfo }: PaymentRequest): Promise<boolean> {
    const sheet = document.createElement('dialog');
    const button = 'min-width: 100px; padding: 10px; border: 2px solid #273348; border-radius: 8px; text-align: center';
    sheet.ariaLabel = 'Wallet';
    sheet.style.cssText = 'margin: auto; padding: 32px; border: 0; border-radius: 16px; box-shadow: 0 8px 32px #0004';
    sheet.innerHTML = `<form method="dialog" style="display: grid; grid-template-columns: 1fr 1fr; gap: 20px 12px">
      <strong style="grid-column: 1 / -1; font-size: 20px">Wallet</strong>
      <span>Visa •••• ${cardNumber.slice(-4)}</span>
      <output style="text-align: right; font-weight: 600"></output>
      <button style="${button}">Cancel</button>
      <button style="${button}; background: #273348; color: white" value="pay">Pay</button>
    </form>`;
    // Appended as text rather than put into the markup above, so the amount is not parsed as HTML.
    sheet.querySelector('output')?.append(`${transactionInfo.totalPrice} ${transactionInfo.currencyCode}`);
    document.body.append(sheet);
    sheet.showModal();
    return new Promise((resolve) => {
      // Runs however the dialog closes. Only the Pay button sets the value "pay"; Cancel and the
      // Escape key both resolve to false.
      sheet.onclose = () => {
        sheet.remove();
        resolve(sheet.returnValue === 'pay');
      };
    });
  }

  const createWalletClient = () => ({
    canPay: async () => ({ result: true }),
    async requestPayment(request: PaymentRequest) {
      if (!(await showSheet(request))) throw new DOMException('The user closed the sheet', 'AbortError');
      // The token is the card itself as JSON, expiring in December three years ahead: in 2030 it
      // would say 2033.
      const token = JSON.stringify({ number: cardNumber, expiryMonth: 12, expiryYear: new Date().getFullYear() + 3 });
      return { paymentMethodData: { tokenizationData: { token } } };
    },
  });
  Object.assign(globalThis, { createWalletClient });
}

/**
 * The number is written into the text as an argument, because the import does not exist in the
 * page.
 */
export const WALLET_SCRIPT = `(${defineWalletClient})('${WALLET_CARD_NUMBER}');`;
