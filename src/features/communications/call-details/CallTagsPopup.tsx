import { type ComponentProps, useState } from 'react';
import { FormattedMessage } from 'react-intl';
import { CallTagsList } from '#components/call-tags/CallTagsList.tsx';
import { Drawing, INK, Raised, Rings, Sparkle, TextLine } from '#components/illustrations/Drawing.tsx';
import { CallNoteOrigin } from '#core/analytics/events.ts';
import type { CallLog } from '#core/calls/types.ts';
import { RequestStatus } from '#core/store/requestStatus.ts';
import { useOnSuccess } from '#core/useOnSuccess.ts';
import { useCallTags } from '#features/call-screen/useCallTags.ts';
import { Button } from '#ui/button/Button.tsx';
import { PopupVertical } from '#ui/popup/PopupVertical.tsx';
import styles from './CallTagsPopup.module.css';

/** The `Modal` around it adds the props that make the card a dialog. */
type Props = ComponentProps<'section'> & { callLog: CallLog; onClose: () => void };

/** The tag picker. Each opening starts from the call's tags. */
export function CallTagsPopup({ callLog: { callId, callTagIds }, onClose, ...cardProps }: Props) {
  const tags = useCallTags({ callId, origin: CallNoteOrigin.CALL_LOG, savedTagIds: callTagIds });
  const [isSaved, setIsSaved] = useState(false);
  useOnSuccess(isSaved, onClose);
  if (tags.tagsArray.length === 0) return <EmptyCallTagsPopup {...cardProps} onClose={onClose} />;

  return (
    <PopupVertical {...cardProps} size="large">
      <Header />
      <PopupVertical.Body>
        <CallTagsList tags={tags.tagsArray} selectedTagIds={tags.selectedTagIds} onTagClick={tags.tagClickHandler} />
      </PopupVertical.Body>
      <PopupVertical.Footer>
        <Button size="large" variant="ghost" colorScheme="black" onClick={onClose}>
          <FormattedMessage id="Modals.CallTags.button_cancel" />
        </Button>
        <Button
          size="large"
          loading={tags.tagsAssignmentStatus === RequestStatus.LOADING}
          onClick={() => tags.assignTagsHandler().then(setIsSaved)}
        >
          <FormattedMessage id="Modals.CallTags.button_save" />
        </Button>
      </PopupVertical.Footer>
    </PopupVertical>
  );
}

const Header = () => (
  <PopupVertical.Header>
    <PopupVertical.Heading>
      <FormattedMessage id="Modals.CallTags.title" />
    </PopupVertical.Heading>
  </PopupVertical.Header>
);

const EmptyCallTagsPopup = ({ onClose, ...cardProps }: Omit<Props, 'callLog'>) => (
  <PopupVertical {...cardProps}>
    <Header />
    <PopupVertical.Body illustration={<TagsDrawing />}>
      <FormattedMessage id="Modals.CallTags.placeholder" />
    </PopupVertical.Body>
    <PopupVertical.Footer>
      <Button size="large" onClick={onClose}>
        <FormattedMessage id="Modals.button_got_it" />
      </Button>
    </PopupVertical.Footer>
  </PopupVertical>
);

const TAG_SHAPE =
  'M-42-22H24a10 10 0 0 1 7.5 3.4L48 0 31.5 18.6A10 10 0 0 1 24 22H-42a10 10 0 0 1-10-10V-12a10 10 0 0 1 10-10Z';

const TagsDrawing = () => (
  <Drawing className={styles.drawing}>
    <Rings />
    <Raised x={96} y={78} turn={-12}>
      <path d={TAG_SHAPE} fill={INK.paper} />
      <TextLine x={-38} y={0} width={50} />
    </Raised>
    <Raised x={108} y={122} turn={6}>
      <path d={TAG_SHAPE} fill={INK.accent} />
      <rect x="-38" y="-3" width="40" height="6" rx="3" fill={INK.paper} />
      <circle cx="26" r="5" fill={INK.paper} />
    </Raised>
    <Sparkle x={160} y={58} />
    <Sparkle x={40} y={146} size={5} />
  </Drawing>
);
