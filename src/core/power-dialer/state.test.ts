import { expect, test } from 'vitest';
import { createTestStore } from '#testing/createTestStore.ts';
import {
  addCampaignCall,
  clearCallTagsNotes,
  endCampaignSession,
  setCallDropped,
  setCallTagsNotes,
  setDialledCallTransactionId,
  setDialledProspect,
  setWrapUp,
  startCampaignSession,
} from './state.ts';

const campaign = { campaignId: 'spring', campaignName: 'Spring' };
const prospect = { id: 'jane', phoneNumber: '33612345678', categoryId: 'sales', earlierTransactionIds: [] };

test('what was typed for a prospect is forgotten with the next one only', () => {
  const store = createTestStore();
  const getSession = () => store.getState().powerDialer.session;
  store.dispatch(startCampaignSession(campaign));
  store.dispatch(setDialledProspect(prospect));
  store.dispatch(setCallTagsNotes({ tagIds: ['hot'], notes: 'call back' }));

  store.dispatch(setDialledProspect({ ...prospect, categoryId: 'support' }));
  expect(getSession()).toMatchObject({ callTagIds: ['hot'], callNotes: 'call back' });

  store.dispatch(setDialledProspect({ ...prospect, id: 'john' }));
  expect(getSession()).toMatchObject({ callTagIds: [], callNotes: '' });
});

test('without a session only the campaign of a call is noted, and it outlives the session', () => {
  const store = createTestStore();
  for (const action of [
    setDialledCallTransactionId('t1'),
    setDialledProspect(prospect),
    setWrapUp({ callIdentifier: 'c1', phoneNumber: '33612345678', durationSeconds: 12 }),
    setCallDropped(),
    clearCallTagsNotes(),
  ]) {
    store.dispatch(action);
  }
  expect(store.getState().powerDialer.session).toBeNull();

  store.dispatch(addCampaignCall({ callId: 'c1', campaignId: 'spring', campaignProspectId: 'jane' }));
  store.dispatch(startCampaignSession(campaign));
  store.dispatch(endCampaignSession());
  expect(store.getState().powerDialer).toMatchObject({
    session: null,
    campaignCallsByCallId: { c1: { campaignId: 'spring', campaignProspectId: 'jane' } },
  });
});
