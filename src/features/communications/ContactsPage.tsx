import { PageTitle } from './PageTitle.tsx';

export default function ContactsPage() {
  return <PageTitle id="SubHeader.Common.contacts" />;
}
