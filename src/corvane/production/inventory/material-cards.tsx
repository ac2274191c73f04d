/*
 * Lays out a material's page as cards: picture and name, buttons for stock in and out, details, a
 * linked order and the notes. The component only displays what it is given. Stock movements and
 * new notes are left to the caller through `onMove` and `onAddNote`, while the vendor's page and
 * the linked order are opened from here.
 */
import { StyleSheet, Text, View } from 'react-native';

import { formatMoney } from '@/corvane/kit/format/money';
import { openWeb } from '@/corvane/kit/navigation/open-outside';
import { useRouter } from '@/corvane/kit/navigation/router';
import { radius, spacing } from '@/corvane/kit/theme/tokens';
import { Button } from '@/corvane/kit/ui/button';
import { Card, FieldRow } from '@/corvane/kit/ui/card';
import { LinkValue } from '@/corvane/kit/ui/link-value';
import { PickRow } from '@/corvane/kit/ui/pick-row';
import { PaddedContext } from '@/corvane/kit/ui/side-margins';
import { StatusBadge } from '@/corvane/kit/ui/status-badge';
import { text } from '@/corvane/kit/ui/styles';
import { statusText } from '@/corvane/production/supplies/supply';
import { WrittenList } from '@/corvane/production/supplies/written-list';

import { stockText, type Material, type MaterialNote } from './material';
import { MaterialPicture } from './material-picture';
import type { Direction } from './stock-movement';

type Props = {
  material: Material;
  notes: MaterialNote[];
  /**
   * Called with "In" or "Out" only; the quantity isn't known here.
   */
  onMove: (direction: Direction) => void;
  onAddNote: () => void;
};

export function MaterialCards({ material, notes, onMove, onAddNote }: Props) {
  const router = useRouter();
  // These fields may be missing or empty, so the JSX tests them with `!!`. Without it an empty
  // string or a 0 would itself be rendered outside a `Text`, which fails in React Native.
  const { department, vendor, vendor_link, description, order_id } = material;
  // Worked out once for both the badge and the Status row, so the two agree.
  const status = statusText(material);
  // The picture's address uses `||`, not `??`, so that an empty `image_path` also falls back to
  // `image_url`; likewise an empty color shows a dash. Price, stock and status have a row in every
  // case, whereas department, vendor, link and description have one only if they are filled in.
  // The department appears both under the name and among the details.
  return (
    <>
      <Card style={styles.head}>
        <MaterialPicture
          address={material.image_path || material.image_url}
          icon="image-outline"
          iconSize={40}
          style={styles.picture}
        />
        <View style={styles.title}>
          <View style={styles.texts}>
            <Text style={text.heading} numberOfLines={1}>
              {material.color || '—'}
            </Text>
            {!!department && (
              <Text style={text.muted} numberOfLines={1}>
                {department}
              </Text>
            )}
          </View>
          <StatusBadge status={status} />
        </View>
      </Card>
      <View style={styles.buttons}>
        <Button
          title="Material In"
          icon="arrow-down"
          style={styles.button}
          onPress={() => onMove('In')}
        />
        <Button
          title="Material Out"
          icon="arrow-up"
          kind="secondary"
          style={styles.button}
          onPress={() => onMove('Out')}
        />
      </View>
      <Card title="Details">
        <FieldRow label="Price / Unit" value={formatMoney(material.price_per_unit)} />
        <FieldRow label="Stock" value={stockText(material)} />
        {!!department && <FieldRow label="Department" value={department} />}
        {!!vendor?.name && <FieldRow label="Vendor" value={vendor.name} />}
        <FieldRow label="Status" value={status} />
        {!!vendor_link && (
          <FieldRow label="Vendor Link">
            <LinkValue
              text="Open"
              label="Open the vendor’s page"
              icon="open-outline"
              onPress={() => void openWeb(vendor_link)}
            />
          </FieldRow>
        )}
        {!!description && (
          <View style={styles.description}>
            <Text style={text.muted}>Description</Text>
            <Text style={text.body}>{description}</Text>
          </View>
        )}
      </Card>
      {!!order_id && (
        <Card title="Linked Order" withRows>
          <PaddedContext value>
            <PickRow
              icon="receipt-outline"
              title={`Order #${order_id}`}
              endIcon="chevron-forward"
              onPress={() => router.push(`/orders/${order_id}`)}
            />
          </PaddedContext>
        </Card>
      )}
      <Card
        title="Usage History"
        action={<Button title="Add" icon="add" kind="secondary" compact onPress={onAddNote} />}
      >
        <WrittenList texts={notes} empty="No history yet" />
      </Card>
    </>
  );
}

/**
 * The head card has no padding, so the picture reaches its edges, and `overflow: 'hidden'` clips
 * what would stick out of its corners; the title row therefore brings its own padding. In `texts`,
 * `flex: 1` with `minWidth: 0` lets a long name shrink and be cut to one line instead of pushing
 * the status badge out. The two stock buttons share their row equally through `flex: 1`.
 */
const styles = StyleSheet.create({
  head: { paddingHorizontal: 0, paddingVertical: 0, overflow: 'hidden' },
  picture: { height: 200, borderTopLeftRadius: radius.md, borderTopRightRadius: radius.md },
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    padding: spacing.lg,
  },
  texts: { flex: 1, minWidth: 0 },
  buttons: {
    flexDirection: 'row',
    gap: spacing.md,
    marginHorizontal: spacing.lg,
    marginBottom: spacing.md,
  },
  button: { flex: 1, paddingHorizontal: spacing.sm },
  description: { gap: spacing.xs, paddingVertical: spacing.sm },
});
