import { showSuccessToast } from '#ui/toast/toastNotifications.ts';
import { AnalyticsEvent } from '../analytics/events.ts';
import { buildDataLayerVariables } from '../analytics/pageVariables.ts';
import { selectCallLogsByCategory } from '../calls/selectors.ts';
import { removeCallLogsFromStore } from '../calls/state.ts';
import { selectSimpleContacts } from '../contacts/selectors.ts';
import { setSimpleContacts } from '../contacts/state.ts';
import { handleApiError } from '../http/handleApiError.ts';
import { awaitChange } from '../http/lostAnswer.ts';
import { translate } from '../intl.ts';
import { selectThreadsByCategory } from '../messages/threads/selectors.ts';
import { removeThreadsFromStore } from '../messages/threads/state.ts';
import { selectVoicemailsByCategory } from '../messages/voicemails/selectors.ts';
import { removeVoicemailsFromStore } from '../messages/voicemails/state.ts';
import type { AppThunk } from '../store/types.ts';
import { selectCategoriesById, selectCategoryCountryIsoCode } from './selectors.ts';
import { removeCategoryFromStore } from './state.ts';

/** The contacts stay; they belong to no number from now on. */
const detachContacts =
  (categoryIds: string[]): AppThunk =>
  (dispatch, getState) => {
    const contacts = selectSimpleContacts(getState());
    const belongs = ({ categoryId = '' }: { categoryId?: string }) => categoryIds.includes(categoryId);
    if (!contacts.some(belongs)) return;
    dispatch(
      setSimpleContacts(contacts.map((contact) => (belongs(contact) ? { ...contact, categoryId: '' } : contact))),
    );
  };

/** Takes numbers out of the store with their calls, conversations and voicemails. */
export const removeCategoriesFromStore =
  ({ categoryIds }: { categoryIds: string[] }): AppThunk =>
  (dispatch, getState) => {
    for (const categoryId of categoryIds) {
      dispatch(removeCategoryFromStore(categoryId));
      const state = getState();
      dispatch(removeCallLogsFromStore(selectCallLogsByCategory(categoryId)(state).map(({ id }) => id)));
      dispatch(removeThreadsFromStore(selectThreadsByCategory(categoryId)(state).map(({ threadId }) => threadId)));
      dispatch(removeVoicemailsFromStore(selectVoicemailsByCategory(categoryId)(state).map(({ id }) => id)));
    }
    dispatch(detachContacts(categoryIds));
  };

/** Deletes a number for good, and tells the user how it went. */
export const removeCategory =
  (categoryId: string): AppThunk<Promise<void>> =>
  async (dispatch, getState, { analyticsService, categoriesService }) => {
    try {
      const isGone = () => !selectCategoriesById(getState())[categoryId];
      await awaitChange(categoriesService.deleteCategory({ categoryId }), isGone);
    } catch (error) {
      handleApiError({ error });
      return;
    }
    analyticsService.pushToDataLayer({
      event: AnalyticsEvent.CATEGORIES_DELETE_NUMBER_SUCCESS,
      variables: { categories_number_countryIsoCode: selectCategoryCountryIsoCode(categoryId)(getState()) },
    });
    analyticsService.pushToDataLayer({
      event: AnalyticsEvent.FUNNEL_ANALYTICS_NUMBER_DELETE,
      variables: buildDataLayerVariables(),
    });
    dispatch(removeCategoriesFromStore({ categoryIds: [categoryId] }));
    showSuccessToast({
      message: translate('ModalDeleteCategory.success_notification_description'),
    });
  };
