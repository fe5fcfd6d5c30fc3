import type { SimpleContact } from '#core/contacts/types.ts';

// TODO: the tasks.
export const createTasks = (_contacts: SimpleContact[]): unknown[] => [];
