import { useEffect, useLayoutEffect, useState } from 'react';
import { resumeNewThreadDraft } from '#core/messages/new-thread/operations.ts';
import { selectNewThreadDrafts } from '#core/messages/new-thread/selectors.ts';
import { removeNewThreadDraft } from '#core/messages/new-thread/state.ts';
import { ModalId, type ModalProps } from '#core/modals/modalIds.ts';
import { listenToDismissal } from '#core/modals/modalStackStore.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';

/** The draft that the dialog shows. Only the user's own way out discards it: `discard`, Escape, or a click beside it. */
export function useNewThreadDraft({ phoneNumbers, categoryId }: ModalProps['NEW_THREAD']) {
  const dispatch = useAppDispatch();
  const [draftId, setDraftId] = useState('');
  const draft = useAppSelector(
    (state) => selectNewThreadDrafts(state).find(({ id }) => id === draftId),
    // The dialog goes on showing a removed draft while it fades out.
    (shown, next) => next === shown || next === undefined,
  );

  useLayoutEffect(() => {
    setDraftId(dispatch(resumeNewThreadDraft({ phoneNumbers, categoryId })));
  }, [dispatch, phoneNumbers, categoryId]);

  useEffect(
    () => listenToDismissal(ModalId.NEW_THREAD, () => dispatch(removeNewThreadDraft(draftId))),
    [dispatch, draftId],
  );

  return { draft, discard: () => dispatch(removeNewThreadDraft(draftId)) };
}
