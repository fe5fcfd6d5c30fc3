/*
 * Builds the path of a playbook's own page from its id.
 */
import { generatePath } from 'react-router';
import { AppRoute } from '#core/constants/routes.ts';

export const getPlaybookPath = (id: string) => generatePath(AppRoute.PLAYBOOK_DETAIL, { id });
