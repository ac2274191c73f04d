/** How long the router waits for the browser to follow a step back. */
const PATIENCE = 100;
/** What hasn't come by then never will. */
const LOST = 5000;

type Step = { isLate: boolean };

/**
 * When someone goes back in the app, the router has the browser's history follow. A busy browser can
 * be late, and the router then takes the step for another one, made with the browser's own button:
 * whoever has gone on would find themselves on a screen that they left.
 */
export function forgetLateStepsBack(): void {
  const go = window.history.go.bind(window.history);
  let steps: Step[] = [];

  window.history.go = (delta) => {
    const step: Step = { isLate: false };
    steps.push(step);
    setTimeout(() => (step.isLate = true), PATIENCE);
    setTimeout(() => (steps = steps.filter((other) => other !== step)), LOST);
    go(delta);
  };
  // Heard before the router hears it.
  const hear = (event: Event) => {
    if (steps.shift()?.isLate) event.stopImmediatePropagation();
  };
  window.addEventListener('popstate', hear, { capture: true });
}
