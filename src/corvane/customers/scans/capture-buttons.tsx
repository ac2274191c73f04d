import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { apiError } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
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
  title: string;
  busyTitle: string;
  icon: IconName;
  isAvailable: () => boolean;
  /** Scans, and saves the result. */
  capture: (companyId: number) => Promise<unknown>;
  unavailable: [title: string, message: string];
  failed: [title: string, message: string];
};

const ROOM: Way = {
  title: 'Capture room with LiDAR',
  busyTitle: 'Saving scan…',
  icon: 'scan-outline',
  isAvailable: isRoomPlanAvailable,
  capture: async (companyId) => createCompanyScan(companyId, await captureRoom()),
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
  capture: async (companyId) => createCompanyObjectScan(companyId, await captureObject()),
  unavailable: [
    'Object capture unavailable',
    'Photogrammetry needs an iPhone on iOS 17+ with enough compute (A14/M1-class or newer) and the latest Corvane build.',
  ],
  failed: ['Object capture failed', 'The object capture could not be saved. Please try again.'],
};

/** One scan at a time, whichever way. */
export function CaptureButtons({ companyId }: { companyId: number }) {
  const [running, setRunning] = useState<Way | null>(null);

  const start = async (way: Way) => {
    if (!way.isAvailable()) return showAlert(...way.unavailable);
    setRunning(way);
    try {
      await way.capture(companyId);
    } catch (failure) {
      const [title, message] = way.failed;
      if (!isImpossible(failure)) showAlert(title, apiError(failure, message));
    }
    setRunning(null);
  };

  return (
    <View style={styles.buttons}>
      {[ROOM, ...(isObjectCaptureAvailable() ? [OBJECT] : [])].map((way) => (
        <Button
          key={way.title}
          title={way === running ? way.busyTitle : way.title}
          icon={way.icon}
          kind="secondary"
          busy={way === running}
          disabled={!!running}
          onPress={() => void start(way)}
        />
      ))}
    </View>
  );
}

/** Nothing was scanned, and nothing is lost. */
const IMPOSSIBLE = ['RoomPlanUnavailableError', 'ObjectCaptureUnavailableError'];
const isImpossible = (failure: unknown) =>
  failure instanceof Error && IMPOSSIBLE.includes(failure.name);

const styles = StyleSheet.create({
  buttons: { gap: spacing.sm, marginHorizontal: spacing.lg, marginBottom: spacing.md },
});
