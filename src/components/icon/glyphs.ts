/*
 * Turns SVG sources into components and files them under the icon names of the program. The `?raw`
 * suffix makes each import the text of the SVG file, which `createGlyph` takes. The import names
 * follow the program and not the files: `FAVORITE` is `star.svg`, and `GLOBE` is `language.svg`.
 * Some names share a drawing, so changing one import changes both: `CALL` and `ANSWER_CALL`,
 * `CALL_END` and `END_CALL`, `DELETE` and `BASKET`, `TRANSFER_CALL` and `PHONE_FORWARD`, `PERSON`
 * and `USER`. `SPINNER` is a finished component and does not go through `createGlyph` here.
 */
import INFO_OUTLINED from '@material-design-icons/svg/outlined/info.svg?raw';
import ADD from '@material-design-icons/svg/round/add.svg?raw';
import DROP_DOWN from '@material-design-icons/svg/round/arrow_drop_down.svg?raw';
import DROP_UP from '@material-design-icons/svg/round/arrow_drop_up.svg?raw';
import DROP_LEFT from '@material-design-icons/svg/round/arrow_left.svg?raw';
import DROP_RIGHT from '@material-design-icons/svg/round/arrow_right.svg?raw';
import ARROW_RIGHT_SHORT from '@material-design-icons/svg/round/arrow_right_alt.svg?raw';
import BACKSPACE from '@material-design-icons/svg/round/backspace.svg?raw';
import BLOCK from '@material-design-icons/svg/round/block.svg?raw';
import CALL from '@material-design-icons/svg/round/call.svg?raw';
import CALL_END from '@material-design-icons/svg/round/call_end.svg?raw';
import OUTGOING_CALL from '@material-design-icons/svg/round/call_made.svg?raw';
import MISSED_INCOMING_CALL from '@material-design-icons/svg/round/call_missed.svg?raw';
import INCOMING_CALL from '@material-design-icons/svg/round/call_received.svg?raw';
import MESSAGE from '@material-design-icons/svg/round/chat_bubble.svg?raw';
import CHECK from '@material-design-icons/svg/round/check.svg?raw';
import CHECK_CIRCLE_FILLED from '@material-design-icons/svg/round/check_circle.svg?raw';
import CHEVRON_LEFT from '@material-design-icons/svg/round/chevron_left.svg?raw';
import CHEVRON_RIGHT from '@material-design-icons/svg/round/chevron_right.svg?raw';
import CLOSE from '@material-design-icons/svg/round/close.svg?raw';
import CLOSE_FULL from '@material-design-icons/svg/round/close_fullscreen.svg?raw';
import CREDIT_CARD from '@material-design-icons/svg/round/credit_card.svg?raw';
import DELETE from '@material-design-icons/svg/round/delete.svg?raw';
import DEVICE_HUB from '@material-design-icons/svg/round/device_hub.svg?raw';
import DIALPAD from '@material-design-icons/svg/round/dialpad.svg?raw';
import DOWNLOAD from '@material-design-icons/svg/round/download.svg?raw';
import EDIT from '@material-design-icons/svg/round/edit.svg?raw';
import EXPAND_LESS from '@material-design-icons/svg/round/expand_less.svg?raw';
import EXPAND_MORE from '@material-design-icons/svg/round/expand_more.svg?raw';
import FILE_UPLOAD from '@material-design-icons/svg/round/file_upload.svg?raw';
import HELP from '@material-design-icons/svg/round/help.svg?raw';
import PICTURE from '@material-design-icons/svg/round/image.svg?raw';
import INFO_FILLED from '@material-design-icons/svg/round/info.svg?raw';
import LABEL from '@material-design-icons/svg/round/label.svg?raw';
import GLOBE from '@material-design-icons/svg/round/language.svg?raw';
import LAPTOP from '@material-design-icons/svg/round/laptop.svg?raw';
import LOGOUT from '@material-design-icons/svg/round/logout.svg?raw';
import MESSAGE_UNREAD from '@material-design-icons/svg/round/mark_chat_unread.svg?raw';
import MENU from '@material-design-icons/svg/round/menu.svg?raw';
import BOOK from '@material-design-icons/svg/round/menu_book.svg?raw';
import MICROPHONE from '@material-design-icons/svg/round/mic.svg?raw';
import MICROPHONE_OFF from '@material-design-icons/svg/round/mic_off.svg?raw';
import MUSIC_NOTE from '@material-design-icons/svg/round/music_note.svg?raw';
import OPEN_IN_FULL from '@material-design-icons/svg/round/open_in_full.svg?raw';
import NEW_TAB from '@material-design-icons/svg/round/open_in_new.svg?raw';
import PAUSE from '@material-design-icons/svg/round/pause.svg?raw';
import PEOPLE from '@material-design-icons/svg/round/people.svg?raw';
import PERSON from '@material-design-icons/svg/round/person.svg?raw';
import ADD_PERSON from '@material-design-icons/svg/round/person_add.svg?raw';
import PHONE_PLAY from '@material-design-icons/svg/round/phone_enabled.svg?raw';
import TRANSFER_CALL from '@material-design-icons/svg/round/phone_forwarded.svg?raw';
import PHONE_PAUSED from '@material-design-icons/svg/round/phone_paused.svg?raw';
import CAMERA from '@material-design-icons/svg/round/photo_camera.svg?raw';
import PLAY from '@material-design-icons/svg/round/play_arrow.svg?raw';
import ACCOUNT_INFO_REPLACE from '@material-design-icons/svg/round/published_with_changes.svg?raw';
import RECEIPT from '@material-design-icons/svg/round/receipt_long.svg?raw';
import REFRESH from '@material-design-icons/svg/round/refresh.svg?raw';
import REMOVE_OUTLINED from '@material-design-icons/svg/round/remove_circle_outline.svg?raw';
import SEARCH from '@material-design-icons/svg/round/search.svg?raw';
import SEND from '@material-design-icons/svg/round/send.svg?raw';
import SETTINGS from '@material-design-icons/svg/round/settings.svg?raw';
import SMARTPHONE from '@material-design-icons/svg/round/smartphone.svg?raw';
import MESSAGE_THREE_DOTS from '@material-design-icons/svg/round/sms.svg?raw';
import FAVORITE from '@material-design-icons/svg/round/star.svg?raw';
import UN_FAVORITE from '@material-design-icons/svg/round/star_border.svg?raw';
import VISIBILITY from '@material-design-icons/svg/round/visibility.svg?raw';
import VISIBILITY_OFF from '@material-design-icons/svg/round/visibility_off.svg?raw';
import VOICEMAIL from '@material-design-icons/svg/round/voicemail.svg?raw';
import VOLUME_OFF from '@material-design-icons/svg/round/volume_off.svg?raw';
import VOLUME_ON from '@material-design-icons/svg/round/volume_up.svg?raw';
import WARNING from '@material-design-icons/svg/round/warning.svg?raw';
import type { ReactNode } from 'react';
import { createGlyph, type GlyphProps } from '#ui/glyphs/createGlyph.tsx';
import PREMIUM_CROWN from './crown.svg?raw';
import type { IconName } from './IconName.ts';
import { Spinner } from './Spinner.tsx';

/**
 * What an entry of the table must accept: a class and nothing else. This is the common ground of
 * the `createGlyph` results and `Spinner`, which takes only `className`, so size and colour have
 * to come through CSS. The table is typed as a `Record`, so a name added to `IconName` fails the
 * type check until it gets a drawing here or joins the two excluded names, for which `IconCommon`
 * draws nothing.
 */
export type IconGlyph = (props: Pick<GlyphProps, 'className'>) => ReactNode;

/** The drawing of each name. Where a size and colour of its own are wanted, place it directly: `<glyphs.CALL />`. */
export const glyphs: Record<Exclude<IconName, 'MORE_HORIZONTAL' | 'MORE_VERTICAL'>, IconGlyph> = {
  BOOK: createGlyph(BOOK),
  ACCOUNT_INFO_REPLACE: createGlyph(ACCOUNT_INFO_REPLACE),
  ADD: createGlyph(ADD),
  ADD_PERSON: createGlyph(ADD_PERSON),
  ANSWER_CALL: createGlyph(CALL),
  ARROW_RIGHT_SHORT: createGlyph(ARROW_RIGHT_SHORT),
  BACKSPACE: createGlyph(BACKSPACE),
  BASKET: createGlyph(DELETE),
  BLOCK: createGlyph(BLOCK),
  CALL: createGlyph(CALL),
  CALL_END: createGlyph(CALL_END),
  CAMERA: createGlyph(CAMERA),
  CHECK: createGlyph(CHECK),
  CHECK_CIRCLE_FILLED: createGlyph(CHECK_CIRCLE_FILLED),
  CHEVRON_LEFT: createGlyph(CHEVRON_LEFT),
  CHEVRON_RIGHT: createGlyph(CHEVRON_RIGHT),
  CLOSE: createGlyph(CLOSE),
  CLOSE_FULL: createGlyph(CLOSE_FULL),
  CREDIT_CARD: createGlyph(CREDIT_CARD),
  DELETE: createGlyph(DELETE),
  DEVICE_HUB: createGlyph(DEVICE_HUB),
  DIALPAD: createGlyph(DIALPAD),
  DOWNLOAD: createGlyph(DOWNLOAD),
  DROP_DOWN: createGlyph(DROP_DOWN),
  DROP_LEFT: createGlyph(DROP_LEFT),
  DROP_RIGHT: createGlyph(DROP_RIGHT),
  DROP_UP: createGlyph(DROP_UP),
  EDIT: createGlyph(EDIT),
  END_CALL: createGlyph(CALL_END),
  EXPAND_LESS: createGlyph(EXPAND_LESS),
  EXPAND_MORE: createGlyph(EXPAND_MORE),
  VISIBILITY: createGlyph(VISIBILITY),
  VISIBILITY_OFF: createGlyph(VISIBILITY_OFF),
  FAVORITE: createGlyph(FAVORITE),
  FILE_UPLOAD: createGlyph(FILE_UPLOAD),
  GLOBE: createGlyph(GLOBE),
  HELP: createGlyph(HELP),
  INCOMING_CALL: createGlyph(INCOMING_CALL),
  INFO_FILLED: createGlyph(INFO_FILLED),
  INFO_OUTLINED: createGlyph(INFO_OUTLINED),
  LABEL: createGlyph(LABEL),
  LAPTOP: createGlyph(LAPTOP),
  LOGOUT: createGlyph(LOGOUT),
  MENU: createGlyph(MENU),
  MESSAGE: createGlyph(MESSAGE),
  MESSAGE_THREE_DOTS: createGlyph(MESSAGE_THREE_DOTS),
  MESSAGE_UNREAD: createGlyph(MESSAGE_UNREAD),
  MICROPHONE: createGlyph(MICROPHONE),
  MICROPHONE_OFF: createGlyph(MICROPHONE_OFF),
  MISSED_INCOMING_CALL: createGlyph(MISSED_INCOMING_CALL),
  MUSIC_NOTE: createGlyph(MUSIC_NOTE),
  NEW_TAB: createGlyph(NEW_TAB),
  OPEN_IN_FULL: createGlyph(OPEN_IN_FULL),
  OUTGOING_CALL: createGlyph(OUTGOING_CALL),
  TRANSFER_CALL: createGlyph(TRANSFER_CALL),
  PAUSE: createGlyph(PAUSE),
  PEOPLE: createGlyph(PEOPLE),
  PERSON: createGlyph(PERSON),
  PHONE_FORWARD: createGlyph(TRANSFER_CALL),
  PHONE_PAUSED: createGlyph(PHONE_PAUSED),
  PHONE_PLAY: createGlyph(PHONE_PLAY),
  PICTURE: createGlyph(PICTURE),
  PLAY: createGlyph(PLAY),
  PREMIUM_CROWN: createGlyph(PREMIUM_CROWN),
  RECEIPT: createGlyph(RECEIPT),
  REFRESH: createGlyph(REFRESH),
  REMOVE_OUTLINED: createGlyph(REMOVE_OUTLINED),
  SEARCH: createGlyph(SEARCH),
  SEND: createGlyph(SEND),
  SETTINGS: createGlyph(SETTINGS),
  SMARTPHONE: createGlyph(SMARTPHONE),
  SPINNER: Spinner,
  UN_FAVORITE: createGlyph(UN_FAVORITE),
  USER: createGlyph(PERSON),
  VOICEMAIL: createGlyph(VOICEMAIL),
  VOLUME_OFF: createGlyph(VOLUME_OFF),
  VOLUME_ON: createGlyph(VOLUME_ON),
  WARNING: createGlyph(WARNING),
};
