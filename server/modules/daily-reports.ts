/*
 * Keeps one daily report per person and day, from the first draft to its submission, which also
 * ends the person's shift. Reading today's report creates it if needed; saving and submitting go
 * through ownDraft, which admits only the user's own unsubmitted reports. Answers pass through
 * shown, which adds the role, the right to edit and production figures that are computed afresh
 * and never stored in the report.
 */
import type { DailyReport } from '@/corvane/people/daily-report/report';

import { checkFields, isBlank, nextId, refuse, rowById } from '../answers';
import { day, daysAfter, FIRM_ZONE } from '../clock';
import type { Api, Ctx, World } from '../types';
import { producedBetween } from './firm-sales';
import { finishShift } from './time-clock';

/** Id of Dana, the production manager. Her daily report differs from that of the other staff. */
const MANAGER = 104;

/**
 * The answers by field name, each with its value and where that came from. Submission reads only
 * the values.
 */
type Payload = Record<string, { value: unknown; source: string }>;
type Report = {
  id: number;
  /**
   * Owner of the report. It is used to select reports and is taken out before a report is sent.
   */
  personId: number;
  report_date: string;
  /**
   * Moves from draft to submitted only; no route here leads back.
   */
  status: 'draft' | 'submitted';
  payload: Payload;
};

/**
 * Dana's drafts for yesterday, which a notification reminds her of, and for today, which she has to
 * hand in before clocking out.
 */
export const seed = (): Report[] =>
  [18, 19].map((id) => ({
    id,
    personId: MANAGER,
    report_date: day(id - 19, FIRM_ZONE),
    status: 'draft',
    payload: {},
  }));

/**
 * The lookups by id search this list too, so the id of someone else's report is treated like one
 * that doesn't exist.
 */
const ownReports = (c: Ctx) =>
  c.get('world').dailyReports.filter(({ personId }) => personId === c.get('account').personId);

/** The user's report for today, which is created on first access. */
function reportOfToday(c: Ctx): Report {
  const { dailyReports } = c.get('world');
  const report_date = day(0, FIRM_ZONE);
  // Looking for a begun report first keeps a second request on the same day from adding another.
  const begun = ownReports(c).find((report) => report.report_date === report_date);
  if (begun) return begun;
  const { personId } = c.get('account');
  const id = nextId(dailyReports);
  const report: Report = { id, personId, report_date, status: 'draft', payload: {} };
  dailyReports.push(report);
  return report;
}

/**
 * Derived figures follow the report's own date but today's data, so they can change even after
 * submission.
 */
const shown = (world: World, { personId, ...report }: Report): DailyReport => ({
  ...report,
  role: personId === MANAGER ? 'production_manager' : 'upholsterer',
  can: { update: report.status === 'draft' },
  derived: figuresOf(world, report.report_date),
});

function figuresOf({ firmSales, firmOrders, inventory }: World, date: string) {
  // Counts days since Monday: getUTCDay gives 3 for a Wednesday, (3 + 6) % 7 is 2, and Monday lies
  // two days back. Sunday's 0 becomes 6, which puts it at the end of the week. Noon UTC together
  // with getUTCDay keeps the server's time zone out of it.
  const weekday = (new Date(`${date}T12:00Z`).getUTCDay() + 6) % 7;
  const monday = daysAfter(date, -weekday);
  // All three sums end on the report's date and differ only in their first day.
  const since = (first: string) => Math.round(producedBetween(firmSales.offers, first, date));
  const { orders } = firmOrders;
  return {
    produced_today: since(date),
    produced_week: since(monday),
    produced_month: since(`${date.slice(0, 8)}01`),
    orders_without_date: orders.filter(({ deadline }) => !deadline).length,
    orders_without_photos: orders.filter((order) => order.design_started_at?.startsWith(date))
      .length,
    materials_below_min: inventory.filter(
      ({ workstation_id, stock }) => Number(workstation_id) === 5 && Number(stock) < 5,
    ).length,
  };
}

/** The user's report that the request's path refers to. Submitted reports can't be changed. */
function ownDraft(c: Ctx): Report {
  const report = rowById(c, ownReports(c));
  // This has to stop the request, since the callers change the returned report without looking at
  // its status again.
  if (report.status === 'submitted') refuse(409, 'Este reporte ya fue entregado.');
  return report;
}

function endShift({ timeClock }: World, { id, personId }: Report) {
  const { entries, reportsDue } = timeClock;
  // Clears the reminder only if it is about this very report; handing in yesterday's leaves one
  // for today's in place.
  if (reportsDue.get(personId)?.report_id === id) reportsDue.delete(personId);
  // Without an open shift there is nothing to finish, and submitting still succeeds.
  const shift = entries.find((entry) => entry.personId === personId && !entry.check_out);
  if (shift) finishShift(shift);
}

export function paths(api: Api) {
  const answer = (c: Ctx, report: Report) => c.json({ data: shown(c.get('world'), report) });

  api.get('/admin/reports/daily', (c) => answer(c, reportOfToday(c)));
  api.get('/admin/reports/daily/:id', (c) => answer(c, rowById(c, ownReports(c))));

  api.put('/admin/reports/daily/:id', (c) => {
    const report = ownDraft(c);
    // Replaces the whole payload, so answers left out of the request are gone.
    report.payload = c.get('body').payload;
    return answer(c, report);
  });

  api.post('/admin/reports/daily/:id/submit', (c) => {
    const report = ownDraft(c);
    const said = (field: string) => report.payload[field]?.value;
    // Either bad answer makes the explanation in blockers mandatory. With quality_rejected "no"
    // and areas_clean "yes" it may stay blank.
    const wentWrong = said('quality_rejected') === 'yes' || said('areas_clean') === 'no';
    checkFields({
      quality_rejected: !said('quality_rejected') && 'Contesta las dos preguntas.',
      areas_clean: !said('areas_clean') && 'Contesta las dos preguntas.',
      blockers: wentWrong && isBlank(said('blockers')) && 'Explica que paso.',
    });
    // Set only after the checks, so a refused report stays an editable draft. From here on
    // ownDraft turns away further changes.
    report.status = 'submitted';
    endShift(c.get('world'), report);
    return answer(c, report);
  });
}
