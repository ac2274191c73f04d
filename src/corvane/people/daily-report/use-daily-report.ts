import { useState } from 'react';

import { carryOut } from '@/core/api/carry-out';
import { spanishMessage } from '@/core/api/errors';
import { useJobs } from '@/core/jobs/use-jobs';
import { inThisSpace } from '@/core/spaces/active-workstation';
import { useAutosave } from '@/corvane/kit/ui/forms/use-autosave';

import {
  fetchDailyReport,
  reportPath,
  saveDailyReportDraft,
  submitDailyReport,
  unwrap,
} from './api';
import { formToPayload, payloadToForm, type PmForm } from './pm-form';
import { isEditable, isHandedIn, type DailyReport } from './report';
import { JOB_WORDS, PM, UNSAVED_WORDS } from './texts';

export const AUTOSAVE_DELAY_MS = 1500;

/**
 * The form state of a report, which autosaves, one request at a time, until it is submitted. During
 * and after the submit, the fields are read-only and nothing else is sent.
 */
export function useDailyReport(report: DailyReport) {
  const { id, payload } = report;
  const [lastSavedAt, setLastSavedAt] = useState<Date | null>(null);
  const {
    busy: submitting,
    failed,
    forget,
    run,
  } = useJobs({
    place: `daily report ${id}`,
    title: PM.screenTitle,
    words: JOB_WORDS,
  });
  const readOnly = !isEditable(report);

  const { form: start, sources } = payloadToForm(payload);
  const draft = useAutosave<PmForm>({
    record: `daily report ${id}`,
    title: PM.screenTitle,
    start,
    read: async () => payloadToForm((await fetchDailyReport(id)).payload).form,
    write: async (form) => {
      if (readOnly) return;
      await saveDailyReportDraft(id, formToPayload(form, sources));
      setLastSavedAt(new Date());
    },
    rest: AUTOSAVE_DELAY_MS,
    words: UNSAVED_WORDS,
    // No autosave alert during a submit: the submit reports a failed save itself, and its retry
    // also submits the report.
    silent: submitting,
  });

  const setForm = (form: PmForm) => {
    if (submitting) return;
    if (failed) forget(failed);
    draft.set(form);
    draft.saveSoon();
  };

  const submit = (onHandedIn: () => void) => {
    const send = () =>
      carryOut(
        reportPath(id),
        () => submitDailyReport(id),
        (body) => isHandedIn(unwrap(body)),
      );
    const handIn = async () => {
      const sendHere = inThisSpace(send);
      // Set the fields again: the autosave may have dropped them if the user left before a retry.
      draft.set(draft.fields);
      // The draft is always saved first, so that the submitted report is the one on screen.
      const failure = await draft.save({});
      if (failure) throw failure;
      await sendHere();
      onHandedIn();
    };
    void run('submit', handIn, {
      failed: PM.submitFailed,
      whyNot: (failure) => spanishMessage(failure, PM.submitFailed),
      inline: true,
    });
  };

  const unsaved = draft.failure ? spanishMessage(draft.failure, PM.saveFailed) : null;
  return {
    form: readOnly ? start : draft.fields,
    setForm,
    saving: draft.status === 'saving',
    unsaved: draft.unsaved,
    lastSavedAt,
    submit,
    submitting,
    error: readOnly ? null : (failed?.why ?? unsaved),
    readOnly,
  };
}
