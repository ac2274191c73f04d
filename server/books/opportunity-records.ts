/*
 * Invents the past and the near future of each opportunity: notes, a possible meeting, and the
 * moves that led to its current stage. All three lists are flat, and their rows point back by
 * `opportunity_id`. Past events are spread evenly over the opportunity's age, so they come out in
 * order. The draws use the caller's `luck`, so they depend on what was drawn before.
 */
import type {
  Opportunity,
  OpportunityNote,
  Pipeline,
} from '@/corvane/records/opportunities/opportunity';

import { DAY, day, FIRM_ZONE, firmTime, HOUR, serverTime } from '../clock';
import type { Luck } from '../luck';
import type { StaffMember } from './firm-people';

type OfOpportunity<Row> = Row & { id: number; opportunity_id: number };
type Named = { name?: string | null };

type NoteOfOpportunity = OfOpportunity<OpportunityNote>;
type OpportunityAppointment = OfOpportunity<{
  title: string;
  start_date: string;
  created_at: string;
}>;
/** An opportunity moved from one stage to another. */
export type StageChange = OfOpportunity<{
  from_stage: Named;
  to_stage: Named;
  changed_by: Named;
  changed_at: string;
}>;

const NOTES = [
  'Wants to keep the old frames and have new foam and covers.',
  'Asked for burgundy vinyl that stands bleach. Samples are on their way.',
  'The owner decides together with the architect; both are back on Monday.',
  'Opens in eight weeks. Half of the pieces could come earlier.',
  'Compared us with two others. Price is fine, the delivery date decides.',
];
const MEETINGS = ['Measure the room', 'Show the samples', 'Go through the estimate'];

/** Generates the notes, appointments and stage changes of each opportunity. */
export function makeOpportunityRecords(
  luck: Luck,
  opportunities: Opportunity[],
  pipelines: Pipeline[],
  staff: StaffMember[],
) {
  const notes: NoteOfOpportunity[] = [];
  const appointments: OpportunityAppointment[] = [];
  const history: StageChange[] = [];
  for (const opportunity of opportunities) {
    const opportunity_id = opportunity.id;
    // Expects ids that run from 1 to the length of the list, five days apart. Of 60, id 1 gets 295
    // days, which is after its creation in `makeFirm`, and id 60 gets 0, so its events fall on the
    // present.
    const age = (opportunities.length - opportunity.id) * 5 * DAY;
    // The manager signs both the notes and the stage changes, and must be in `staff`.
    const manager = staff.find(({ id }) => id === opportunity.project_manager_person_id)!;
    const name = `${manager.name} ${manager.lastname}`;

    const written = luck.whole(0, 2);
    for (let n = 0; n < written; n += 1) {
      // Divides the age into equal parts and leaves out both ends. With two notes and an age of 30
      // days, they are 20 and 10 days old.
      const created_at = serverTime((age * (written - n)) / (written + 1));
      // Starting from the id, two notes of one opportunity always differ: id 4 gets the fifth text
      // and then the first.
      const content = NOTES[(opportunity.id + n) % NOTES.length]!;
      notes.push({ id: notes.length + 1, opportunity_id, content, user: { name }, created_at });
    }
    // Only open opportunities have a meeting ahead. For the others `happens` isn't called, so a
    // changed status also shifts later draws.
    if (opportunity.status === 'open' && luck.happens(0.4)) {
      appointments.push({
        id: appointments.length + 1,
        opportunity_id,
        title: luck.pick(MEETINGS),
        start_date: firmTime(day(luck.whole(1, 14), FIRM_ZONE), `${luck.whole(10, 16)}:00`),
        created_at: serverTime(HOUR),
      });
    }
    const stages = pipelines.find(({ id }) => id === opportunity.pipeline_id)!.stages!;
    // The index of the current stage is also the number of moves made. At the third stage it is 2,
    // which gives first to second and second to third. At the first stage there is no history.
    const passed = stages.findIndex(({ id }) => id === opportunity.pipeline_stage_id);
    for (let n = 0; n < passed; n += 1) {
      history.push({
        id: history.length + 1,
        opportunity_id,
        from_stage: { name: stages[n]!.name },
        to_stage: { name: stages[n + 1]!.name },
        changed_by: { name },
        changed_at: serverTime((age * (passed - n)) / (passed + 1)),
      });
    }
  }
  return { notes, appointments, history };
}
