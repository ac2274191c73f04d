/*
 * Shows a lead's reviews with their summary, and lets a user scan for more, have them summarized,
 * or add one by hand. Scanning and summarizing are separate jobs of the lead, each with its own
 * busy state and error. The reviews and the summary come from `lead`, while the result of the last
 * scan and the open form are local. Each `ReviewCard` handles the removal of its own review.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';

import type { ProspectReview } from '@/corvane/customers/prospecting/prospect';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { formatDate } from '@/corvane/kit/format/dates';
import { counted } from '@/corvane/kit/format/words';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { Card } from '@/corvane/kit/ui/card';
import { Empty } from '@/corvane/kit/ui/state-views';
import { text } from '@/corvane/kit/ui/styles';

import { Banner } from '../banner';
import { prospectingApi } from '../prospecting-api';
import { useLeadJob } from '../use-lead-job';
import { ReviewForm } from './review-form';
import { TabHead } from './tab-head';
import type { LeadTabProps } from './tab-props';

export function Reviews({ lead }: LeadTabProps) {
  const scanning = useLeadJob(lead, 'reviews', 'Scan failed');
  const summarizing = useLeadJob(lead, 'summary', 'Summary failed');
  // Result of the last scan. While set, it replaces the review count in the head, until another
  // scan clears it.
  const [message, setMessage] = useState<string | null>(null);
  const [adding, setAdding] = useState(false);
  const reviews = lead.reviews ?? [];
  const summary = lead.review_summary;

  const scan = async () => {
    setMessage(null);
    // `skipped` defaults to 0 so that the message doesn't read "undefined", while `created` has no
    // default because its absence means something below.
    const { created, skipped = 0 } = await prospectingApi.scanMoreReviews(lead);
    // Without a `created` count there is nothing to report, and the head goes on showing the
    // number of reviews. A count of 5 without `skipped` gives "Pulled 5 new, skipped 0
    // duplicates."
    if (created !== undefined) {
      setMessage(`Pulled ${created} new, skipped ${skipped} duplicates.`);
    }
  };

  const count = reviews.length ? counted(reviews.length, 'review') : 'No reviews yet';
  // Summarizing is disabled without reviews, as there would be nothing to sum up. A review can
  // lack an id, so its place in the list then serves as the key. Errors get banners of their own
  // here, so they don't hide the message in the head.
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
          onPress={() => scanning.run(scan)}
        />
        <Button
          title={summary ? 'Re-summarize' : 'Summarize with AI'}
          icon="sparkles-outline"
          kind="secondary"
          compact
          busy={summarizing.busy}
          disabled={!reviews.length}
          onPress={() => summarizing.run(() => prospectingApi.summarizeReviews(lead))}
        />
      </TabHead>
      {[scanning, summarizing].map(
        ({ error }, i) => error && <Banner key={i} kind="error" message={error} />,
      )}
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
        <ReviewCard key={review.id ?? `review ${i}`} review={review} lead={lead} />
      ))}
      {adding && <ReviewForm leadId={lead.id} onClose={() => setAdding(false)} />}
    </>
  );
}

type CardProps = LeadTabProps & { review: ProspectReview };

function ReviewCard({ review, lead }: CardProps) {
  const { id, author_name, rating, relative_time, published_at, source } = review;
  // `||` passes over an empty company name as well as a missing one. The id in the job's name ties
  // a removal to this review.
  const { busy, run } = useJobs(`review ${id}`, lead.company_name || 'Review');
  // Decides both the "Manual" mark and whether the review can be removed.
  const isManual = source === 'manual';
  // Remove needs an id as well, because `deleteReview` has nothing else to go by, and the check
  // against null lets TypeScript accept `id` there. The stored relative time is preferred, and the
  // formatted date steps in if it is empty. `!!rating` keeps a rating of 0 from being passed to
  // the card as a bare number.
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
          onPress={() => void run('delete', () => prospectingApi.deleteReview(id), 'Delete failed')}
        />
      )}
    </Card>
  );
}

/**
 * `flex-start` keeps the button at its own width instead of letting it stretch across the card.
 */
const styles = StyleSheet.create({ remove: { alignSelf: 'flex-start', marginTop: spacing.sm } });
