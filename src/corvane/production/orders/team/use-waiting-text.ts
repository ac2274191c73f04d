import { repeatJob, type Job } from '@/core/jobs/jobs';
import { useDraft } from '@/core/session/use-draft';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { sendMessage } from '@/corvane/records/team-chat/send-message';
import type { Thread } from '@/corvane/records/team-chat/thread';

/**
 * What is written to a group. A text stays in its field until the server has it; one can write on
 * meanwhile. `title` names the group to who is elsewhere when it fails.
 */
export function useWaitingText(thread: Thread, title: string, onSent: () => void) {
  const { draft, setDraft } = useDraft(`group ${thread.id}`, '');
  const { busy, failed, run } = useJobs<string>(`text to group ${thread.id}`, title);

  const send = () => {
    const text = draft.trim();
    if (!text) return;
    // Sent again as it was, it is the same message: only the answer may have been lost.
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

/** What was written on while the beginning was sent. */
const withoutSent = (written: string, sent: string): string =>
  written.startsWith(sent) ? written.slice(sent.length).trimStart() : written;
