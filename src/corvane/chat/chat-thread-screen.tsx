import { useRef, useState } from 'react';

import { useDraft } from '@/core/session/use-draft';
import { personIdOf } from '@/core/session/person';
import { NewEventModal } from '@/corvane/calendar/new-event-modal';
import { AttachMenu } from '@/corvane/messaging/attach-menu';
import { AttachmentPanel } from '@/corvane/messaging/attachment-panel';
import { Composer } from '@/corvane/messaging/composer';
import { MessageList, type MessageListHandle } from '@/corvane/messaging/message-list';
import { ThreadFrame } from '@/corvane/messaging/thread-frame';
import { useRoute } from '@/corvane/navigation/router';
import { useAuth } from '@/corvane/session/use-auth';
import { Empty, ErrorView, Loading } from '@/corvane/ui/state-views';

