/** Does nothing on the phone: only a browser has a history beside the router's. */
export function forgetLateStepsBack(): void {}
