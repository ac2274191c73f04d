/**
 * Does nothing on the phone. The browser's version works around late events of the browser's
 * history.
 */
export function forgetLateStepsBack(): void {}
