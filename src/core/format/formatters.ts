/**
 * Formatters are expensive to make, above all on the phone, and free to reuse: each is made once for
 * its locale and options, at its first use. Write the options as a constant or in place, in one order.
 * Without a locale, dates and numbers are written as the device's own language does.
 */
function maker<Formatter, Options>(make: (locale?: string, options?: Options) => Formatter) {
  const made = new Map<string, Formatter>();
  return (locale?: string, options?: Options, place?: unknown): Formatter => {
    const key = JSON.stringify([locale, options, place]);
    const formatter = made.get(key) ?? make(locale, options);
    made.set(key, formatter);
    return formatter;
  };
}

const numbers = maker(
  (locale, options?: Intl.NumberFormatOptions) => new Intl.NumberFormat(locale, options),
);
const dates = maker(
  (locale, options?: Intl.DateTimeFormatOptions) => new Intl.DateTimeFormat(locale, options),
);

export const formatNumberAs = (
  value: number,
  locale?: string,
  options?: Intl.NumberFormatOptions,
): string => numbers(locale, options).format(value);

/** A day or a time of day, on the device's clock unless the options name a zone. */
export const formatDateAs = (
  date: Date | number,
  locale?: string,
  options?: Intl.DateTimeFormatOptions,
): string => dateFormatter(locale, options).format(date);

/** The formatter itself, for its parts. It belongs to the place where the device is now. */
export const dateFormatter = (locale?: string, options?: Intl.DateTimeFormatOptions) =>
  dates(locale, options, options?.timeZone ? null : clockOffsets());

/** The name of the zone that the device is in, such as "Europe/Madrid". */
export const deviceZone = (): string => dateFormatter().resolvedOptions().timeZone || 'UTC';

/** "America/New_York" as people write it. */
export const zoneName = (zone: string): string => zone.replaceAll('_', ' ');

/**
 * The device's UTC offsets in January and July, in minutes. Used to detect a change of time zone.
 */
const clockOffsets = () => [0, 6].map((month) => new Date(2025, month).getTimezoneOffset());

/** A date with its time, as the device's own language writes both. */
export const DATE_AND_TIME: Intl.DateTimeFormatOptions = {
  year: 'numeric',
  month: 'numeric',
  day: 'numeric',
  hour: 'numeric',
  minute: 'numeric',
  second: 'numeric',
};
