export const PremiumOfferType = {
  NO_TYPE: 'NO_TYPE',
  PREMIUM_OFFER_WEBAPP: 'PREMIUM_OFFER_WEBAPP',
  PREMIUM_OFFER_PUBNUB: 'PREMIUM_OFFER_PUBNUB',
} as const;
export type PremiumOfferType = (typeof PremiumOfferType)[keyof typeof PremiumOfferType];

/** The notice that the account has become a premium one. */
export type NotificationsModalState = { isVisible: boolean; modalType: PremiumOfferType };

export type NotificationsModalAction = { type: 'NOTIFICATIONS_MODAL_SET_DATA' } & Partial<NotificationsModalState>;

/** What is not given stays as it is. */
export const setNotificationsModal = ({
  isVisible,
  modalType,
}: Partial<NotificationsModalState>): NotificationsModalAction => ({
  type: 'NOTIFICATIONS_MODAL_SET_DATA',
  isVisible,
  modalType,
});

const initialState: NotificationsModalState = { isVisible: false, modalType: PremiumOfferType.NO_TYPE };

export function notificationsModalReducer(
  state = initialState,
  action: NotificationsModalAction,
): NotificationsModalState {
  switch (action.type) {
    case 'NOTIFICATIONS_MODAL_SET_DATA':
      return { isVisible: action.isVisible ?? state.isVisible, modalType: action.modalType || state.modalType };
    default:
      return state;
  }
}
