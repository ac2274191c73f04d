/*
 * Lays out a company's reviews from top to bottom: overall rating, summary, then one row per
 * review. Ratings go through `ratingOf` before use, both the overall one and those of single
 * reviews, because they may arrive as strings. Parts without data are left out.
 */
import { StyleSheet, Text, View } from 'react-native';

import { recordsOf } from '@/core/api/answers';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { Card } from '@/corvane/kit/ui/card';
import { text } from '@/corvane/kit/ui/styles';
import type {
  CompanyReview,
  ProspectingDetail,
} from '@/corvane/records/companies/prospecting-detail';

import { ratingOf } from './found-online';
import { Stars } from './stars';

/** The online reviews of a company, with its rating and a summary. */
export function ReviewsTab({ pd }: { pd: ProspectingDetail }) {
  const { reviews_count, review_summary } = pd;
  // Must be a real number for `toFixed`. The string "4.5" becomes 4.5, and a missing rating
  // becomes null, which hides the card. A rating of 0 is not null and shows as "0.0".
  const rating = ratingOf(pd.rating);
  return (
    <View style={styles.tab}>
      {rating !== null && (
        <Card style={styles.rating}>
          <Text style={styles.figure}>{rating.toFixed(1)}</Text>
          <View style={styles.stars}>
            <Stars rating={rating} />
            {reviews_count != null && <Text style={text.muted}>{`${reviews_count} reviews`}</Text>}
          </View>
        </Card>
      )}
      {!!review_summary && (
        <Card title="Summary" action={<Icon name="sparkles" size={16} />}>
          <Text style={text.body}>{review_summary}</Text>
        </Card>
      )}
      {recordsOf<CompanyReview>(pd.reviews).map((review, i) => (
        <ReviewRow key={review.id ?? i} review={review} />
      ))}
    </View>
  );
}

/**
 * One review. A missing or blank author name reads "Anonymous", and a review without text keeps
 * its head line only. Longer texts are cut after six lines.
 */
function ReviewRow({ review }: { review: CompanyReview }) {
  // Null leaves out the stars, so an unrated review doesn't look like one with zero stars.
  const rating = ratingOf(review.rating);
  return (
    <View style={styles.review}>
      <View style={styles.head}>
        <Text style={[text.smallName, styles.author]} numberOfLines={1}>
          {review.author_name?.trim() || 'Anonymous'}
        </Text>
        {rating !== null && <Stars rating={rating} />}
      </View>
      {!!review.text && (
        <Text style={text.detail} numberOfLines={6}>
          {review.text}
        </Text>
      )}
    </View>
  );
}

/**
 * `author` takes the free width of the head line, which pushes the stars to its right edge.
 */
const styles = StyleSheet.create({
  tab: { paddingTop: spacing.sm },
  rating: { flexDirection: 'row', alignItems: 'center', gap: spacing.lg },
  figure: { fontFamily: fonts.semibold, fontSize: 34, lineHeight: 46, color: colors.text },
  stars: { gap: spacing.xs },
  review: {
    gap: spacing.xs,
    marginHorizontal: spacing.lg,
    paddingVertical: spacing.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.border,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.md },
  author: { flex: 1 },
});
