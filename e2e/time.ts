/**
 * The time at which the tests begin: a Wednesday, at 11 a.m. in Mexico City and noon in Chicago.
 */
const NOW = process.env.NOW ?? '2026-06-17T17:00:00Z';

/** The difference between the tests' clock and the real one, in ms. */
const ahead = Date.parse(NOW) - Date.now();

type Place = { Date: DateConstructor };

/**
 * Shifts the clock of a global object by `by` ms. Pages receive this function as source code, so it
 * can't use anything from outside.
 */
function setClockOf(place: Place, by: number) {
  const RealDate = place.Date;
  const now = () => RealDate.now() + by;
  place.Date = new Proxy(RealDate, {
    apply: () => new RealDate(now()).toString(),
    construct: (_, args, target) =>
      Reflect.construct(RealDate, args.length ? args : [now()], target),
    get: (_, name) => (name === 'now' ? now : Reflect.get(RealDate, name)),
  });
  RealDate.prototype.constructor = place.Date;
}

export const enterTestTime = (place: Place = globalThis) => setClockOf(place, ahead);

/** An init script that sets a page's clock to the tests' time. */
export const pageInTestTime = `(${setClockOf})(globalThis, ${ahead})`;
