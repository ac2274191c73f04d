/*
 * Runs an online search for a company's employees as a background job and words its result. The
 * button starts the job, discoverContacts does the searching and importing, and the returned
 * counts are kept as the job's result. The message is derived from the latest job at each render,
 * so no separate state has to be kept in step with it.
 */
import { StyleSheet, Text, View } from 'react-native';

import { OddAnswer } from '@/core/api/answers';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { counted } from '@/corvane/kit/format/words';
import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';

import { discoverContacts, type Discovery } from './company-contacts-api';

type Props = { companyId: number; companyName?: string | null };

/** A button that searches online for a company's employees and adds them as contacts. */
export function DiscoveryBar({ companyId, companyName }: Props) {
  // The id keeps the jobs of different companies apart, so one company's result doesn't show up at
  // another.
  const place = `discovery of company ${companyId}`;
  const { busy, jobs, run } = useJobs(place, companyName || 'Company');
  // Take the result from the background action, so that it still shows when the user returns.
  const last = jobs.at(-1);
  // Only a finished job has a result to show. With no job yet, or with one running or failed, this
  // is false and no message appears, so a new search also hides the previous result.
  const outcome = last?.status === 'done' && (last.result as Discovery);

  const discover = async () => {
    const discovery = await discoverContacts(companyId);
    // Throwing makes the job count as failed, so the user gets the failure text instead of a
    // message built from the counts.
    if (noneCouldBeAdded(discovery)) throw new OddAnswer();
    return discovery;
  };
  const whyNot = 'Could not fetch online data. Please try again.';

  return (
    <>
      <Button
        title={busy ? 'Finding & adding contacts…' : 'Discover & add contacts'}
        icon="sparkles"
        busy={busy}
        kind="secondary"
        onPress={() => void run('discover', discover, 'Discovery failed', { whyNot, stays: true })}
      />
      {outcome && <Outcome {...inWords(outcome, companyName)} />}
    </>
  );
}

/**
 * With 3 wanted and 0 added the discovery failed; with 3 wanted and 1 added it is a success that
 * reports 1. With 0 wanted there was nothing to add, which is no failure.
 */
const noneCouldBeAdded = ({ configured, wanted, added }: Discovery): boolean =>
  configured && wanted > 0 && added === 0;

type Words = { icon: IconName; text: string; warns?: boolean };

/** The message that reports a discovery's result. */
export function inWords(outcome: Discovery, companyName?: string | null): Words {
  // The order matters: a search that isn't set up also has zero counts, so it must be ruled out
  // before they are read. Found 4 and added 0 gets past discover only if none was wanted.
  const { configured, added, found } = outcome;
  if (!configured) {
    return { icon: 'alert-circle', text: 'Online discovery isn’t set up yet.', warns: true };
  }
  if (added > 0) {
    return {
      icon: 'checkmark-circle',
      text: `Added ${counted(added, 'contact')} to ${companyName || 'this company'}`,
    };
  }
  if (found > 0) {
    return { icon: 'search', text: 'All found contacts are already in your CRM' };
  }
  return {
    icon: 'search',
    text: companyName ? `No contacts found for ${companyName}` : 'No contacts found',
  };
}

/**
 * The polite live region lets a screen reader announce the result without interrupting what it is
 * reading.
 */
function Outcome({ icon, text, warns = false }: Words) {
  const ink = warns ? colors.warning : colors.textSecondary;
  return (
    <View style={styles.outcome} role="status" accessibilityLiveRegion="polite">
      <Icon name={icon} size={18} color={ink} />
      <Text style={[styles.text, { color: ink }]}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  outcome: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    padding: spacing.md,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface2,
  },
  text: { flex: 1, fontFamily: fonts.regular, fontSize: 13, lineHeight: 20 },
});
