/*
 * Walks through the ways into and out of the program: passwords, second factors, recovery, the bot
 * check, forced log-outs and the reset. The tests share one page and one account and depend on
 * their order, since most of them start from the login screen or the signed-in user that the one
 * before left behind. They steer the service by changing its state directly, and read its mails
 * and received requests to see what the program did.
 */
import { expect, test } from 'vitest';
import { Refusal } from '#standin/service/requests.ts';
import { startProgram } from './startProgram.ts';
import { stepsOn } from './steps.ts';

const { page, load, service } = await startProgram();
const { state, interruptions, received } = service;
const [account] = state.accounts;
if (!account) throw new Error('The service has no account');
account.announcements = [];
const { user } = account;

const emails: string[] = [];
// Keeps the text of each mail instead of sending it. The list is never emptied, so counts include
// the mails of earlier tests.
state.sendEmail = ({ text }) => void emails.push(text);

const { press, toast, seeTitle, submitLogin, logOut } = stepsOn(page);

const seeUser = () => page.getByRole('button', { name: user.firstName }).waitFor();
/**
 * The defaults are read at each call, so a password that has changed on the account since the last
 * login is picked up.
 */
const signIn = ({ email = user.email, password = account.password } = {}) => submitLogin(email, password);

test('a wrong password is explained, and the right one leads to where the user wanted to go', async () => {
  await load('/contacts?from=link');
  await signIn({ password: 'wrong' });
  await toast('Your login details were incorrect').waitFor();

  await signIn();
  await seeTitle('Contacts');
  // The query has to survive the refused login as well as the successful one.
  expect(page.url()).toMatch(/\/contacts\?from=link$/);
  await logOut(user);
});

test('after a log-out the next login begins at the calls, since that user may lack the last page', async () => {
  await load('/tasks');
  await signIn();
  await seeTitle('Tasks');
  await logOut(user);

  // There is no `load` in between: a remembered "/tasks" would show here as the title "Tasks".
  await signIn();
  await seeTitle('Calls');
  await logOut(user);
});

test('a blocked user reads why the login fails', async () => {
  // The credentials sent are right, so the message can come only from this refusal. The form stays
  // open, and the next test fills it again.
  interruptions.failNext('POST /mobile/anonymous/onboarding/v2/login', new Refusal(423, 'user-blocked'));
  await signIn();
  await toast('The user is blocked').waitFor();
});

test('a second factor: the code from the e-mail, and another one once the wait is over', async () => {
  account.secondFactor = { methods: ['EMAIL'], code: '', recoveryCodes: ['unused'], resendInSeconds: 2 };
  await signIn();
  // A name given as text matches any part of the button's name, so this finds "00:02" as well as
  // "00:01".
  await page.getByRole('button', { name: 'Resend in 00:0' }).waitFor();
  await press('Resend code');
  // One mail came with the login and one with the resend.
  await expect.poll(() => emails).toHaveLength(2);

  await page.keyboard.type('000000');
  await press('Verify code');
  await page.getByText('The code is invalid').waitFor();

  // Read only now, after the second mail, because the service sets the code. Nothing is clicked or
  // emptied before typing, so the focus must be back in a field that takes a fresh code.
  await page.keyboard.type(account.secondFactor.code);
  await press('Verify code');
  await logOut(user);
});

test('the last backup code leads to where the user wanted to go, and the program gives new ones', async () => {
  account.secondFactor = { methods: ['EMAIL'], code: '', recoveryCodes: ['abcd-1234-efgh'] };
  await load('/contacts');
  await signIn();
  await press('Use backup code');
  // The account holds the code in small letters; typing capitals checks that case makes no
  // difference.
  await page.getByPlaceholder('XXXX-XXXX-XXXX').fill('ABCD-1234-EFGH');
  await press('Verify code');

  await press('Generate new codes');
  await page.getByRole('textbox', { name: 'Password' }).fill(account.password);
  await press('Generate new backup codes');
  // This counts on the used code being gone from the list. If it were still there, the wait would
  // end before new codes exist.
  await expect.poll(() => account.secondFactor.recoveryCodes).not.toEqual([]);
  await page.getByText(account.secondFactor.recoveryCodes[0] ?? 'no code').waitFor();
  await press('Close');
  await seeTitle('Contacts');
  // Later tests sign in with the password alone, so the second factor has to go.
  account.secondFactor = { methods: [], code: '', recoveryCodes: [] };
  await logOut(user);
});

test('a forgotten password gives way to a new one', async () => {
  await page.getByLabel('Email address').fill(user.email);
  await press('Password recovery');
  await press('Reset password');
  await seeTitle('Check your email');

  // Takes what follows the first colon and blank in the newest mail. The colon inside a web
  // address has no blank after it, so the link stays whole.
  await load(emails.at(-1)?.split(': ')[1]);
  await page.getByLabel('New password', { exact: true }).fill('Better-5678');
  await page.getByLabel('Repeat new password').fill('Better-5678');
  await press('Change password');
  await press('Done! Log in now');
  await signIn({ password: 'Better-5678' });
  await logOut(user);
});

test('where the service asks for it, the device passes the bot check first', async () => {
  state.isCaptchaRequired = true;
  await load();
  // Has to follow `load`, which would wipe anything put on `window`. `ready` calls back at once
  // and `execute` gives a fixed token, which the request below must carry.
  await page.evaluate(() => {
    const execute = async () => 'a person is here';
    Object.assign(window, { grecaptcha: { enterprise: { ready: (onReady: () => void) => onReady(), execute } } });
  });
  await signIn();
  await seeUser();
  expect(received).toContainEqual({
    name: 'POST /mobile/auth/anonymous/captcha/verify-and-register-token',
    body: expect.objectContaining({ recaptchaToken: 'a person is here' }),
  });
  state.isCaptchaRequired = false;
});

test('the link in an e-mail takes its reader off the list, whoever is signed in', async () => {
  await load('/email-unsubscribe?token=letter');
  await seeTitle('Unsubscribed successfully');
  // Without a path this loads the same address again, so the same token is used a second time.
  await load();
  await seeTitle('Already Unsubscribed');
  await load('/email-unsubscribe?token=expired');
  await seeTitle('Unsubscription Link Expired');
  await page.getByRole('link', { name: 'Zelvo Zivoduzu' }).click();
  await seeUser();
});

test('after a forced log-out another user finds nothing of the last one', async () => {
  // Makes sure that the first user has a number at "Messages"; otherwise its absence at the end
  // would prove nothing.
  await page.getByRole('link', { name: 'Messages' }).getByText(/\d/).waitFor();
  account.pushes.add('FORCE_LOG_OUT', {});
  await seeTitle('Log in to Zelvo Zivoduzu');

  await signIn({ email: 'new@zelvo.example', password: 'Demo-1234' });
  // Looks for the first account's name, which this user's button must bear too. It tells that
  // someone is signed in, not who.
  await seeUser();
  // With `exact`, a number left beside "Messages" would change the link's name and fail the match.
  await page.getByRole('link', { name: 'Messages', exact: true }).waitFor();
});

test('the reset signs out and makes the program as new', async () => {
  await page.evaluate(() => localStorage.setItem('locale', 'FR'));
  // Forgets the log-outs of earlier tests, so that the one found below comes from the reset. The
  // English title shows that the stored "FR" is gone as well.
  received.length = 0;
  await load('/reset');
  await seeTitle('Log in to Zelvo Zivoduzu');
  expect(received.map(({ name }) => name)).toContain('POST /mobile/logout');
});

test('the program speaks French from the first screen to the last', async () => {
  account.secondFactor = { methods: ['EMAIL'], code: '', recoveryCodes: ['unused'] };
  await press('Français');
  await seeTitle('Connectez-vous à Zelvo Zivoduzu');
  // Pressed with the fields still empty, to bring up the message in French.
  await press('Continuer');
  await page.getByText('Le champ Mot de passe ne peut pas être vide').waitFor();
  await page.getByLabel('Adresse e-mail').fill(user.email);
  await page.getByRole('textbox', { name: 'Mot de passe' }).fill(account.password);
  await press('Continuer');
  await seeTitle('Authentification à deux facteurs');
  await page.keyboard.type(account.secondFactor.code);
  await press('Vérifier le code');
  await seeTitle('Appels');
  // `logOut` looks for English words, so its steps are spelled out here.
  await press(user.firstName);
  await page.getByRole('menuitem', { name: 'Se déconnecter' }).click();
  await seeTitle('Connectez-vous à Zelvo Zivoduzu');
});
