import { PlainScreen } from '@/core/shell/plain-screen';

export default function IndexRoute() {
  return <PlainScreen titulo="Feed" />;
}
