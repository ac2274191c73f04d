/*
 * Shows job openings and applications under two tabs. The chosen segment decides both which list
 * is drawn and which of the two queries is switched on, while the queries themselves live in the
 * screen and so outlast a change of tab. Openings get a row of their own with a count of pending
 * applications; applications use the general list item. Nothing here can be pressed but the tabs
 * and the header.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { quietRows, rowsOfQuery } from '@/corvane/kit/data/row-source';
import { useFetched } from '@/corvane/kit/data/use-fetched';
import { joined } from '@/corvane/kit/format/words';
import { colors, fonts } from '@/corvane/kit/theme/tokens';
import { ListCard } from '@/corvane/kit/ui/list-card';
import { ListItem } from '@/corvane/kit/ui/list-item';
import { RowList } from '@/corvane/kit/ui/row-list';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';
import { Segmented } from '@/corvane/kit/ui/segmented';
import { StatusBadge } from '@/corvane/kit/ui/status-badge';
import { text } from '@/corvane/kit/ui/styles';

import { fetchCareersApplications, fetchCareersJobs, type JobOpening } from './api';
import { applicationDetails, jobDetails } from './careers-texts';

/**
 * The const assertion keeps the keys as literals, from which the type of the segment state below
 * is derived. A new tab also needs a query and a branch in the screen.
 */
const SEGMENTS = [
  { key: 'jobs', label: 'Jobs' },
  { key: 'applications', label: 'Applications' },
] as const;

const FAILED = 'Could not load careers.';

export function CareersScreen() {
  const [segment, setSegment] = useState<(typeof SEGMENTS)[number]['key']>('jobs');
  // Each list has a query of its own, so that an error in one isn't shown in the other.
  const jobs = useFetched(['job openings'], fetchCareersJobs, FAILED, segment === 'jobs');
  // The wrapper calls the fetcher without arguments, so its params stay the default empty object
  // whatever the hook passes to its callback.
  const applications = useFetched(
    ['job applications'],
    () => fetchCareersApplications(),
    FAILED,
    segment === 'applications',
  );
  // The two lists stand in the same place in the tree, so their different keys make React mount a
  // fresh one on a change of tab instead of carrying over state such as the scroll position.
  return (
    <Screen>
      <ScreenHeader title="Careers" fallbackHref="/settings" />
      <Segmented options={SEGMENTS} value={segment} onChange={setSegment} />
      {segment === 'jobs' ? (
        <RowList
          key="jobs"
          list={quietRows(rowsOfQuery(jobs))}
          loading="Loading…"
          empty="No job openings"
          emptyIcon="briefcase-outline"
          renderRow={(job) => <JobRow job={job} />}
        />
      ) : (
        <RowList
          key="applications"
          list={quietRows(rowsOfQuery(applications))}
          loading="Loading…"
          empty="No applications"
          emptyIcon="briefcase-outline"
          renderRow={(application) => (
            <ListItem
              title={joined([application.first_name, application.last_name], ' ')}
              subtitle={applicationDetails(application)}
              status={application.status || null}
            />
          )}
        />
      )}
    </Screen>
  );
}

/**
 * The double negation hides the badge for 0 as well as null. A bare 0 would be rendered as text
 * outside a Text element, which React Native doesn't allow. An is_active of null or undefined
 * reads as Closed.
 */
function JobRow({ job }: { job: JobOpening }) {
  const { title, pending_count, is_active } = job;
  return (
    <ListCard>
      <View style={styles.texts}>
        <Text style={text.name} numberOfLines={1}>
          {title}
        </Text>
        <Text style={text.muted} numberOfLines={1}>
          {jobDetails(job)}
        </Text>
      </View>
      {!!pending_count && (
        <View style={styles.pending}>
          <Text style={styles.count} aria-label={`${pending_count} pending`}>
            {pending_count}
          </Text>
        </View>
      )}
      <StatusBadge status={is_active ? 'Active' : 'Closed'} />
    </ListCard>
  );
}

/**
 * The line height of 22 is twice the radius of 11, so a single digit sits in a circle and a longer
 * number widens it to a pill.
 */
const styles = StyleSheet.create({
  texts: { flex: 1, minWidth: 0 },
  pending: {
    minWidth: 22,
    alignItems: 'center',
    paddingHorizontal: 6,
    borderRadius: 11,
    backgroundColor: colors.warning,
  },
  count: { fontFamily: fonts.semibold, fontSize: 12, lineHeight: 22, color: '#000000' },
});
