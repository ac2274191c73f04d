import { TitledScreen } from '@/corvane/shell/titled-screen';

export default function OpportunitiesRoute() {
  return <TitledScreen title="Opportunities" />;
}
