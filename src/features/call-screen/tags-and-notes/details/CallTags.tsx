import { FormattedMessage } from 'react-intl';
import { CallTagsList } from '#components/call-tags/CallTagsList.tsx';
import type { CallTagDefinition } from '#core/calls/call-tags/types.ts';
import { Heading } from './Heading.tsx';

type Props = { tagsArray: CallTagDefinition[]; selectedTagIds: string[]; tagClickHandler: (tagId: string) => void };

export const CallTags = ({ tagsArray, selectedTagIds, tagClickHandler }: Props) => (
  <section>
    <Heading>
      <FormattedMessage id="Modals.CallDetails.CallTags.title" />
    </Heading>
    <CallTagsList tags={tagsArray} selectedTagIds={selectedTagIds} onTagClick={tagClickHandler} />
  </section>
);
