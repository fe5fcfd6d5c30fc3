// TODO: the playbooks.
export const createPlaybooks = (_origin: string): unknown[] => [];
