import { PlainScreen } from '@/core/shell/plain-screen';

export default function TallerRoute() {
  return <PlainScreen titulo="Mi taller" />;
}
