/*
 * Shows one scan as a card with its picture, key facts, figures and actions. `useScanDetail`
 * supplies the open state and the loaded detail; the detail feeds the section with photos and
 * files and may also bring a model URL that is used ahead of the scan's own. Whether the 3D viewer
 * shows is the card's own state. Deleting runs as a separate job inside `DeleteButton`.
 */
import { Image } from 'expo-image';
import { memo, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { isWebAddress } from '@/core/device/link-rules';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { joined } from '@/corvane/kit/format/words';
import { formatDate } from '@/corvane/kit/format/written-dates';
import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { Card } from '@/corvane/kit/ui/card';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { KpiCard } from '@/corvane/kit/ui/kpi-card';
import { StatusBadge } from '@/corvane/kit/ui/status-badge';
import { text } from '@/corvane/kit/ui/styles';

import { ModelViewerModal } from './model-viewer-modal';
import type { Scan } from './scan';
import { ScanDetailView } from './scan-detail';
import { formatArea, formatDimensions } from './scan-texts';
import { deleteScan } from './scans-api';
import { useScanDetail } from './use-scan-detail';

type Props = { scan: Scan };

/**
 * `memo` compares `scan` by reference, so an updated scan must arrive as a new object. Changing
 * one in place wouldn't redraw its card.
 */
export const ScanCard = memo(function ScanCard({ scan }: Props) {
  const { open, toggle, detail, addFile, uploading } = useScanDetail(scan, titleOf(scan));
  // Only shows or hides the viewer. The modal itself stays mounted for as long as the card has a
  // web address for its model.
  const [viewing, setViewing] = useState(false);
  const { preview_url, status, device_model, captured_at } = scan;
  // The detail is null until it is loaded, so the scan's own URL is used at first. `||` also
  // passes over an empty URL in the detail, which `??` would keep.
  const modelUrl = detail?.modelUrl || scan.model_url;
  // The date is formatted only if there is one. If nothing is left to join, the card shows a dash.
  const meta = joined([device_model, captured_at && formatDate(captured_at)], ' · ');
  // Null if fewer than two of the three lengths are known, which hides the row.
  const dimensions = formatDimensions(scan);
  return (
    <Card style={styles.card}>
      {preview_url ? (
        <Image
          source={preview_url}
          recyclingKey={preview_url}
          transition={150}
          style={styles.picture}
        />
      ) : (
        <View style={[styles.picture, styles.blank]}>
          <Icon name="cube-outline" size={40} color={colors.textMuted} />
        </View>
      )}
      <View style={styles.content}>
        <View style={[styles.row, styles.head]}>
          <Text style={[text.name, styles.title]} numberOfLines={1}>
            {titleOf(scan)}
          </Text>
          <StatusBadge status={status} />
          <DeleteButton scan={scan} />
        </View>
        <Text style={text.muted}>{meta || '—'}</Text>
        {dimensions && (
          <View style={styles.row}>
            <Icon name="cube-outline" size={16} color={colors.textSecondary} />
            <Text style={[text.detail, styles.title]}>{dimensions}</Text>
          </View>
        )}
        <Figures scan={scan} />
        {!!modelUrl && isWebAddress(modelUrl) && (
          <>
            <Button
              title="Preview 3D model"
              icon="cube-outline"
              kind="secondary"
              onPress={() => setViewing(true)}
            />
            <ModelViewerModal
              modelUrl={modelUrl}
              previewUrl={preview_url}
              visible={viewing}
              onClose={() => setViewing(false)}
            />
          </>
        )}
        <Button
          title={open ? 'Hide photos & files' : 'Photos & files'}
          icon={open ? 'chevron-up' : 'chevron-down'}
          kind="secondary"
          onPress={toggle}
        />
        {open && <ScanDetailView detail={detail} uploading={uploading} onAddFile={addFile} />}
      </View>
    </Card>
  );
});

/**
 * An empty name counts as none, so scan 7 becomes "Scan #7". The card's heading, the delete job
 * and its question share this title and thus name the scan alike.
 */
const titleOf = ({ id, name }: Scan) => name || `Scan #${id}`;

function DeleteButton({ scan }: Props) {
  // The key is built from the id and not the title, because two scans may have the same name.
  const { busy, run } = useJobs(`scan ${scan.id}`, titleOf(scan));
  // Handed to `run` as a function, so that building the job doesn't send the request yet.
  const remove = () => deleteScan(scan.id);
  const askToDelete = () =>
    run('delete', remove, 'Delete failed', {
      whyNot: 'The scan could not be deleted. Please try again.',
      ask: {
        title: 'Delete scan',
        message: `Delete “${titleOf(scan)}”? This can’t be undone.`,
        action: 'Delete',
        destructive: true,
      },
    });
  return (
    <IconButton
      icon="trash-outline"
      label="Delete scan"
      color={colors.textMuted}
      busy={busy}
      onPress={askToDelete}
    />
  );
}

function Figures({ scan }: { scan: Scan }) {
  // `stats` may be null or absent. The empty object then makes all four counts undefined, and the
  // filter below drops them.
  const { walls_count, windows_count, doors_count, objects_count } = scan.stats ?? {};
  // The order here is the order on screen. A label is also the React key of its tile, so no two
  // may be equal.
  const figures: [string, string | number | null | undefined, IconName][] = [
    ['Area', formatArea(scan), 'resize-outline'],
    ['Walls', walls_count, 'square-outline'],
    ['Windows', windows_count, 'browsers-outline'],
    ['Doors', doors_count, 'exit-outline'],
    ['Objects', objects_count, 'cube-outline'],
  ];
  // Comparing with null keeps a count of 0: a room without windows shows 0, while an unknown count
  // shows no tile. The `value!` below relies on this filter.
  const known = figures.filter(([, value]) => value != null);
  // An empty row would still be a child of `content` and add one more gap to the card.
  if (!known.length) return null;
  return (
    <View style={styles.figures}>
      {known.map(([label, value, icon]) => (
        <KpiCard key={label} label={label} value={value!} icon={icon} />
      ))}
    </View>
  );
}

/**
 * The card gives up its own padding so that the picture can span its full width, and `content`
 * puts padding back around everything below it.
 */
const styles = StyleSheet.create({
  card: { overflow: 'hidden', paddingHorizontal: 0, paddingVertical: 0 },
  picture: { width: '100%', height: 180, backgroundColor: colors.surface3 },
  blank: { alignItems: 'center', justifyContent: 'center' },
  content: { gap: spacing.md, padding: spacing.lg },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  // The negative margin makes up for the button's touch area, which is larger than its icon.
  head: { marginVertical: -spacing.sm, marginRight: -spacing.sm },
  title: { flex: 1 },
  figures: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.sm },
});
