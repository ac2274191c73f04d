import { showAlert } from '@/core/device/dialogs';
import { useDraft } from '@/core/session/use-draft';
import { postQuietly } from '@/corvane/kit/data/post-quietly';
import { newClientToken } from '@/corvane/kit/messaging/server-copy';
import {
  appendTarget,
  rereadThread,
  SEND_PATH,
  type Thread,
} from '@/corvane/records/team-chat/thread';

type Attempt = { text: string; token: string };

/**
 * What is written to a group. A text stays in its field until the server has it; one can write on
 * meanwhile.
 */
export function useWaitingText(thread: Thread, onSent: () => void) {
  const { draft, setDraft } = useDraft(`group ${thread.id}`, '');
  // Kept like the text itself: whoever leaves while it is sent must not send it twice.
  const attempt = useDraft<Attempt | null>(`sending to group ${thread.id}`, null);

  const send = async () => {
    const text = draft.trim();
    if (!text || attempt.sending) return;
    // Sent again as it was, it is the same message: only the answer may have been lost.
    if (attempt.draft?.text !== text) {
      attempt.setDraft({ text, token: `tmp_${newClientToken()}` });
    }
    const failure = await attempt.send((message) => post(thread, message!));
    if (failure) {
      return showAlert('Send failed', 'The message could not be sent. Please try again.');
    }
    setDraft((now) => withoutSent(now, draft));
    onSent();
  };

  return {
    draft,
    setDraft: (written: string) => {
      setDraft(written);
      if (!attempt.sending) attempt.clear();
    },
    sending: attempt.sending,
    send,
  };
}

async function post(thread: Thread, { text, token }: Attempt) {
  const form = new FormData();
  form.append('message', text);
  form.append('client_token', token);
  appendTarget(form, thread);
  await postQuietly(SEND_PATH, form);
  void rereadThread(thread);
}

/** What was written on while the beginning was sent. */
const withoutSent = (written: string, sent: string): string =>
  written.startsWith(sent) ? written.slice(sent.length).trimStart() : written;
