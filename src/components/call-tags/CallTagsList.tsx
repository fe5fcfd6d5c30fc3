/*
 * Lists the tags that a call can be given, in the order received, and marks the selected ones. It
 * holds no state: a click only reports the tag's id, and the parent must pass new `selectedTagIds`
 * for the mark to change.
 */
import type { CallTagDefinition } from '#core/calls/call-tags/types.ts';
import { classNames } from '#ui/classNames.ts';
import { CallTagButton } from './CallTagButton.tsx';
import styles from './CallTagsList.module.css';

type Props = {
  tags: CallTagDefinition[];
  selectedTagIds: string[];
  onTagClick: (tagId: string) => void;
  className?: string;
};

export const CallTagsList = ({ tags, selectedTagIds, onTagClick, className }: Props) => (
  <div className={classNames(styles.list, className)}>
    {tags.map(({ tagId, tagName, tagColor }) => (
      <CallTagButton
        key={tagId}
        color={tagColor}
        isActive={selectedTagIds.includes(tagId)}
        onClick={() => onTagClick(tagId)}
      >
        {tagName}
      </CallTagButton>
    ))}
  </div>
);
