import { type ContextMenuParams, Menu, type MenuItemConstructorOptions, type WebContents } from 'electron';

function getEntries({ isEditable, editFlags, selectionText }: ContextMenuParams): MenuItemConstructorOptions[] {
  if (!isEditable) return selectionText.trim() ? [{ role: 'copy' }] : [];
  return [
    { role: 'cut', enabled: editFlags.canCut },
    { role: 'copy', enabled: editFlags.canCopy },
    { role: 'paste', enabled: editFlags.canPaste },
    { type: 'separator' },
    { role: 'selectAll', enabled: editFlags.canSelectAll },
  ];
}

export function installContextMenu(page: WebContents): void {
  page.on('context-menu', (_event, params) => {
    const entries = getEntries(params);
    if (entries.length > 0) Menu.buildFromTemplate(entries).popup();
  });
}
