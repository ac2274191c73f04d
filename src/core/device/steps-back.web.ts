/** How long the router waits for the browser's `popstate` after going back, in ms. */
const PATIENCE = 100;
/** How long until a missing `popstate` is no longer expected, in ms. */
const LOST = 5000;

type Step = { isLate: boolean };

/**
 * Drops `popstate` events that arrive too late. When the user goes back, the router moves the
 * browser's history too. If a busy browser reports that late, the router takes it for the browser's
 * Back button, and returns to a screen that the user has already left.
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
  // The capture phase runs this listener before the router's.
  const hear = (event: Event) => {
    if (steps.shift()?.isLate) event.stopImmediatePropagation();
  };
  window.addEventListener('popstate', hear, { capture: true });
}
