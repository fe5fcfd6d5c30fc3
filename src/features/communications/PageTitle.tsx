import { FormattedMessage } from 'react-intl';
import { PageViewTracker } from '#components/error-page/PageViewTracker.tsx';
import type { MessageId } from '#core/intl.ts';
import { Heading } from '#ui/typography/Heading.tsx';

export function PageTitle({ id }: { id: MessageId }) {
  return (
    <>
      <PageViewTracker />
      <Heading type="h1" size="xx-small" weight="bold">
        <FormattedMessage id={id} />
      </Heading>
    </>
  );
}
