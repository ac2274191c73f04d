import { repeatJob, type Job } from '@/core/jobs/jobs';
import { useDraft } from '@/core/session/use-draft';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { sendMessage } from '@/corvane/records/team-chat/send-message';
import type { Thread } from '@/corvane/records/team-chat/thread';

/**
 * The text that the user is typing to a group chat. It stays in the field until the server confirms it,
 * and the user can keep typing. `title` names the group in the failure alert.
 */
export function useWaitingText(thread: Thread, title: string, onSent: () => void) {
  const { draft, setDraft } = useDraft(`order chat ${thread.id}`, '');
  const { busy, failed, run } = useJobs<string>(`text to group ${thread.id}`, title);

  const send = () => {
    const text = draft.trim();
    if (!text) return;
    // Retry an unchanged text with its first token: it may have been stored, and only the response lost.
    if (failed?.content === text) return void repeatJob(failed.id);
    const deliver = async ({ id }: Job) => {
      await sendMessage(thread, { message: text, client_token: `tmp_${id}` });
      setDraft((now) => withoutSent(now, draft));
      onSent();
    };
    const whyNot = () => 'The message could not be sent. Please try again.';
    void run('send', deliver, 'Send failed', { content: text, whyNot });
  };

  return { draft, setDraft, sending: busy, send };
}

/** The draft without the part that was sent, which leaves what was typed since. */
const withoutSent = (written: string, sent: string): string =>
  written.startsWith(sent) ? written.slice(sent.length).trimStart() : written;
