const MONTHLY_TARGET = 100_000;
const WEEKS_PER_MONTH = 4.33;
const WORKING_DAYS_PER_MONTH = 22;

/** Production targets per day, week and month, in dollars. */
export const RANGE_TARGETS = {
  day: Math.round(MONTHLY_TARGET / WORKING_DAYS_PER_MONTH),
  week: Math.round(MONTHLY_TARGET / WEEKS_PER_MONTH),
  month: MONTHLY_TARGET,
};

export type ProductionFigure = {
  range: keyof typeof RANGE_TARGETS;
  /** The value of the goods produced, in dollars. Null if the server has no figure. */
  produced: number | null;
  target: number;
  difference: number | null;
};

export const SYSTEM_FACT_KEYS = [
  'orders_without_date',
  'orders_without_photos',
  'materials_below_min',
] as const;

/** A count of problems that the server detected, such as orders without a date. */
export type SystemFact = { key: (typeof SYSTEM_FACT_KEYS)[number]; value: number | null };

type Derived = Record<string, unknown> | null | undefined;

export function computeProduction(derived: Derived): ProductionFigure[] {
  return (['day', 'week', 'month'] as const).map((range) => {
    const produced = figureOf(derived?.[MEMBERS[range]]);
    const target = RANGE_TARGETS[range];
    return { range, produced, target, difference: produced === null ? null : produced - target };
  });
}

const MEMBERS = { day: 'produced_today', week: 'produced_week', month: 'produced_month' };

export const readSystemFacts = (derived: Derived): SystemFact[] =>
  SYSTEM_FACT_KEYS.map((key) => ({ key, value: figureOf(derived?.[key]) }));

/** Parses a figure: a number, or a string that begins with one. Null for anything else. */
function figureOf(value: unknown): number | null {
  const number = typeof value === 'string' ? parseFloat(value) : value;
  return typeof number === 'number' && Number.isFinite(number) ? number : null;
}
