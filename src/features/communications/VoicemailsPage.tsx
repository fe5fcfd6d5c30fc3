import { PageTitle } from './PageTitle.tsx';

export default function VoicemailsPage() {
  return <PageTitle id="SubHeader.Common.voicemails" />;
}
