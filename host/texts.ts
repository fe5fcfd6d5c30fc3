import type { Language } from './bridge.ts';
import { getHostLanguage } from './language.ts';
import { PRODUCT_NAME } from './settings.ts';

const ENGLISH = {
  trayOpen: `Open ${PRODUCT_NAME}`,
  trayQuit: `Quit ${PRODUCT_NAME}`,
  menuCheckForUpdates: 'Check for Updates…',
  aboutWebApp: 'Open in browser',
  aboutTerms: 'Terms & Conditions',
  aboutVersion: 'Version',
  updateFound: (version: string) => `Version ${version} is downloading.`,
  updateFoundDetail: 'It will be installed automatically.',
  updateNone: "You're up to date.",
  updateNoneDetail: (version: string) => `${PRODUCT_NAME} ${version} is the latest version.`,
  updateFailed: 'Could not check for updates.',
  updateFailedDetail: 'Please try again later.',
  move: `Move ${PRODUCT_NAME} to the Applications folder?`,
  moveDetail: `${PRODUCT_NAME} can only update itself automatically when it runs from the Applications folder. It will relaunch after moving.`,
  moveAccept: 'Move to Applications',
  moveDecline: 'Not Now',
};

type Texts = typeof ENGLISH;

const FRENCH: Texts = {
  trayOpen: `Ouvrir ${PRODUCT_NAME}`,
  trayQuit: `Quitter ${PRODUCT_NAME}`,
  menuCheckForUpdates: 'Rechercher des mises à jour…',
  aboutWebApp: 'Ouvrir dans le navigateur',
  aboutTerms: 'Conditions générales',
  aboutVersion: 'Version',
  updateFound: (version) => `La version ${version} est en cours de téléchargement.`,
  updateFoundDetail: 'Elle sera installée automatiquement.',
  updateNone: 'Vous êtes à jour.',
  updateNoneDetail: (version) => `${PRODUCT_NAME} ${version} est la dernière version.`,
  updateFailed: 'Impossible de rechercher les mises à jour.',
  updateFailedDetail: 'Veuillez réessayer plus tard.',
  move: `Déplacer ${PRODUCT_NAME} dans le dossier Applications ?`,
  moveDetail: `${PRODUCT_NAME} ne peut se mettre à jour automatiquement que s'il est lancé depuis le dossier Applications. Il redémarrera après le déplacement.`,
  moveAccept: 'Déplacer dans Applications',
  moveDecline: 'Plus tard',
};

const TEXTS: Record<Language, Texts> = { EN: ENGLISH, FR: FRENCH };

export const getTexts = (language: Language = getHostLanguage()): Texts => TEXTS[language];
