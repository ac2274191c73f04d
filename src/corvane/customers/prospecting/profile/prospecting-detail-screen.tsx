/*
 * Opens one lead by the id in the route and shows it in tabs. The data flows one way: the screen
 * checks the id, `ProspectingProfile` loads the lead, and `Profile` passes it to the active tab
 * and to the actions above. Scoring and rescanning sit in that shared head, so they can be reached
 * from each tab.
 */
import { StyleSheet, View } from 'react-native';

import { dataOrNull } from '@/core/api/answers';
import { useRouteId } from '@/core/navigation/route-params';
import type { ProspectLead } from '@/corvane/customers/prospecting/prospect';
import { Flooring } from '@/corvane/customers/scans/flooring';
import { useQuery } from '@/corvane/kit/data/use-query';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { NotFound } from '@/corvane/kit/ui/not-found';
import { RecordTabs, useRecordTab } from '@/corvane/kit/ui/record-tabs';
import { RecordView } from '@/corvane/kit/ui/record-view';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';

import { Banner } from '../banner';
import { profilePath, prospectingApi } from '../prospecting-api';
import { ScoreBadge } from '../score-badge';
import { useLeadJob } from '../use-lead-job';
import { Contacts } from './contacts';
import { News } from './news';
import { Overview } from './overview';
import { Photos } from './photos';
import { Reviews } from './reviews';
import type { LeadTabProps } from './tab-props';

/**
 * Used both for a route without a usable id and for a lead that the query doesn't find, so the two
 * cases read the same.
 */
const NOT_FOUND = 'Lead not found.';

export function ProspectingDetailScreen() {
  const id = useRouteId();
  // The query lives in a separate component so that it isn't started without an id. Hooks can't be
  // called conditionally, but a component can be left out.
  if (!id) return <NotFound title="Lead" message={NOT_FOUND} fallbackHref="/prospecting" />;
  // The `key` makes React mount a new profile when the id changes, so local state from one lead
  // doesn't carry over to the next.
  return <ProspectingProfile key={id} id={id} />;
}

function ProspectingProfile({ id }: { id: number }) {
  // `dataOrNull` is given its type here without being called. The query applies it to the answer,
  // which makes `data` a lead or null.
  const query = useQuery(profilePath(id), undefined, dataOrNull<ProspectLead>);
  const { data } = query;
  // The header is outside `RecordView`, so the title and the way back are there while the lead
  // loads or if it is missing. Until there is data, the title is "Lead" and there is no score
  // badge.
  return (
    <Screen>
      <ScreenHeader
        title={data?.company_name ?? 'Lead'}
        fallbackHref="/prospecting"
        right={data && <ScoreBadge score={data.score} />}
      />
      <RecordView query={query} loading="Loading lead…" missing={NOT_FOUND}>
        {(lead) => <Profile lead={lead} />}
      </RecordView>
    </Screen>
  );
}

/**
 * `as const` keeps the keys as literal types, which lets `content[tab]` be checked. A new tab
 * needs an entry here and one under the same key in `content`.
 */
const TABS = [
  { key: 'overview', label: 'Overview', icon: 'grid-outline' },
  { key: 'photos', label: 'Photos', icon: 'image-outline' },
  { key: 'reviews', label: 'Reviews', icon: 'star-outline' },
  { key: 'contacts', label: 'Contacts', icon: 'people-outline' },
  { key: 'flooring', label: '3D Flooring', icon: 'cube-outline' },
  { key: 'news', label: 'News', icon: 'newspaper-outline' },
] as const;

function Profile({ lead }: LeadTabProps) {
  const [tab, setTab] = useRecordTab(TABS);
  // Building this object only creates elements and doesn't mount them. Just the one for the active
  // tab is passed on, so the hooks of the other tabs don't run.
  const content = {
    overview: <Overview lead={lead} />,
    photos: <Photos lead={lead} />,
    reviews: <Reviews lead={lead} />,
    contacts: <Contacts lead={lead} />,
    flooring: <Flooring companyId={lead.id} />,
    news: <News lead={lead} />,
  };
  return (
    <RecordTabs tabs={TABS} activeKey={tab} onChange={setTab} head={<Actions lead={lead} />}>
      {content[tab]}
    </RecordTabs>
  );
}

function Actions({ lead }: LeadTabProps) {
  // Two separate jobs, so that one button can be busy while the other is free, and each keeps its
  // own error.
  const scoring = useLeadJob(lead, 'score', 'Scoring failed');
  const rescanning = useLeadJob(lead, 'rescan', 'Rescan failed');
  // Both errors can show at once. The index is a stable key here because the two jobs are always
  // listed in the same order. A score of 0 counts as scored, so the button then says "Re-score".
  return (
    <>
      {[scoring, rescanning].map(
        ({ error }, i) => error && <Banner key={i} kind="error" message={error} />,
      )}
      <View style={styles.actions}>
        <Button
          title={lead.score == null ? 'Score' : 'Re-score'}
          icon="sparkles-outline"
          kind="secondary"
          compact
          busy={scoring.busy}
          onPress={() => scoring.run(() => prospectingApi.score(lead))}
        />
        <Button
          title="Rescan from Google"
          icon="refresh-outline"
          kind="secondary"
          compact
          busy={rescanning.busy}
          onPress={() => rescanning.run(() => prospectingApi.rescanGoogle(lead))}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  actions: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: spacing.sm,
    marginHorizontal: spacing.lg,
    marginBottom: spacing.xs,
  },
});
