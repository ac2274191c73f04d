let back: Promise<void> | undefined;
let comeBack = () => {};

/** The session has ended by itself: until its person signs in again, nobody is told what came of theirs. */
export function beginAbsence(): void {
  back ??= new Promise((resolve) => (comeBack = resolve));
}

export function endAbsence(): void {
  comeBack();
  back = undefined;
}

/** Resolves once the person is there. Where somebody else comes instead, the app starts anew without it. */
export const untilBack = async (): Promise<void> => back;
