import { EventEmitter } from 'node:events';
import type { WebContents } from 'electron';
import { beforeEach, expect, test } from 'vitest';
import { desk } from '#standin/desktop/desk.ts';
import { installContextMenu } from './contextMenu.ts';

const editFlags = { canCut: false, canCopy: false, canPaste: true, canSelectAll: true };

beforeEach(() => {
  desk.popups = [];
});

test.each([
  {
    place: 'a field',
    isEditable: true,
    selectionText: '',
    entries: ['cut', 'copy', 'paste', 'separator', 'selectAll'],
  },
  { place: 'selected text', isEditable: false, selectionText: 'Ann', entries: ['copy'] },
  { place: 'a selected space', isEditable: false, selectionText: ' \n', entries: undefined },
])('a right click on $place offers $entries', ({ entries, ...params }) => {
  const page = new EventEmitter();
  installContextMenu(page as WebContents);
  page.emit('context-menu', {}, { ...params, editFlags });
  expect(desk.popups.map((menu) => menu.labels)).toEqual(entries ? [entries] : []);
});

test('entries that the field cannot use are grey', () => {
  const page = new EventEmitter();
  installContextMenu(page as WebContents);
  page.emit('context-menu', {}, { isEditable: true, selectionText: '', editFlags });
  const usable = desk.popups[0]?.items.filter(({ enabled }) => enabled).map(({ role }) => role);
  expect(usable).toEqual(['paste', 'selectAll']);
});
