/*
 * Renders a row of job buttons with a banner for each job that has ended. The `works` table
 * describes every button, and `start` hands its `act` to `useJobs` under the name in `failed`. The
 * jobs that come back are matched to their button by that name: running ones make it busy, ended
 * ones become banners through `outcome`. Jobs are kept per place, so another city or state has its
 * own list.
 */
import { StyleSheet, View } from 'react-native';

import { useJobs } from '@/corvane/kit/data/use-jobs';
import type { IconName } from '@/corvane/kit/icons/icon';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';

import { Banner } from './banner';
import { lookupOutcome, scanOutcome, whyFailed } from './lead-rules';
import { prospectingApi } from './prospecting-api';

type Props = {
  workstation: number;
  /**
   * Passed on to the restaurant scan and the contact lookup. The news scan takes only the
   * workstation.
   */
  city?: string;
  /** The name of the city or state to scan, for the button's label. */
  place: string;
  /**
   * The number of leads to score, shown on the button. At 12 it reads "Score 12", and at 0 it
   * reads "Score" and is disabled.
   */
  unscored: number;
};

type Work = {
  title: string;
  icon: IconName;
  /**
   * The error text, which is also the job's name, its turn and the button's key. It must therefore
   * be unique among the works.
   */
  failed: string;
  /** The whole error message if the server gives no reason. Defaults to `failed`. */
  unexplained?: string;
  disabled?: boolean;
  /** Runs the job and resolves to its result message. */
  act: () => Promise<string>;
};

/** Buttons that start server jobs for the leads in a city or state, and the last results. */
export function JobButtons({ workstation, city, place, unscored }: Props) {
  const { jobs, forget, run } = useJobs(`prospects in ${place}`, `Prospects in ${place}`);
  const works: Work[] = [
    {
      title: `Scan ${place}`,
      icon: 'search-outline',
      failed: 'Scan failed',
      act: async () => scanOutcome(await prospectingApi.scanRestaurants(workstation, city)),
    },
    {
      title: 'Find contacts',
      icon: 'people-outline',
      failed: 'Apollo failed',
      act: async () => lookupOutcome(await prospectingApi.enrichContactsBatch(workstation, city)),
    },
    {
      title: 'Scan news',
      icon: 'newspaper-outline',
      failed: 'News failed',
      unexplained: 'News scan failed.',
      act: async () =>
        (await prospectingApi.scanNewsByState(workstation)).message || 'News scan complete.',
    },
    {
      title: unscored ? `Score ${unscored}` : 'Score',
      icon: 'sparkles-outline',
      failed: 'Scoring failed',
      disabled: unscored === 0,
      act: async () => (await prospectingApi.scoreBatch()).message || 'Scoring complete.',
    },
  ];

  const ended = jobs.filter(({ status }) => status !== 'running');
  const start = ({ failed, act }: Work) => {
    // Starting any job first removes the results of the ended ones, so old banners don't mix with
    // the new result. Running jobs are kept.
    ended.forEach(forget);
    void run(failed, act, failed, { inline: true, stays: true, turn: failed });
  };
  // A finished job's result is the message that `act` resolved to. For a failed one, the message
  // is built from its name and its failure.
  const outcome = ({ name, status, result, failure }: (typeof jobs)[number]) => {
    if (status === 'done') return String(result);
    // The lookup can't come up empty as long as jobs are started only through `start`, which names
    // them after a work's `failed`. Renaming that text breaks the match for jobs still in the list
    // under the old name.
    const { unexplained } = works.find(({ failed }) => failed === name)!;
    return whyFailed(name, failure, unexplained);
  };
  return (
    <>
      <View style={styles.row}>
        {works.map((work) => (
          <Button
            key={work.failed}
            title={work.title}
            icon={work.icon}
            kind="secondary"
            compact
            busy={jobs.some(({ name, status }) => name === work.failed && status === 'running')}
            disabled={work.disabled}
            onPress={() => start(work)}
          />
        ))}
      </View>
      {ended.map((job) => (
        <Banner key={job.id} message={outcome(job)} />
      ))}
    </>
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
