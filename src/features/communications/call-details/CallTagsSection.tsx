import { useState } from 'react';
import { useIntl } from 'react-intl';
import { ButtonDashboardRound } from '#components/buttons/ButtonDashboardRound.tsx';
import { TextButton } from '#components/buttons/TextButton.tsx';
import { CallTag } from '#components/call-tags/CallTag.tsx';
import { DetailSectionWithTitle } from '#components/detail-section/DetailSectionWithTitle.tsx';
import { IconName } from '#components/icon/IconName.ts';
import { selectCallTagsByIds } from '#core/calls/call-tags/selectors.ts';
import type { CallLog } from '#core/calls/types.ts';
import { useAppSelector } from '#core/store/hooks.ts';
import { useUserCapabilities } from '#core/user/capabilities.ts';
import { Modal } from '#ui/modal/Modal.tsx';
import { CallTagsPopup } from './CallTagsPopup.tsx';
import styles from './CallTagsSection.module.css';

export function CallTagsSection({ callLog, isReadOnly }: { callLog: CallLog; isReadOnly: boolean }) {
  const { formatMessage } = useIntl();
  const { isUserB2B } = useUserCapabilities();
  const [isOpen, setIsOpen] = useState(false);
  const tags = useAppSelector((state) => selectCallTagsByIds(state, callLog.callTagIds));
  if (!isUserB2B || (isReadOnly && tags.length === 0)) return null;

  const open = () => setIsOpen(true);
  const close = () => setIsOpen(false);
  const button =
    tags.length > 0 ? (
      <ButtonDashboardRound
        iconName={IconName.LABEL}
        aria-label={formatMessage({ id: 'CallLogs.CallTags.edit_call_tags' })}
        onClick={open}
      />
    ) : (
      <TextButton onClick={open}>{formatMessage({ id: 'CallLogs.CallTags.add_call_tags' })}</TextButton>
    );

  return (
    <DetailSectionWithTitle title={formatMessage({ id: 'CallLogs.call_tags_title' })}>
      <div className={styles.tags}>
        {!isReadOnly && button}
        {tags.map(({ tagId, tagName, tagColor }) => (
          <CallTag key={tagId} color={tagColor}>
            {tagName}
          </CallTag>
        ))}
      </div>
      <Modal isOpen={isOpen} onClose={close}>
        <CallTagsPopup callLog={callLog} onClose={close} />
      </Modal>
    </DetailSectionWithTitle>
  );
}
