/*
 * Joins the English text files, one JSON file per namespace, into a single flat object from
 * message id to text. The names of the imports do not become part of an id, so ids have to be
 * unique across the files. The type of the ids is inferred from the merged object, and the French
 * catalogue is typed against it, so a new id starts in an English file. A new file needs both an
 * import and a spread: with the import alone, its texts stay out of the catalogue and its ids out
 * of the type.
 */
import ApiError from './en/ApiError.json';
import App from './en/App.json';
import BrowserCap from './en/BrowserCap.json';
import CallLogs from './en/CallLogs.json';
import CallsPage from './en/CallsPage.json';
import CallTags from './en/CallTags.json';
import CallTransfer from './en/CallTransfer.json';
import Categories from './en/Categories.json';
import Category from './en/Category.json';
import Components from './en/Components.json';
import ContactInfo from './en/ContactInfo.json';
import Contacts from './en/Contacts.json';
import Conversations from './en/Conversations.json';
import Credits from './en/Credits.json';
import DateTime from './en/DateTime.json';
import Devices from './en/Devices.json';
import DialPad from './en/DialPad.json';
import DropdownPhoneNumber from './en/DropdownPhoneNumber.json';
import EditableNotes from './en/EditableNotes.json';
import ErrorBoundary from './en/ErrorBoundary.json';
import ErrorCodes from './en/ErrorCodes.json';
import ErrorPage from './en/ErrorPage.json';
import Errors from './en/Errors.json';
import email_unsubscription from './en/email_unsubscription.json';
import Feature from './en/Feature.json';
import FeatureBlockSplash from './en/FeatureBlockSplash.json';
import Features from './en/Features.json';
import FormAddContact from './en/FormAddContact.json';
import General from './en/General.json';
import Header from './en/Header.json';
import InfoRow from './en/InfoRow.json';
import InfoTopBar from './en/InfoTopBar.json';
import InputContactEmail from './en/InputContactEmail.json';
import InputContactPhoneNumber from './en/InputContactPhoneNumber.json';
import InputErrors from './en/InputErrors.json';
import InputPasswordConditions from './en/InputPasswordConditions.json';
import InputSearchCountry from './en/InputSearchCountry.json';
import Integrations from './en/Integrations.json';
import KybValidation from './en/KybValidation.json';
import Layouts from './en/Layouts.json';
import Login from './en/Login.json';
import MessageForm from './en/MessageForm.json';
import Messages from './en/Messages.json';
import Mfa from './en/Mfa.json';
import ModalAddContact from './en/ModalAddContact.json';
import ModalCallQualitySurvey from './en/ModalCallQualitySurvey.json';
import ModalDeleteCategory from './en/ModalDeleteCategory.json';
import ModalNewThread from './en/ModalNewThread.json';
import ModalPremiumPlan from './en/ModalPremiumPlan.json';
import ModalRecipientsInfo from './en/ModalRecipientsInfo.json';
import Modals from './en/Modals.json';
import ModalsPurchaseCreditsSuccess from './en/ModalsPurchaseCreditsSuccess.json';
import Notifications from './en/Notifications.json';
import PageEmptyState from './en/PageEmptyState.json';
import Pages from './en/Pages.json';
import PageTitles from './en/PageTitles.json';
import PageUnFocusedState from './en/PageUnFocusedState.json';
import Pagination from './en/Pagination.json';
import PhotoInputCommon from './en/PhotoInputCommon.json';
import Premium from './en/Premium.json';
import Purchase from './en/Purchase.json';
import PurchaseCredits from './en/PurchaseCredits.json';
import RenewalPeriod from './en/RenewalPeriod.json';
import Search from './en/Search.json';
import Settings from './en/Settings.json';
import SIP from './en/SIP.json';
import SideBarSearch from './en/SideBarSearch.json';
import SideMenuCategories from './en/SideMenuCategories.json';
import SubHeader from './en/SubHeader.json';
import Universal from './en/Universal.json';
import UserAnnouncements from './en/UserAnnouncements.json';
import VoicemailsPage from './en/VoicemailsPage.json';
import WithoutNamespace from './en/WithoutNamespace.json';

/**
 * When two files hold the same id, the later spread wins without an error from the compiler: a
 * text in `General` would give way to one in `WithoutNamespace`. The order of the imports has no
 * say in this and is not the same: `CallsPage` is imported before `CallTags` but spread after it.
 * The object has no type annotation, and its inferred keys are what `MessageId` is made of. With
 * `Record<string, string>` here, that type would widen to any string, and a mistyped id would
 * compile.
 */
export const en = {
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

/**
 * Follows the JSON files by itself. An id added to an English file makes `fr` fail the type check
 * until a French file has it as well, and a removed id is reported wherever code still names it
 * through this type.
 */
export type MessageId = keyof typeof en;
