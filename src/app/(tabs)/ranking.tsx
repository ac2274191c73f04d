import { PlainScreen } from '@/core/shell/plain-screen';

export default function RankingRoute() {
  return <PlainScreen titulo="Ranking" />;
}
