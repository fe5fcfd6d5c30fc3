import { lazy, Suspense, useEffect, useState } from 'react';
import type { Playbook } from '#core/playbooks/api.ts';
import { closeSipPopup } from '#core/sip/actions.ts';
import { selectIsPlaybooksPopupOpen } from '#core/sip/selectors.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { useCallPlaybooks } from './useCallPlaybooks.ts';

// The panel is loaded on demand, because it brings the HTML sanitiser, which most calls never need.
const PlaybooksPanel = lazy(() => import('./PlaybooksPanel.tsx'));

/** Stays mounted while any call goes on, and remembers the chosen playbook until then. */
export function PlaybooksPopup() {
  const dispatch = useAppDispatch();
  const isOpen = useAppSelector(selectIsPlaybooksPopupOpen);
  const { playbooks } = useCallPlaybooks(isOpen);
  const [chosen, setChosen] = useState<Playbook>();
  useEffect(() => () => void dispatch(closeSipPopup()), [dispatch]);

  return (
    isOpen &&
    playbooks.length > 0 && (
      <Suspense>
        <PlaybooksPanel
          playbooks={playbooks}
          chosen={chosen}
          onChoose={setChosen}
          onClose={() => dispatch(closeSipPopup())}
        />
      </Suspense>
    )
  );
}
