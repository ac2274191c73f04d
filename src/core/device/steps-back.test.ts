/*
 * Drives the `history.go` wrapper with fake timers and a fake `window`, and tells from
 * `stopImmediatePropagation` whether the router would hear each `popstate`.
 */
import { forgetLateStepsBack } from './steps-back.web';

test('the router hears of steps that come in time, and of those that it did not ask for', () => {
  jest.useFakeTimers();
  let hear = (_event: object) => {};
  const go = jest.fn();
  const addEventListener = (_name: string, listener: typeof hear) => (hear = listener);
  Object.assign(window, { history: { go }, addEventListener });
  const isHeard = () => {
    const stopImmediatePropagation = jest.fn();
    hear({ stopImmediatePropagation });
    return !stopImmediatePropagation.mock.calls.length;
  };
  // Must follow the fakes, since it binds `history.go` and registers its listener at once.
  forgetLateStepsBack();

  window.history.go(-1);
  expect(isHeard()).toBe(true);
  window.history.go(-1);
  window.history.go(-1);
  jest.advanceTimersByTime(150);
  // Both steps turned late at 100 ms, so their events are dropped. The third finds no step waiting
  // and passes.
  expect([isHeard(), isHeard(), isHeard()]).toEqual([false, false, true]);
  window.history.go(-1);
  jest.advanceTimersByTime(5000);
  expect(isHeard()).toBe(true);
  expect(go).toHaveBeenCalledTimes(4);
});
