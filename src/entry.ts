import 'expo-router/entry';

import { sendQuickReplies } from '@/corvane/live/push/business-push';

// For a reply that is typed into a notification, the phone runs this script alone, and no screen.
sendQuickReplies();
