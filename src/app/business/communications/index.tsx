import { useRouteTexts } from '@/core/navigation/route-params';
import { CommunicationsScreen } from '@/corvane/conversations/customer-threads/communications-screen';
import { ThreadScreen } from '@/corvane/conversations/customer-threads/thread/thread-screen';

/** With a company number in `from`, the route opens a new message. */
export default function CommunicationsRoute() {
  return useRouteTexts().from ? <ThreadScreen /> : <CommunicationsScreen />;
}
