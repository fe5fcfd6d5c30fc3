/*
 * Shows the voicemail that is active in the store: a top bar for the caller and, below it, a
 * player for the recording. The active voicemail is selected once and its fields are spread as
 * props into the two parts, which look up only what belongs to the number, such as contact and
 * category. Starting playback feeds back into the store by marking the voicemail as listened.
 * Without an active voicemail, a pane with a title and a hint takes the place of both parts.
 */
import { useIntl } from 'react-intl';
import { AudioPlayerCore } from '#components/audio-player/AudioPlayerCore.tsx';
import { PageUnFocusedStateType } from '#components/page-kit/PageUnFocusedStateType.ts';
import { selectDisplayCategoryById } from '#core/categories/selectors.ts';
import { selectContactByPhoneNumber } from '#core/contacts/selectors.ts';
import { markVoicemailsListened } from '#core/messages/voicemails/operations.ts';
import { selectActiveVoicemail } from '#core/messages/voicemails/selectors.ts';
import type { Voicemail } from '#core/messages/voicemails/types.ts';
import { useAppDispatch, useAppSelector } from '#core/store/hooks.ts';
import { DetailPane, UnfocusedPane } from '../page/DetailPane.tsx';
import { InfoTopBarPageType } from '../top-bar/InfoTopBarPageType.ts';
import { PartyTopBar } from '../top-bar/PartyTopBar.tsx';
import styles from './VoicemailsInfoMain.module.css';

export function VoicemailsInfoMain() {
  const voicemail = useAppSelector(selectActiveVoicemail);
  if (!voicemail) return <PageUnFocusedStateVoicemails />;

  // The key ties the pane to one voicemail. Choosing another mounts a new pane, so no React state
  // inside it carries over.
  return (
    <DetailPane key={voicemail.id}>
      <VoicemailInfoHeader {...voicemail} />
      <VoicemailInfoContent {...voicemail} />
    </DetailPane>
  );
}

function VoicemailInfoHeader({ callingPartyPhone, categoryId }: Voicemail) {
  const contact = useAppSelector(selectContactByPhoneNumber(callingPartyPhone));
  const category = useAppSelector(selectDisplayCategoryById(categoryId));
  return (
    <PartyTopBar
      type={InfoTopBarPageType.PAGE_VOICEMAILS}
      phoneNumberOrEmpty={callingPartyPhone}
      contact={contact}
      category={category}
    />
  );
}

function VoicemailInfoContent({ id, url, audioLength, created, listened }: Voicemail) {
  const dispatch = useAppDispatch();
  const markListened = () => {
    // After a failure the voicemail stays new, and is marked when it is opened and played again.
    if (!listened) dispatch(markVoicemailsListened([id])).catch(() => {});
  };

  // Without a `url` the expression yields the empty value itself, and no player appears. With one,
  // the key on the player starts a new player whenever the address of the recording changes.
  return (
    url && (
      <div className={styles.player}>
        <AudioPlayerCore
          key={url}
          audioUrl={url}
          audioLength={audioLength}
          audioDate={created}
          onPlayStarted={markListened}
        />
      </div>
    )
  );
}

function PageUnFocusedStateVoicemails() {
  const { formatMessage } = useIntl();
  return (
    <UnfocusedPane
      type={PageUnFocusedStateType.VOICEMAILS}
      title={formatMessage({ id: 'PageUnFocusedState.Voicemails.title' })}
      description={formatMessage({ id: 'PageUnFocusedState.Voicemails.description' })}
    />
  );
}
