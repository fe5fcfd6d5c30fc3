import { useNavigate } from 'react-router';
import { afterEach, expect, test, vi } from 'vitest';
import { renderApp } from '#testing/renderApp.tsx';
import { getStartupAnswer } from '#testing/startupAnswers.ts';
import { ApiClient } from '../http/ApiClient.ts';
import { useFetchNecessaryData } from '../startup/useFetchNecessaryData.ts';
import { useAppSelector } from '../store/hooks.ts';
import { selectUserId } from '../user/selectors.ts';
import { useLoginByExchangeCode } from './useLoginByExchangeCode.ts';

afterEach(() => void vi.restoreAllMocks());

/** The service gives each token the user of its name. */
async function answer({ url = '' }) {
  const userId = localStorage.getItem('accessToken');
  if (url.endsWith('login-by-code')) return { accessToken: 'bea' };
  return getStartupAnswer(url, userId ?? '');
}

function Program() {
  useLoginByExchangeCode();
  const { fetchNecessaryDataStatus } = useFetchNecessaryData();
  const userId = useAppSelector(selectUserId);
  const navigate = useNavigate();
  return (
    <button type="button" onClick={() => void navigate('/?ca-token=code')}>
      {fetchNecessaryDataStatus} for {userId}
    </button>
  );
}

test('a code that comes while a user is signed in brings up its own user', async () => {
  for (const key of ['accessToken', 'authKey', 'userDeviceId']) localStorage.setItem(key, 'ann');
  vi.spyOn(ApiClient.prototype, 'request').mockImplementation(answer as never);
  const screen = await renderApp(<Program />);
  await expect.element(screen.getByText('SUCCEEDED for ann')).toBeVisible();

  await screen.getByRole('button').click();

  await expect.element(screen.getByText('SUCCEEDED for bea')).toBeVisible();
});
