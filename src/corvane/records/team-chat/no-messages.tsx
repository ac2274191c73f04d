import { InsteadOfMessages } from '@/corvane/kit/messaging/thread-frame';
import { Empty, ErrorView, Loading } from '@/corvane/kit/ui/state-views';

type Props = {
  loading: boolean;
  error: string | null;
  onRetry: () => void;
};

/** Takes the place of a chat's messages while they load, after an error, or if there are none. */
export function NoMessages({ loading, error, onRetry }: Props) {
  return (
    <InsteadOfMessages>
      {loading ? (
        <Loading label="Loading messages…" />
      ) : error !== null ? (
        <ErrorView message={error} onRetry={onRetry} />
      ) : (
        <Empty label="No messages yet" icon="chatbubble-outline" />
      )}
    </InsteadOfMessages>
  );
}
