/*
 * Posts a chat message as a form and lets `carryOut` check it against the thread's message list.
 * Text and token go into the form first, then the optional type and the files; `UPLOAD` is passed
 * only if there are files. When `carryOut` resolves, the thread is refetched without waiting for
 * the result.
 */
import { carryOut } from '@/core/api/carry-out';
import { UPLOAD } from '@/core/api/client';
import { inThisSpace } from '@/core/spaces/active-workstation';
import { postQuietly } from '@/corvane/kit/data/post-quietly';
import { chatForm } from '@/corvane/kit/messaging/chat-form';
import { appendAttachments } from '@/corvane/kit/messaging/outgoing-file';
import type { ChatMessage } from '@/corvane/kit/messaging/records';

import { extractMessages } from './answers';
import { messagesPath, rereadThread, type Thread } from './thread';

const SEND_PATH = 'admin/chat/send-message';

/**
 * Sends a chat message; its `attachments` are local files to upload. If the server doesn't confirm
 * it, the chat is refetched to see whether the message arrived.
 */
export async function sendMessage(thread: Thread, written: Omit<ChatMessage, 'id'>): Promise<void> {
  const { message, message_type, client_token, attachments = [] } = written;
  const send = async () => {
    const form = chatForm(thread, message ?? '', client_token!);
    // Called before the await below, so it runs ahead of any workstation change during that wait.
    const post = inThisSpace(postQuietly);
    if (message_type) form.append('message_type', message_type);
    const files = attachments.map(({ url, name_file, mime_type }) => ({
      uri: url!,
      name: name_file!,
      mimeType: mime_type,
    }));
    await appendAttachments(form, 'attachments[]', files);
    await post(SEND_PATH, form, files.length ? UPLOAD : undefined);
  };
  // The token identifies the message because `written` has no id. It must be set: two undefined
  // tokens would count as a match.
  await carryOut(messagesPath(thread), send, (now) =>
    extractMessages(now).some((listed) => listed.client_token === client_token),
  );
  void rereadThread(thread);
}
