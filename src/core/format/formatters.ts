/**
 * Formatters are expensive to make, above all on the phone, and free to reuse: each is made once for
 * its locale and options, at its first use. Write the options as a constant or in place, in one order.
 */
const kept = new Map<string, unknown>();

function once<Formatter>(key: unknown[], make: () => Formatter): Formatter {
  const name = JSON.stringify(key);
  if (!kept.has(name)) kept.set(name, make());
  return kept.get(name) as Formatter;
}

/** A date or a time of day in words. Without a locale it is the device's own. */
export function formatDateAs(
  date: Date | number,
  locale?: string,
  options?: Intl.DateTimeFormatOptions,
): string {
  return dateFormatter(locale, options).format(date);
}

/** The formatter itself, for its parts. It belongs to the zone that it was made in. */
export const dateFormatter = (locale?: string, options?: Intl.DateTimeFormatOptions) =>
  once(
    ['date', locale, options, options?.timeZone ? null : zone()],
    () => new Intl.DateTimeFormat(locale, options),
  );

/** Tells whether the device has travelled: its offsets in winter and in summer. */
const zone = () => [0, 6].map((month) => new Date(2025, month).getTimezoneOffset());

/** A number in words. Without a locale it is the device's own. */
export function formatNumberAs(
  value: number,
  locale?: string,
  options?: Intl.NumberFormatOptions,
): string {
  return once(['number', locale, options], () => new Intl.NumberFormat(locale, options)).format(
    value,
  );
}

/** A date with its time, as the device's own language writes both. */
export const DATE_AND_TIME: Intl.DateTimeFormatOptions = {
  year: 'numeric',
  month: 'numeric',
  day: 'numeric',
  hour: 'numeric',
  minute: 'numeric',
  second: 'numeric',
};
