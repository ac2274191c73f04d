/*
 * Lists a company's 3D scans below the capture buttons, with a hint when there are none. Loading
 * and ordinary errors are left to `RecordView`, while a refusal replaces the whole view, capture
 * buttons included.
 */
import { StyleSheet, View } from 'react-native';

import { httpStatus } from '@/core/api/errors';
import { useFetched } from '@/corvane/kit/data/use-fetched';
import { spacing } from '@/corvane/kit/theme/tokens';
import { RecordView } from '@/corvane/kit/ui/record-view';
import { Empty } from '@/corvane/kit/ui/state-views';

import { CaptureButtons } from './capture-buttons';
import { ScanCard } from './scan-card';
import { fetchCompanyScans } from './scans-api';

/**
 * Serves both as the text shown and as the marker by which a refusal is recognised, so the two
 * uses must share this constant.
 */
const REFUSED = '3D scanning not enabled for your role';

/** The 3D scans of a company. For a prospecting lead, `companyId` is the lead's id. */
export function Flooring({ companyId }: { companyId: number }) {
  const query = useFetched(
    ['scans', companyId],
    () => fetchCompanyScans(companyId),
    (failure) => (httpStatus(failure) === 403 ? REFUSED : 'Could not load 3D scans.'),
  );
  // Has to come before `RecordView`, which would otherwise get the refusal as a load error like
  // the others.
  if (query.error === REFUSED) return <Empty label={REFUSED} icon="lock-closed-outline" />;
  return (
    <RecordView query={query} loading="Loading 3D scans…">
      {(scans) => (
        <View style={styles.tab}>
          <CaptureButtons companyId={companyId} />
          {scans.length === 0 && (
            <Empty
              label="No 3D scans yet. Tap “Capture with LiDAR” to scan a room."
              icon="cube-outline"
            />
          )}
          {scans.map((scan) => (
            <ScanCard key={scan.id} scan={scan} />
          ))}
        </View>
      )}
    </RecordView>
  );
}

const styles = StyleSheet.create({ tab: { paddingTop: spacing.sm } });
