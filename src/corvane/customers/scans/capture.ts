/*
 * Wraps the phone's native room scanner and defines the errors for a capture that the device or
 * build can't do. They arrive as rejected promises, since the capture functions are async.
 */
import { requireOptionalNativeModule } from 'expo';

import type { ObjectCaptureResult, RoomCaptureResult } from './scan';

/** The native room scanner. Null on phones without one, which includes all Android phones. */
const scanner = requireOptionalNativeModule<{ startCapture?: () => Promise<RoomCaptureResult> }>(
  'RoomScanner',
);

export class RoomPlanUnavailableError extends Error {
  constructor() {
    super('RoomPlan LiDAR capture is not available on this device/build.');
    // Without this the name would be "Error", and the capture buttons, which compare names, would
    // report a failed scan.
    this.name = 'RoomPlanUnavailableError';
  }
}

export class ObjectCaptureUnavailableError extends Error {
  constructor() {
    super('Object Capture (photogrammetry) is not available on this device/build.');
    this.name = 'ObjectCaptureUnavailableError';
  }
}

export const isRoomPlanAvailable = (): boolean => false;

export async function captureRoom(): Promise<RoomCaptureResult> {
  // Covers both a missing module and one without `startCapture`.
  if (!scanner?.startCapture) throw new RoomPlanUnavailableError();
  return scanner.startCapture();
}

export const isObjectCaptureAvailable = (): boolean => false;

export async function captureObject(): Promise<ObjectCaptureResult> {
  throw new ObjectCaptureUnavailableError();
}
