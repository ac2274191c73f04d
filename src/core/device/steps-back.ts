/** Only a browser has a history of its own beside the app's. */
export function forgetLateStepsBack(): void {}
