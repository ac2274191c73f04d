import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { dataOrNull } from '@/core/api/answers';
import { errorMessage } from '@/core/api/errors';
import { useRouteId } from '@/core/navigation/route-params';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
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
import { ErrorView } from '@/corvane/kit/ui/state-views';

import { profilePath, prospectingApi } from '../prospecting-api';
import { ScoreBadge } from '../score-badge';
import { useOwnCopy } from '../use-own-copy';
import { Contacts } from './contacts';
import { News } from './news';
import { Overview } from './overview';
import { Photos } from './photos';
import { Reviews } from './reviews';
import type { LeadTabProps } from './tab-props';

const NOT_FOUND = 'Lead not found.';

export function ProspectingDetailScreen() {
  const id = useRouteId();
  if (!id) return <NotFound title="Lead" message={NOT_FOUND} fallbackHref="/prospecting" />;
  return <ProspectingProfile key={id} id={id} />;
}

function ProspectingProfile({ id }: { id: number }) {
  const query = useQuery(profilePath(id), undefined, dataOrNull<ProspectLead>);
  const [lead, change] = useOwnCopy(query.data);
  const [failure, setFailure] = useState<string | null>(null);
  const [tab, setTab] = useRecordTab(TABS);

  const onChanged: LeadTabProps['onChanged'] = (news) =>
    change((now) => ({ ...now, ...(news instanceof Function ? news(now) : news) }));
  const retry = () => {
    setFailure(null);
    query.refetch();
  };
  return (
    <Screen>
      <ScreenHeader
        title={lead?.company_name ?? 'Lead'}
        fallbackHref="/prospecting"
        right={lead && <ScoreBadge score={lead.score} />}
      />
      {failure !== null ? (
        <ErrorView message={failure} onRetry={retry} />
      ) : (
        <RecordView query={query} loading="Loading lead…" missing={NOT_FOUND}>
          {(read) => (
            <Profile
              lead={lead ?? read}
              tab={tab}
              onTab={setTab}
              onChanged={onChanged}
              onFailed={setFailure}
            />
          )}
        </RecordView>
      )}
    </Screen>
  );
}

const TABS = [
  { key: 'overview', label: 'Overview', icon: 'grid-outline' },
  { key: 'photos', label: 'Photos', icon: 'image-outline' },
  { key: 'reviews', label: 'Reviews', icon: 'star-outline' },
  { key: 'contacts', label: 'Contacts', icon: 'people-outline' },
  { key: 'flooring', label: '3D Flooring', icon: 'cube-outline' },
  { key: 'news', label: 'News', icon: 'newspaper-outline' },
] as const;

type ActionProps = LeadTabProps & { onFailed: (message: string) => void };
type TabKey = (typeof TABS)[number]['key'];
type ProfileProps = ActionProps & { tab: TabKey; onTab: (tab: TabKey) => void };

function Profile({ tab, onTab, onFailed, ...props }: ProfileProps) {
  const content = {
    overview: <Overview {...props} />,
    photos: <Photos {...props} />,
    reviews: <Reviews {...props} />,
    contacts: <Contacts {...props} />,
    flooring: <Flooring companyId={props.lead.id} />,
    news: <News {...props} />,
  };
  return (
    <RecordTabs
      tabs={TABS}
      activeKey={tab}
      onChange={onTab}
      head={<Actions {...props} onFailed={onFailed} />}
    >
      {content[tab]}
    </RecordTabs>
  );
}

function Actions({ lead, onChanged, onFailed }: ActionProps) {
  const scoring = useOneAtATime();
  const rescanning = useOneAtATime();
  const score = () =>
    prospectingApi
      .score(lead.id)
      .then(onChanged, (reason) => onFailed(errorMessage(reason, 'Scoring failed.')));
  const rescan = () =>
    prospectingApi
      .rescanGoogle(lead.id)
      .then(() => prospectingApi.profile(lead.id))
      .then(onChanged, (reason) => onFailed(errorMessage(reason, 'Rescan failed.')));
  return (
    <View style={styles.actions}>
      <Button
        title={lead.score == null ? 'Score' : 'Re-score'}
        icon="sparkles-outline"
        kind="secondary"
        compact
        busy={scoring.busy}
        onPress={() => void scoring.run(score)}
      />
      <Button
        title="Rescan from Google"
        icon="refresh-outline"
        kind="secondary"
        compact
        busy={rescanning.busy}
        onPress={() => void rescanning.run(rescan)}
      />
    </View>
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
