/*
 * Checks the way of a report from stored payload to form and back, and the rules for submitting
 * it. The sources travel beside the form, since the form itself holds bare answers.
 */
import { formToPayload, payloadToForm, validateProductionManager, type PmForm } from './pm-form';

/**
 * Valid as it stands: blockers may be empty because neither answer reports a problem.
 */
const good: PmForm = {
  location: 'Corvane Chicago',
  quality_rejected: 'no',
  areas_clean: 'yes',
  blockers: '',
};

test('an answered report is read whatever its fields look like, and goes back with its sources', () => {
  // Covers a number, a bare string, an answer outside yes and no, and an unknown source, which
  // comes back as manual. The old summary is not kept.
  const { form, sources } = payloadToForm({
    location: { value: 12, source: 'system' },
    quality_rejected: 'yes',
    areas_clean: { value: 'maybe', source: 'system' },
    blockers: { value: null, source: 'robot' },
    summary: { value: 'old', source: 'system' },
    notes: 'of another version',
  });
  expect(form).toEqual({
    location: '12',
    quality_rejected: 'yes',
    areas_clean: null,
    blockers: '',
  });
  // The blockers field keeps its text untouched, while the issues are its trimmed lines without
  // the blank one.
  const written = formToPayload({ ...form, blockers: ' No foam \n\n Loud saw' }, sources);
  expect(written).toEqual({
    location: { value: '12', source: 'system' },
    blockers: { value: ' No foam \n\n Loud saw', source: 'manual' },
    quality_rejected: { value: 'yes', source: 'manual' },
    areas_clean: { value: null, source: 'system' },
    summary: {
      value:
        'Reporte de produccion (CRVN-FRM-PROD-D01). Taller: 12. HUBO piezas rechazadas. Areas sin contestar. Blockers: No foam \n\n Loud saw\n{"v":3,"form_id":"CRVN-FRM-PROD-D01"}',
      source: 'system',
    },
    issues: {
      value: [
        { text: 'No foam', escalated_to_state_partner: false },
        { text: 'Loud saw', escalated_to_state_partner: false },
      ],
      source: 'manual',
    },
  });
});

test('an empty report says that nothing was answered', () => {
  const { form, sources } = payloadToForm(null);
  expect(formToPayload(form, sources)).toMatchObject({
    summary: {
      value:
        'Reporte de produccion (CRVN-FRM-PROD-D01). Calidad sin contestar. Areas sin contestar.\n{"v":3,"form_id":"CRVN-FRM-PROD-D01"}',
    },
    issues: { value: [] },
  });
});

// An explanation is wanted once either answer is bad, even if the other is still open; blockers of
// mere white space don't count as one.
test.each<[Partial<PmForm>, string[]]>([
  [{}, []],
  [{ quality_rejected: null, areas_clean: null }, ['answerBoth']],
  [{ quality_rejected: 'yes', areas_clean: null }, ['answerBoth', 'explainBad']],
  [{ areas_clean: 'no', blockers: ' \n ' }, ['explainBad']],
  [{ areas_clean: 'no', blockers: 'The saw broke' }, []],
])('%j lacks %j', (answers, problems) => {
  const result = validateProductionManager({ ...good, ...answers });
  expect(result.problems.map(({ key }) => key)).toEqual(problems);
  expect(result.canSubmit).toBe(problems.length === 0);
});
