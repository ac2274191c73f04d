import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';

import { errorMessage } from '@/core/api/errors';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import type { ProspectReview } from '@/corvane/customers/prospecting/prospect';
import { formatDate } from '@/corvane/kit/format/dates';
import { counted } from '@/corvane/kit/format/words';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { Card } from '@/corvane/kit/ui/card';
import { Empty } from '@/corvane/kit/ui/state-views';
import { text } from '@/corvane/kit/ui/styles';

import { Banner } from '../banner';
import { prospectingApi } from '../prospecting-api';
import { ReviewForm } from './review-form';
import { TabHead } from './tab-head';
import type { LeadTabProps } from './tab-props';

export function Reviews({ lead }: LeadTabProps) {
  const scanning = useOneAtATime();
  const summarizing = useOneAtATime();
  const [message, setMessage] = useState<string | null>(null);
  const [error, setError] = useState<string | null>(null);
  const [adding, setAdding] = useState(false);
  const reviews = lead.reviews ?? [];
  const summary = lead.review_summary;
  const fail = (fallback: string) => (reason: unknown) => setError(errorMessage(reason, fallback));

  const scan = () => {
    setError(null);
    setMessage(null);
    return prospectingApi.scanMoreReviews(lead).then(({ created, skipped = 0 }) => {
      if (created !== undefined) {
        setMessage(`Pulled ${created} new, skipped ${skipped} duplicates.`);
      }
    }, fail('Scan failed.'));
  };
  const summarize = () => {
    setError(null);
    return prospectingApi.summarizeReviews(lead).catch(fail('Summary failed.'));
  };
  const remove = (reviewId: number) =>
    prospectingApi.deleteReview(reviewId).catch(fail('Delete failed.'));

  const count = reviews.length ? counted(reviews.length, 'review') : 'No reviews yet';
  return (
    <>
      <TabHead message={message ?? count}>
        <Button
          title="+ Add review"
          label="Add review"
          kind="secondary"
          compact
          onPress={() => setAdding(true)}
        />
        <Button
          title="Scan more reviews"
          icon="refresh-outline"
          kind="secondary"
          compact
          busy={scanning.busy}
          onPress={() => void scanning.run(scan)}
        />
        <Button
          title={summary ? 'Re-summarize' : 'Summarize with AI'}
          icon="sparkles-outline"
          kind="secondary"
          compact
          busy={summarizing.busy}
          disabled={!reviews.length}
          onPress={() => void summarizing.run(summarize)}
        />
      </TabHead>
      {error !== null && <Banner kind="error" message={error} />}
      {!!summary && (
        <Card title="Executive summary">
          <Text style={text.body}>{summary}</Text>
        </Card>
      )}
      {!reviews.length && (
        <Empty
          icon="star-outline"
          label="No reviews yet. Rescan from Google, Scan more reviews, or add one."
        />
      )}
      {reviews.map((review, i) => (
        <ReviewCard key={review.id ?? `review ${i}`} review={review} onRemove={remove} />
      ))}
      {adding && <ReviewForm leadId={lead.id} onClose={() => setAdding(false)} />}
    </>
  );
}

type CardProps = { review: ProspectReview; onRemove: (reviewId: number) => Promise<void> };

function ReviewCard({ review, onRemove }: CardProps) {
  const { id, author_name, rating, relative_time, published_at, source } = review;
  const { busy, run } = useOneAtATime();
  const isManual = source === 'manual';
  return (
    <Card
      title={author_name || 'Anonymous'}
      action={!!rating && <Text style={text.smallName}>{`★ ${rating}`}</Text>}
    >
      <Text style={text.small}>
        {`${relative_time || formatDate(published_at)}${isManual ? '  · Manual' : ''}`}
      </Text>
      {!!review.text && <Text style={text.body}>{review.text}</Text>}
      {isManual && id != null && (
        <Button
          title="Remove"
          kind="danger"
          compact
          busy={busy}
          style={styles.remove}
          onPress={() => void run(() => onRemove(id))}
        />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({ remove: { alignSelf: 'flex-start', marginTop: spacing.sm } });
