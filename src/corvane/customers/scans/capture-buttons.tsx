/*
 * Offers the 3D captures as buttons and runs each as a job of the company. A `Way` holds all that
 * differs between the kinds, so the buttons and `start` treat them alike. A press first checks
 * that the device can capture; if so, the capture and its upload run as one job, whose title tells
 * the buttons which of them is busy.
 */
import { StyleSheet, View } from 'react-native';

import { showAlert } from '@/core/device/dialogs';
import { inThisSpace } from '@/core/spaces/active-workstation';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import type { IconName } from '@/corvane/kit/icons/icon';
import { spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';

import {
  captureObject,
  captureRoom,
  isObjectCaptureAvailable,
  isRoomPlanAvailable,
} from './capture';
import { createCompanyObjectScan, createCompanyScan } from './create-scan';

type Way = {
  /**
   * Also the job's name and the button's key, so each way needs its own.
   */
  title: string;
  busyTitle: string;
  icon: IconName;
  isAvailable: () => boolean;
  /** Captures a scan and uploads it. */
  capture: (companyId: number) => Promise<unknown>;
  unavailable: [title: string, message: string];
  failed: [title: string, message: string];
};

const ROOM: Way = {
  title: 'Capture room with LiDAR',
  busyTitle: 'Saving scan…',
  icon: 'scan-outline',
  isAvailable: isRoomPlanAvailable,
  capture: async (companyId) => {
    // Wrapped before the capture begins, so that the scan belongs to the space that is active now,
    // even if the user switches while scanning. The upload starts only once the capture has
    // succeeded.
    const create = inThisSpace(createCompanyScan);
    return create(companyId, await captureRoom());
  },
  unavailable: [
    'LiDAR scanning unavailable',
    'Room scanning needs an iPhone Pro with LiDAR (iOS 16+) and the latest Corvane build. View existing scans here meanwhile.',
  ],
  failed: ['Scan failed', 'The room scan could not be saved. Please try again.'],
};

const OBJECT: Way = {
  title: 'Capture booth / object (3D)',
  busyTitle: 'Building 3D model…',
  icon: 'cube-outline',
  isAvailable: isObjectCaptureAvailable,
  capture: async (companyId) => {
    // Wrapped before the capture for the same reason as for a room.
    const create = inThisSpace(createCompanyObjectScan);
    return create(companyId, await captureObject());
  },
  unavailable: [
    'Object capture unavailable',
    'Photogrammetry needs an iPhone on iOS 17+ with enough compute (A14/M1-class or newer) and the latest Corvane build.',
  ],
  failed: ['Object capture failed', 'The object capture could not be saved. Please try again.'],
};

/** Buttons to scan a room or an object in 3D. Only one scan can run at a time. */
export function CaptureButtons({ companyId }: { companyId: number }) {
  // The key contains the company, so its scans are tracked apart from those of other companies.
  // `running` is compared with the titles of the ways below.
  const { running, run } = useJobs(`scans of company ${companyId}`, 'New scan');

  const start = (way: Way) => {
    // Returns before a job starts, so an unavailable capture shows an alert and leaves no failed
    // job behind.
    if (!way.isAvailable()) return showAlert(...way.unavailable);
    // The catch covers the capture and the upload, but it lets only the errors of `IMPOSSIBLE` end
    // quietly.
    const capture = () => way.capture(companyId).catch(unlessImpossible);
    const [failed, whyNot] = way.failed;
    void run(way.title, capture, failed, { whyNot });
  };

  return (
    <View style={styles.buttons}>
      {[ROOM, ...(isObjectCaptureAvailable() ? [OBJECT] : [])].map((way) => (
        <Button
          key={way.title}
          title={way.title === running ? way.busyTitle : way.title}
          icon={way.icon}
          kind="secondary"
          busy={way.title === running}
          disabled={!!running}
          onPress={() => start(way)}
        />
      ))}
    </View>
  );
}

/** Errors that mean the device can't capture, so no scan was lost. */
const IMPOSSIBLE = ['RoomPlanUnavailableError', 'ObjectCaptureUnavailableError'];
/**
 * Returning normally makes the job end without a failure. Any other error is thrown again, so that
 * the job reports it. The names must match those set in the error classes.
 */
function unlessImpossible(failure: unknown): void {
  if (!(failure instanceof Error && IMPOSSIBLE.includes(failure.name))) throw failure;
}

const styles = StyleSheet.create({
  buttons: { gap: spacing.sm, marginHorizontal: spacing.lg, marginBottom: spacing.md },
});
