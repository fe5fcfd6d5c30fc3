import { useEffect, useState } from 'react';
import { useNavigate, useSearchParams } from 'react-router';
import { AppRoute } from '../constants/routes.ts';
import { useAppDispatch } from '../store/hooks.ts';
import { EXCHANGE_CODE_PARAMETER } from './exchangeCodeApi.ts';
import { loginByExchangeCode } from './loginByExchangeCode.ts';

/** Signs in whoever comes from another site of the service, with the code that the address brings. */
export function useLoginByExchangeCode(): { isLoading: boolean } {
  const dispatch = useAppDispatch();
  const navigate = useNavigate();
  const [query, setQuery] = useSearchParams();
  const [isLoading, setIsLoading] = useState(false);
  const code = query.get(EXCHANGE_CODE_PARAMETER);

  useEffect(() => {
    if (!code || isLoading) return;
    setIsLoading(true);
    setQuery(
      (current) => {
        current.delete(EXCHANGE_CODE_PARAMETER);
        return current;
      },
      { replace: true },
    );
    void dispatch(loginByExchangeCode(code)).then((isSignedIn) => {
      if (isSignedIn) void navigate(AppRoute.CALLS);
      setIsLoading(false);
    });
  }, [code, isLoading, dispatch, navigate, setQuery]);

  return { isLoading: isLoading || Boolean(code) };
}
