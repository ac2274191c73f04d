import { StyleSheet, View } from 'react-native';

import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import type { IconName } from '@/corvane/kit/icons/icon';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';

import { lookupOutcome, scanOutcome, whyFailed } from './lead-rules';
import { prospectingApi } from './prospecting-api';

type Outcome = {
  /** What came of a job, or null when another one begins. */
  onMessage: (message: string | null) => void;
};

type Props = Outcome & {
  workstation: number;
  city?: string;
  /** What the scan is said to look through. */
  place: string;
  unscored: number;
};

/** The server's jobs for a place. They can run side by side. */
export function JobButtons({ workstation, city, place, unscored, ...outcome }: Props) {
  return (
    <View style={styles.row}>
      <JobButton
        {...outcome}
        title={`Scan ${place}`}
        icon="search-outline"
        failure="Scan failed"
        job={async () => scanOutcome(await prospectingApi.scanRestaurants(workstation, city))}
      />
      <JobButton
        {...outcome}
        title="Find contacts"
        icon="people-outline"
        failure="Apollo failed"
        job={async () => lookupOutcome(await prospectingApi.enrichContactsBatch(workstation, city))}
      />
      <JobButton
        {...outcome}
        title="Scan news"
        icon="newspaper-outline"
        failure="News failed"
        unexplained="News scan failed."
        job={async () =>
          (await prospectingApi.scanNewsByState(workstation)).message || 'News scan complete.'
        }
      />
      <JobButton
        {...outcome}
        title={unscored ? `Score ${unscored}` : 'Score'}
        icon="sparkles-outline"
        failure="Scoring failed"
        disabled={unscored === 0}
        job={async () => (await prospectingApi.scoreBatch()).message || 'Scoring complete.'}
      />
    </View>
  );
}

type JobProps = Outcome & {
  title: string;
  icon: IconName;
  failure: string;
  /** Said in its place when nobody says why. */
  unexplained?: string;
  disabled?: boolean;
  /** Gives what came of it in words. */
  job: () => Promise<string>;
};

function JobButton(props: JobProps) {
  const { title, icon, failure, unexplained, disabled, job, onMessage } = props;
  const { busy, run } = useOneAtATime();
  const start = async () => {
    onMessage(null);
    try {
      onMessage(await job());
    } catch (reason) {
      onMessage(whyFailed(failure, reason, unexplained));
    }
  };
  return (
    <Button
      title={title}
      icon={icon}
      kind="secondary"
      compact
      busy={busy}
      disabled={disabled}
      onPress={() => void run(start)}
    />
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: spacing.sm,
    marginHorizontal: spacing.lg,
    marginBottom: spacing.md,
  },
});
