/*
 * Answers the request for playbooks with those of the account.
 */
import type { Requests } from './requests.ts';

export const playbookRequests: Requests = {
  'POST /mobile/playbook/script/list': (_body, { account }) => ({ playbooks: account.playbooks }),
};
