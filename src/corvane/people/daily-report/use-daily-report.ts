import { useState } from 'react';

import { spanishMessage } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { useNavigation } from '@/corvane/kit/navigation/router';
import { useAutosave } from '@/corvane/kit/ui/forms/use-autosave';
import { useClockLocation } from '@/corvane/live/clock/clock-location-provider';

import { fetchDailyReport, saveDailyReportDraft, submitDailyReport } from './api';
import { formToPayload, payloadToForm, type PmForm } from './pm-form';
import { isEditable, isHandedIn, keepDerived, type DailyReport } from './report';
import { PM, UNSAVED_WORDS } from './texts';

export const AUTOSAVE_DELAY_MS = 1500;

/**
 * A report while it is filled in: it saves itself, one request after the other, until it is handed in.
 * From then on, and while that takes place, its fields rest and nothing else is sent.
 */
export function useDailyReport(loaded: DailyReport) {
  const navigation = useNavigation();
  const clock = useClockLocation();
  const [report, setReport] = useState(loaded);
  const [lastSavedAt, setLastSavedAt] = useState<Date | null>(null);
  const [submitFailure, setSubmitFailure] = useState<unknown>(null);
  const { busy: submitting, run } = useOneAtATime();
  const readOnly = !isEditable(report);

  const take = (answer: DailyReport) => {
    setReport((held) => keepDerived(answer, held));
    setLastSavedAt(new Date());
    setSubmitFailure(null);
    // The server has ended the shift: the clock shows it at once.
    if (isHandedIn(answer)) clock?.refresh(true);
  };

  const { form: start, sources } = payloadToForm(loaded.payload);
  const draft = useAutosave<PmForm>({
    record: `daily report ${report.id}`,
    title: PM.screenTitle,
    start,
    write: async (form) => {
      if (!readOnly) take(await saveDailyReportDraft(report.id, formToPayload(form, sources)));
    },
    rest: AUTOSAVE_DELAY_MS,
    words: UNSAVED_WORDS,
  });

  const setForm = (form: PmForm) => {
    if (submitting) return;
    draft.set(form);
    draft.saveSoon();
  };

  /** The server may have taken the report, and only its answer was lost. */
  const seeWhetherHandedIn = async () => {
    const now = await fetchDailyReport(report.id).catch(() => null);
    if (!now || !isHandedIn(now)) return false;
    take(now);
    return true;
  };

  /** Resolves to whether the report was handed in. */
  const submit = async () => {
    let done = false;
    await run(async () => {
      setSubmitFailure(null);
      // Sent in any case, so that what is handed in is what stands here.
      const unsaved = await draft.save({});
      const failure = unsaved ?? (await submitDailyReport(report.id).then(take, (why) => why));
      done = !failure;
      if (done) return;
      setSubmitFailure(failure);
      void seeWhetherHandedIn().then((arrived) => {
        // Of a draft that wasn't saved, whoever has left is told by what saves it.
        if (arrived || unsaved || navigation.isFocused()) return;
        showAlert(PM.submitFailed, spanishMessage(failure, PM.submitFailed));
      });
    });
    return done;
  };

  const error = submitFailure
    ? spanishMessage(submitFailure, PM.submitFailed)
    : draft.failure
      ? spanishMessage(draft.failure, PM.saveFailed)
      : null;
  return {
    report,
    form: readOnly ? payloadToForm(report.payload).form : draft.fields,
    setForm,
    saving: draft.status === 'saving',
    unsaved: draft.unsaved,
    lastSavedAt,
    submit,
    submitting,
    error: readOnly ? null : error,
    readOnly,
  };
}
