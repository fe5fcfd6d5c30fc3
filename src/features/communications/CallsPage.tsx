import { PageTitle } from './PageTitle.tsx';

export default function CallsPage() {
  return <PageTitle id="SubHeader.Common.calls" />;
}
