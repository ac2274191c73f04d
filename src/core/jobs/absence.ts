let back: Promise<void> | undefined;
let comeBack = () => {};

/**
 * Called when the session ends: failure alerts are held back until the same user signs in again.
 */
export function beginAbsence(): void {
  back ??= new Promise((resolve) => (comeBack = resolve));
}

export function endAbsence(): void {
  comeBack();
  back = undefined;
}

/**
 * Resolves once the user is signed in. If another user signs in instead, the app restarts first.
 */
export const untilBack = async (): Promise<void> => back;
