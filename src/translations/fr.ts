/*
 * Joins the French text files into one object with the ids of the English catalogue. Only a type
 * comes from `en.ts`, and such an import is erased when the code is compiled, so this module does
 * not load the English texts. The compiler and `catalogs.test.ts` together keep the languages in
 * step: the first wants a French string for each `MessageId`, the second compares the ids and the
 * values that the texts ask for. A new namespace therefore has to be imported and spread in both
 * modules.
 */
import type { MessageId } from './en.ts';
import ApiError from './fr/ApiError.json';
import App from './fr/App.json';
import BrowserCap from './fr/BrowserCap.json';
import CallLogs from './fr/CallLogs.json';
import CallsPage from './fr/CallsPage.json';
import CallTags from './fr/CallTags.json';
import CallTransfer from './fr/CallTransfer.json';
import Categories from './fr/Categories.json';
import Category from './fr/Category.json';
import Components from './fr/Components.json';
import ContactInfo from './fr/ContactInfo.json';
import Contacts from './fr/Contacts.json';
import Conversations from './fr/Conversations.json';
import Credits from './fr/Credits.json';
import DateTime from './fr/DateTime.json';
import Devices from './fr/Devices.json';
import DialPad from './fr/DialPad.json';
import DropdownPhoneNumber from './fr/DropdownPhoneNumber.json';
import EditableNotes from './fr/EditableNotes.json';
import ErrorBoundary from './fr/ErrorBoundary.json';
import ErrorCodes from './fr/ErrorCodes.json';
import ErrorPage from './fr/ErrorPage.json';
import Errors from './fr/Errors.json';
import email_unsubscription from './fr/email_unsubscription.json';
import Feature from './fr/Feature.json';
import FeatureBlockSplash from './fr/FeatureBlockSplash.json';
import Features from './fr/Features.json';
import FormAddContact from './fr/FormAddContact.json';
import General from './fr/General.json';
import Header from './fr/Header.json';
import InfoRow from './fr/InfoRow.json';
import InfoTopBar from './fr/InfoTopBar.json';
import InputContactEmail from './fr/InputContactEmail.json';
import InputContactPhoneNumber from './fr/InputContactPhoneNumber.json';
import InputErrors from './fr/InputErrors.json';
import InputPasswordConditions from './fr/InputPasswordConditions.json';
import InputSearchCountry from './fr/InputSearchCountry.json';
import Integrations from './fr/Integrations.json';
import KybValidation from './fr/KybValidation.json';
import Layouts from './fr/Layouts.json';
import Login from './fr/Login.json';
import MessageForm from './fr/MessageForm.json';
import Messages from './fr/Messages.json';
import Mfa from './fr/Mfa.json';
import ModalAddContact from './fr/ModalAddContact.json';
import ModalCallQualitySurvey from './fr/ModalCallQualitySurvey.json';
import ModalDeleteCategory from './fr/ModalDeleteCategory.json';
import ModalNewThread from './fr/ModalNewThread.json';
import ModalPremiumPlan from './fr/ModalPremiumPlan.json';
import ModalRecipientsInfo from './fr/ModalRecipientsInfo.json';
import Modals from './fr/Modals.json';
import ModalsPurchaseCreditsSuccess from './fr/ModalsPurchaseCreditsSuccess.json';
import Notifications from './fr/Notifications.json';
import PageEmptyState from './fr/PageEmptyState.json';
import Pages from './fr/Pages.json';
import PageTitles from './fr/PageTitles.json';
import PageUnFocusedState from './fr/PageUnFocusedState.json';
import Pagination from './fr/Pagination.json';
import PhotoInputCommon from './fr/PhotoInputCommon.json';
import Premium from './fr/Premium.json';
import Purchase from './fr/Purchase.json';
import PurchaseCredits from './fr/PurchaseCredits.json';
import RenewalPeriod from './fr/RenewalPeriod.json';
import Search from './fr/Search.json';
import Settings from './fr/Settings.json';
import SIP from './fr/SIP.json';
import SideBarSearch from './fr/SideBarSearch.json';
import SideMenuCategories from './fr/SideMenuCategories.json';
import SubHeader from './fr/SubHeader.json';
import Universal from './fr/Universal.json';
import UserAnnouncements from './fr/UserAnnouncements.json';
import VoicemailsPage from './fr/VoicemailsPage.json';
import WithoutNamespace from './fr/WithoutNamespace.json';

/**
 * The annotation finds missing ids but not surplus ones, because TypeScript does not apply its
 * check for excess properties to what is spread in. An id that stays in a French file after it has
 * left the English one still compiles; the comparison of keys in the test finds it. An empty
 * string satisfies the type as well. The spreads stand in the same order as in `en`, so an id that
 * the same two namespaces share in both languages is taken from the same one in each. Keep the two
 * lists alike when moving a line.
 */
export const fr: Record<MessageId, string> = {
  ...ApiError,
  ...App,
  ...BrowserCap,
  ...CallLogs,
  ...CallTags,
  ...CallTransfer,
  ...CallsPage,
  ...Categories,
  ...Category,
  ...Components,
  ...ContactInfo,
  ...Contacts,
  ...Conversations,
  ...Credits,
  ...DateTime,
  ...Devices,
  ...DialPad,
  ...DropdownPhoneNumber,
  ...EditableNotes,
  ...ErrorBoundary,
  ...ErrorCodes,
  ...ErrorPage,
  ...Errors,
  ...Feature,
  ...FeatureBlockSplash,
  ...Features,
  ...FormAddContact,
  ...General,
  ...Header,
  ...InfoRow,
  ...InfoTopBar,
  ...InputContactEmail,
  ...InputContactPhoneNumber,
  ...InputErrors,
  ...InputPasswordConditions,
  ...InputSearchCountry,
  ...Integrations,
  ...KybValidation,
  ...Layouts,
  ...Login,
  ...MessageForm,
  ...Messages,
  ...Mfa,
  ...ModalAddContact,
  ...ModalCallQualitySurvey,
  ...ModalDeleteCategory,
  ...ModalNewThread,
  ...ModalPremiumPlan,
  ...ModalRecipientsInfo,
  ...Modals,
  ...ModalsPurchaseCreditsSuccess,
  ...Notifications,
  ...PageEmptyState,
  ...PageTitles,
  ...PageUnFocusedState,
  ...Pages,
  ...Pagination,
  ...PhotoInputCommon,
  ...Premium,
  ...Purchase,
  ...PurchaseCredits,
  ...RenewalPeriod,
  ...SIP,
  ...Search,
  ...Settings,
  ...SideBarSearch,
  ...SideMenuCategories,
  ...SubHeader,
  ...Universal,
  ...UserAnnouncements,
  ...VoicemailsPage,
  ...WithoutNamespace,
  ...email_unsubscription,
};
