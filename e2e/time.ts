/** When all tests take place: an ordinary Wednesday, before noon for Marta and at noon in Chicago. */
const NOW = process.env.NOW ?? '2026-06-17T17:00:00Z';

/** How far the tests' time is from the real one. It runs on from there, and is the same for all. */
const ahead = Date.parse(NOW) - Date.now();

type Place = { Date: DateConstructor };

/** Puts the clock of a program or a page right. Pages get it as text, so it uses nothing around it. */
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

/** The same for every page that it is given to as an init script. */
export const pageInTestTime = `(${setClockOf})(globalThis, ${ahead})`;
