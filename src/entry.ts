import 'expo-router/entry';

import { sendQuickReplies } from '@/corvane/live/push/business-push';

// When the user replies in a notification while the app is closed, Android runs this file without
// any screen.
sendQuickReplies();
