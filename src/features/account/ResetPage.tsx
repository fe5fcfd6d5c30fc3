import { useEffect } from 'react';
import { hardReset } from '#core/session/hardReset.ts';
import { isLoggedIn } from '#core/session/isLoggedIn.ts';
import { logoutUser } from '#core/session/logout.ts';
import { useAppDispatch } from '#core/store/hooks.ts';
import { Loading } from '#ui/loading/Loading.tsx';

/** The last resort: signs the user out, and clears all that this installation has stored. */
export default function ResetPage() {
  const dispatch = useAppDispatch();
  useEffect(() => {
    const logout = isLoggedIn() ? dispatch(logoutUser()) : Promise.resolve();
    // It must help also when the service does not answer.
    void logout.catch(() => {}).then(hardReset);
  }, [dispatch]);
  return <Loading />;
}
