import { PageTitle } from './PageTitle.tsx';

export default function MessagesPage() {
  return <PageTitle id="SubHeader.Common.messages" />;
}
