/*
 * Checks the conversion between wall-clock texts and instants, mainly where clocks change. The
 * rows use real zones, so they rely on the time zone data of the engine that runs them.
 */
import { fechaUTC, knownZone, partesFecha, startOfDay } from './zoned-time';

const MISSING = 'Esta hora no existe en la zona seleccionada';
const WRONG = 'Fecha u hora inválida';

// For a repeated time, the result is whichever instant the correction reaches first: the earlier
// one in New York, the later one in Berlin.
test.each([
  ['2024-06-15', '10:00', 'America/Mexico_City', '2024-06-15T16:00:00.000Z'],
  ['2024-06-15', '10:00', 'Asia/Kolkata', '2024-06-15T04:30:00.000Z'],
  ['2024-06-15', '00:00', 'Asia/Tokyo', '2024-06-14T15:00:00.000Z'],
  // On these nights the clocks go back, so each of these times occurs twice.
  ['2024-11-03', '01:30', 'America/New_York', '2024-11-03T05:30:00.000Z'],
  ['2024-10-27', '02:30', 'Europe/Berlin', '2024-10-27T01:30:00.000Z'],
])('%s %s in %s is %s', (fecha, hora, zone, instant) => {
  expect(fechaUTC(fecha, hora, zone)).toBe(instant);
  expect(partesFecha(instant, zone)).toEqual({ fecha, hora });
});

// For 02:30 in New York the guesses swing between 03:30 and 01:30 until the readings run out. The
// rows with the other message fail before the zone is looked at.
test.each([
  ['2024-03-10', '02:30', 'America/New_York', MISSING],
  ['2024-09-08', '00:00', 'America/Santiago', MISSING],
  ['2024-06-15', '9:30', 'UTC', WRONG],
  ['2024-6-1', '09:30', 'UTC', WRONG],
  ['2024-02-30', '09:30', 'UTC', WRONG],
  ['2024-06-15', '25:00', 'UTC', WRONG],
])('%s %s in %s fails', (fecha, hora, zone, message) => {
  expect(() => fechaUTC(fecha, hora, zone)).toThrow(message);
});

// The patch on the prototype also reaches formatters that were created earlier.
test('midnight is 00:00 in an engine that writes 24:00', () => {
  const { formatToParts } = Intl.DateTimeFormat.prototype;
  Intl.DateTimeFormat.prototype.formatToParts = function (date) {
    const parts = formatToParts.call(this, date);
    return parts.map((part) =>
      part.type === 'hour' && part.value === '00' ? { ...part, value: '24' } : part,
    );
  };
  expect(partesFecha('2024-06-15T06:00:00Z', 'America/Mexico_City').hora).toBe('00:00');
  Intl.DateTimeFormat.prototype.formatToParts = formatToParts;
});

// Santiago skips midnight, so its day begins at 01:00 local time. Apia skipped 30 December 2011
// altogether, so that day gets the instant at which the 31st begins.
test.each([
  ['2024-06-15', 'Asia/Tokyo', '2024-06-14T15:00:00.000Z'],
  ['2024-09-08', 'America/Santiago', '2024-09-08T04:00:00.000Z'],
  ['2011-12-30', 'Pacific/Apia', '2011-12-30T10:00:00.000Z'],
])('%s in %s begins at %s', (day, zone, start) => {
  expect(new Date(startOfDay(day, zone)).toISOString()).toBe(start);
});

test.each(['', null, 'Europe/Atlantis'])('%p is no zone', (zone) => {
  expect(knownZone(zone, 'Asia/Tokyo')).toBe('Asia/Tokyo');
});
