/**
 * Caches formatters by locale and options, because creating one is slow, above all on the phone.
 * Always write the same options in the same order, or they are cached twice. Without a locale, the
 * device's language is used.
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

/** Formats a date or a time of day, in the device's time zone unless the options name another. */
export const formatDateAs = (
  date: Date | number,
  locale?: string,
  options?: Intl.DateTimeFormatOptions,
): string => dateFormatter(locale, options).format(date);

/**
 * The cached `Intl` formatter, for example for `formatToParts`. Replaced if the device's time zone
 * changes.
 */
export const dateFormatter = (locale?: string, options?: Intl.DateTimeFormatOptions) =>
  dates(locale, options, options?.timeZone ? null : clockOffsets());

/** The device's time zone, such as "Europe/Madrid". */
export const deviceZone = (): string => dateFormatter().resolvedOptions().timeZone || 'UTC';

/** A time zone's name for display, such as "America/New York". */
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
