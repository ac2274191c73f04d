import { useLocalSearchParams } from 'expo-router';

import { CommunicationsScreen } from '@/corvane/communications/communications-screen';
import { ThreadScreen } from '@/corvane/communications/thread/thread-screen';

/** With a company number to write from, it is a new message. */
export default function CommunicationsRoute() {
  return useLocalSearchParams().from ? <ThreadScreen /> : <CommunicationsScreen />;
}
