/*
 * Shows the articles about a lead, lets a user search for more, and adds or removes single ones.
 * The search runs as the lead's `news` job, while each `ArticleCard` has a job of its own for its
 * removal. The list and the summary are read from `lead`, and the local state covers only the
 * "Done." notice and whether the form is open.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import type { ProspectArticle } from '@/corvane/customers/prospecting/prospect';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { counted, joined } from '@/corvane/kit/format/words';
import { openWeb } from '@/corvane/kit/navigation/open-outside';
import { colors, radius, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { Card } from '@/corvane/kit/ui/card';
import { Empty } from '@/corvane/kit/ui/state-views';
import { text } from '@/corvane/kit/ui/styles';

import { Banner } from '../banner';
import { prospectingApi } from '../prospecting-api';
import { useLeadJob } from '../use-lead-job';
import { NewsForm } from './news-form';
import { TabHead } from './tab-head';
import type { LeadTabProps } from './tab-props';

export function News({ lead }: LeadTabProps) {
  const { busy, error, run } = useLeadJob(lead, 'news', 'News scan failed');
  // Says that a search from this tab has ended well. It is kept apart from `busy`, which can't
  // tell a finished search from one that was never started.
  const [isDone, setIsDone] = useState(false);
  const [adding, setAdding] = useState(false);
  const articles = lead.news ?? [];

  // Clears the old notice first, so "Done." isn't shown during a new search. If `checkNews`
  // rejects, the last line is skipped and the notice stays away.
  const search = async () => {
    setIsDone(false);
    await prospectingApi.checkNews(lead);
    setIsDone(true);
  };

  // An empty list gets its own words instead of a count of 0. While the job is busy, "Searching…"
  // takes the place of either text.
  const count = articles.length ? counted(articles.length, 'article') : 'No news yet';
  // The form is mounted only while `adding` is true, so its own state, such as whether it has been
  // checked, starts afresh each time it opens.
  return (
    <>
      <TabHead message={busy ? 'Searching…' : count}>
        <Button
          title="+ Add article"
          label="Add article"
          kind="secondary"
          compact
          onPress={() => setAdding(true)}
        />
        <Button
          title={articles.length ? 'Find more news' : 'Search for news'}
          icon="search-outline"
          kind="secondary"
          compact
          busy={busy}
          onPress={() => run(search)}
        />
      </TabHead>
      {error !== null && <Banner kind="error" message={error} />}
      {isDone && error === null && <Banner message="Done." />}
      {!!lead.news_summary && (
        <Card title="Executive summary">
          <Text style={text.body}>{lead.news_summary}</Text>
        </Card>
      )}
      {!articles.length && (
        <Empty
          icon="newspaper-outline"
          label="Tap Search for news to pull coverage via Gemini, or add an article."
        />
      )}
      {articles.map((article) => (
        <ArticleCard key={article.id} article={article} lead={lead} />
      ))}
      {adding && <NewsForm leadId={lead.id} onClose={() => setAdding(false)} />}
    </>
  );
}

type CardProps = LeadTabProps & { article: ProspectArticle };

function ArticleCard({ article, lead }: CardProps) {
  const { id, title, body, image_url, published_at, source, source_url } = article;
  // The article's id is part of the job's name, so the cards don't share one name and a removal is
  // tied to its own article. The second argument falls back from the title to the company and then
  // to a plain word, with `||` so that an empty title is passed over too.
  const { busy, run } = useJobs(`article ${id}`, title || lead.company_name || 'Article');
  // Remove is offered on each article, whether it was added by hand or found. The date line marks
  // the manual ones.
  return (
    <Card>
      {!!image_url && (
        <Image
          source={image_url}
          cachePolicy="memory-disk"
          transition={120}
          style={styles.picture}
        />
      )}
      <Text style={text.small}>
        {joined([published_at, source === 'manual' && '· Manual'], ' ')}
      </Text>
      <Text style={text.name}>{title}</Text>
      <Text style={text.detail}>{body}</Text>
      <View style={styles.buttons}>
        {!!source_url && (
          <Button
            title="Open"
            icon="open-outline"
            kind="secondary"
            compact
            onPress={() => void openWeb(source_url)}
          />
        )}
        <Button
          title="Remove"
          icon="trash-outline"
          kind="danger"
          compact
          busy={busy}
          onPress={() => void run('delete', () => prospectingApi.deleteNews(id), 'Delete failed')}
        />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  picture: {
    height: 160,
    marginTop: spacing.xs,
    marginBottom: spacing.md,
    borderRadius: radius.sm,
    backgroundColor: colors.surface3,
  },
  buttons: { flexDirection: 'row', gap: spacing.sm, marginTop: spacing.md },
});
