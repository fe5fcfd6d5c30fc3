import { useState } from 'react';

/**
 * The one open editor of a tab; `id` tells which of the tab's texts it edits. Saving closes it at once, and a refusal
 * opens it again with what was typed. While another edit is on its way, it neither opens nor saves.
 */
export function useTextEditor(isBusy: boolean, saveText: (text: string, id: string) => Promise<boolean>) {
  const [draft, setDraft] = useState<{ id: string; text: string }>();
  const canSave = !isBusy && Boolean(draft?.text.trim());

  return {
    editedId: draft?.id,
    text: draft?.text ?? '',
    canSave,
    open(id: string, text: string) {
      if (!isBusy) setDraft({ id, text });
    },
    setText: (text: string) => setDraft(draft && { ...draft, text }),
    cancel: () => setDraft(undefined),
    async save() {
      if (!draft || !canSave) return;
      setDraft(undefined);
      if (!(await saveText(draft.text, draft.id))) setDraft(draft);
    },
  };
}

export type TextEditorState = ReturnType<typeof useTextEditor>;
