/*
 * Shows one daily report and lets its author submit it. The draft lives in useDailyReport: an edit
 * in the form view goes through setForm, is autosaved, and comes back as a new form that is
 * validated again on the next render. While something is missing, the submit button is disabled
 * and a list of problems stands in place of the hint. A tap on the button measures the time
 * worked, then submits, and onSubmitted gets that time once the report is in.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';
import { KeyboardAwareScrollView } from '@/core/device/keyboard';
import { formatDateAs } from '@/core/format/formatters';
import { useActiveWorkstation } from '@/core/spaces/active-workstation';
import { useSpaces } from '@/core/spaces/use-spaces';
import { colors, radius, spacing, tabBarSpace } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { text } from '@/corvane/kit/ui/styles';
import { useClockLocation } from '@/corvane/live/clock/clock-location-provider';
import { workedElapsedSeconds } from '@/corvane/people/time-tracking/worked-time';

import { computeProduction, readSystemFacts } from './figures';
import { needsExplanation, validateProductionManager, type Problem } from './pm-form';
import { ProductionManagerFormView } from './production-manager-form';
import { isHandedIn, type DailyReport } from './report';
import { PM } from './texts';
import { useDailyReport } from './use-daily-report';

const TIME = { hour: 'numeric', minute: '2-digit', hour12: true } as const;

type Props = {
  report: DailyReport;
  /** Called once the report is submitted, with the seconds worked in the shift. */
  onSubmitted: (worked: number) => void;
};

export function ReportForm({ report, onSubmitted }: Props) {
  const daily = useDailyReport(report);
  const { form, setForm, submit, submitting, readOnly, error } = daily;
  // Worked out anew on each render, so the button and the list follow the answers at once. With
  // quality_rejected "yes", areas_clean still null and no remarks, both problems are listed: one
  // question is open, and the "yes" needs an explanation.
  const { problems, canSubmit } = validateProductionManager(form);
  // Not the same as readOnly. A draft that the user has no right to update is read-only as well,
  // but it must not be described as submitted: it shows neither the submit button nor the hint
  // about submitted reports.
  const handedIn = isHandedIn(report);

  const shop = useActiveWorkstationName();
  // True only while the report can be edited and names no shop, so a location that is already in
  // the report is never replaced by the active workstation.
  const isNameless = !readOnly && !form.location;
  // An effect event sees the form of the latest render. The shop's name can load after the user
  // has begun to answer, and spreading an older form here would wipe those answers.
  const fillInShop = useEffectEvent(() => shop && setForm({ ...form, location: shop }));
  // Runs again when the name loads or the location becomes empty, but not on each edit. Filling in
  // the location makes isNameless false, which ends the cycle. The change goes through setForm, so
  // it is autosaved like an edit by hand.
  useEffect(() => {
    if (shop && isNameless) fillInShop();
  }, [shop, isNameless]);

  // Without a clock location there is nothing to destructure; the empty object then leaves clock
  // undefined instead of throwing.
  const { clock } = useClockLocation() ?? {};
  const send = () => {
    // Measured before the request goes out, because submitting the report clocks the user out. The
    // callback then uses this number and not a clock that has since stopped.
    const worked = workedElapsedSeconds(clock);
    submit(() => onSubmitted(worked));
  };
  // The "handled" setting lets a tap reach a button while the keyboard is open, instead of only
  // closing the keyboard. During a submit the fields are locked through readOnly || submitting,
  // but the button depends on readOnly alone, so it stays in view and shows that it is busy.
  return (
    <KeyboardAwareScrollView
      bottomOffset={spacing.xl}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode={HIDE_KEYBOARD_ON_DRAG}
      contentContainerStyle={styles.page}
    >
      <View style={styles.head}>
        <Text style={text.detail}>
          {`${PM.header.date}: ${report.report_date || '—'}`}
          {!!form.location && `  ·  ${PM.header.shop}: ${form.location}`}
        </Text>
        <Text style={text.small} role="status" accessibilityLiveRegion="polite">
          {handedIn ? PM.alreadySubmitted : stateOf(daily)}
        </Text>
      </View>
      <ProductionManagerFormView
        form={form}
        onChange={setForm}
        production={computeProduction(report.derived)}
        facts={readSystemFacts(report.derived)}
        readOnly={readOnly || submitting}
        blockersRequired={needsExplanation(form)}
      />
      <View style={styles.end}>
        {!!error && (
          <Text style={[text.detail, styles.error]} role="alert" accessibilityLiveRegion="polite">
            {error}
          </Text>
        )}
        {handedIn && <Text style={text.muted}>{PM.readOnlyHint}</Text>}
        {!readOnly && (
          <>
            {canSubmit ? (
              <Text style={text.muted}>{PM.submitHint}</Text>
            ) : (
              <Problems problems={problems} />
            )}
            <Button
              title={submitting ? PM.submitting : PM.submit}
              busy={submitting}
              disabled={!canSubmit}
              onPress={send}
            />
          </>
        )}
      </View>
    </KeyboardAwareScrollView>
  );
}

/** The text of the autosave status. */
function stateOf(daily: ReturnType<typeof useDailyReport>): string {
  // The order of the checks sets the priority: a save under way hides the unsaved notice, and the
  // time of the last save appears only when neither applies. Before the first save in this session
  // the text is empty.
  const { readOnly, saving, unsaved, lastSavedAt } = daily;
  if (readOnly) return '';
  if (saving) return PM.saving;
  if (unsaved) return PM.unsaved;
  return lastSavedAt ? PM.savedAt(formatDateAs(lastSavedAt, 'es-MX', TIME)) : '';
}

/**
 * The problem's key serves both as the React key and to look up its text. A new kind of problem
 * therefore needs an entry of the same name in PM.validation.
 */
const Problems = ({ problems }: { problems: Problem[] }) => (
  <View style={styles.problems} accessibilityLiveRegion="polite">
    <Text style={text.smallName}>{PM.validation.title}</Text>
    {problems.map(({ key }) => (
      <Text key={key} style={text.detail}>{`•  ${PM.validation[key]}`}</Text>
    ))}
  </View>
);

/** The name of the active workstation (shop). Undefined until it has loaded. */
function useActiveWorkstationName(): string | undefined {
  // The active workstation is only a number here; its name has to be looked up in the list of
  // spaces.
  const active = useActiveWorkstation();
  const { data: spaces } = useSpaces();
  // The id is converted because the comparison is strict: "7" would not match 7. A name that is
  // blank after trimming becomes undefined, so the form isn't filled in with an empty shop.
  return spaces?.find(({ id }) => Number(id) === active)?.company_name?.trim() || undefined;
}

const styles = StyleSheet.create({
  page: { paddingBottom: tabBarSpace },
  head: { gap: 2, minHeight: 40, marginBottom: spacing.md, paddingHorizontal: spacing.lg },
  end: { gap: spacing.md, marginTop: spacing.sm, paddingHorizontal: spacing.lg },
  error: { color: colors.danger },
  problems: {
    gap: spacing.xs,
    padding: spacing.md,
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.border,
  },
});
