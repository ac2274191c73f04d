import { useRouteTexts } from '@/core/navigation/route-params';
import { CommunicationsScreen } from '@/corvane/conversations/customer-threads/communications-screen';
import { ThreadScreen } from '@/corvane/conversations/customer-threads/thread/thread-screen';

/**
 * Opens a new message if the route names a company phone number in `from`, else the list of
 * conversations.
 */
export default function CommunicationsRoute() {
  return useRouteTexts().from ? <ThreadScreen /> : <CommunicationsScreen />;
}
