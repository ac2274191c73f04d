import { StyleSheet, View } from 'react-native';

import { spacing } from '@/corvane/kit/theme/tokens';
import { Empty, ErrorView, Loading } from '@/corvane/kit/ui/state-views';

import { CaptureButtons } from './capture-buttons';
import { ScanCard } from './scan-card';
import { useCompanyScans } from './use-company-scans';

/** The 3D scans of a company's rooms and furniture. A prospect's are kept under its own id. */
export const Flooring = ({ companyId }: { companyId: number }) => (
  <Scans key={companyId} companyId={companyId} />
);

function Scans({ companyId }: { companyId: number }) {
  const { state, scans, reload, drop } = useCompanyScans(companyId);
  switch (state) {
    case 'loading':
      return <Loading label="Loading 3D scans…" />;
    case 'refused':
      return <Empty label="3D scanning not enabled for your role" icon="lock-closed-outline" />;
    case 'failed':
      return <ErrorView message="Could not load 3D scans." onRetry={reload} />;
  }
  return (
    <View style={styles.tab}>
      <CaptureButtons companyId={companyId} onSaved={reload} />
      {scans.length === 0 && (
        <Empty
          label="No 3D scans yet. Tap “Capture with LiDAR” to scan a room."
          icon="cube-outline"
        />
      )}
      {scans.map((scan) => (
        <ScanCard key={scan.id} scan={scan} onDeleted={drop} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ tab: { paddingTop: spacing.sm } });
