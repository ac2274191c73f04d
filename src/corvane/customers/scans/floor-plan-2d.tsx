/*
 * Draws a scanned room as absolutely positioned views inside a frame. On the first render the
 * frame's width is unknown, so it is laid out empty; `onLayout` then stores the width,
 * `planLayout` derives a scale from it, and the shapes appear with the next render. Bars, boxes
 * and labels are all placed with that one layout object, which keeps them aligned with each other.
 * The "ft" button only switches the wall labels.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View, type ViewStyle } from 'react-native';

import { colors, fonts, radius, spacing } from '@/corvane/kit/theme/tokens';
import { text } from '@/corvane/kit/ui/styles';

import { barOf, boxOf, planLayout, wallLabel, type PlanLayout } from './floor-plan';
import type { ScanFloorPlan } from './scan';
import { inFeet, inMetres, summarizeObjects } from './scan-texts';

/** The floor plan of a scanned room, drawn to scale. */
export function FloorPlan2D({ plan }: { plan: ScanFloorPlan | null | undefined }) {
  // 0 until `onLayout` reports the real width. The layout then has a scale of 0 and a height of
  // 228 + 32 = 260, so the frame takes up space while nothing is drawn in it.
  const [frameWidth, setFrameWidth] = useState(0);
  const [measured, setMeasured] = useState(true);
  // Must stay below the hooks, since React needs them to run in the same order on every render.
  // Without bounds there is nothing to scale by.
  if (!plan?.bounds || !plan.walls?.length) return null;

  const { walls, doors, windows, objects } = plan;
  // A room of 6 × 4 m in a frame 360 wide gets 328 / 6, about 54.7 pixels per metre, and a height
  // of 4 × 54.7 + 32, about 251.
  const layout = planLayout(plan.bounds, frameWidth);
  const furniture = summarizeObjects(objects);
  return (
    <View style={styles.plan}>
      <View style={styles.head}>
        <Text style={text.smallName}>Floor plan</Text>
        <Text style={[text.small, styles.legend]} numberOfLines={2}>
          {`${walls.length} walls · ${doors?.length ?? 0} doors · ${windows?.length ?? 0} windows`}
        </Text>
        <Pressable
          role="button"
          aria-label={measured ? 'Hide measurements' : 'Show measurements'}
          hitSlop={10}
          style={[styles.unit, measured && styles.unitOn]}
          onPress={() => setMeasured(!measured)}
        >
          <Text style={[styles.unitText, measured && styles.unitTextOn]}>ft</Text>
        </Pressable>
      </View>
      <View
        style={[styles.frame, { height: layout.height }]}
        onLayout={({ nativeEvent }) => setFrameWidth(nativeEvent.layout.width)}
      >
        {layout.scale > 0 && <Drawing plan={plan} layout={layout} measured={measured} />}
      </View>
      <Text style={text.detail}>{`W ${inBoth(layout.width)} · L ${inBoth(layout.length)}`}</Text>
      {furniture !== '' && <Text style={text.muted}>{furniture}</Text>}
    </View>
  );
}

/**
 * Both figures are rounded from the metres, not one from the other: 4 becomes "13.1 ft (4.0 m)".
 */
const inBoth = (metres: number) => `${inFeet(metres)} ft (${inMetres(metres)} m)`;

type DrawingProps = { plan: ScanFloorPlan; layout: PlanLayout; measured: boolean };

/** Draws the shapes of a floor plan. Later shapes cover earlier ones, so the walls come last. */
function Drawing({ plan: { objects, windows, doors, walls }, layout, measured }: DrawingProps) {
  // A missing list stays `undefined` and is skipped when rendering, so a plan without doors or
  // furniture still draws the rest.
  const shapes: [ViewStyle, ViewStyle[] | undefined][] = [
    [styles.object, objects?.map((one) => boxOf(one, layout))],
    [styles.window, windows?.map((one) => barOf(one, layout, 3))],
    [styles.door, doors?.map((one) => barOf(one, layout, 4))],
    [styles.wall, walls?.map((one) => barOf(one, layout, 4))],
  ];
  // Keeps a null for each wall under 1.5 ft, so the rendering below has to test each label before
  // it reads its position.
  const labels = measured ? walls?.map((wall) => wallLabel(wall, layout)) : undefined;
  return (
    <>
      {shapes.map(([look, places]) =>
        places?.map((place, i) => <View key={i} style={[styles.shape, look, place]} />),
      )}
      {labels?.map(
        (label, i) =>
          label && (
            <Text
              key={i}
              style={[styles.length, { left: label.left, top: label.top }]}
              numberOfLines={1}
              allowFontScaling={false}
            >
              {label.text}
            </Text>
          ),
      )}
    </>
  );
}

/**
 * The colour for doors also outlines the furniture boxes, so a change to it shows in both.
 */
const INK = {
  walls: '#FFFFFF',
  doors: 'rgba(255,255,255,0.72)',
  windows: 'rgba(255,255,255,0.45)',
};

/**
 * The `length` box is 44 wide and 16 high because `wallLabel` moves it by 22 and 8, half of each,
 * to centre it on its wall. Change the size and those offsets together. The text doesn't scale
 * with the system font size, as the box wouldn't grow with it.
 */
const styles = StyleSheet.create({
  plan: { gap: spacing.sm },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  legend: { flex: 1, textAlign: 'right' },
  unit: {
    paddingHorizontal: 10,
    paddingVertical: 2,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: colors.border,
  },
  unitOn: { borderColor: colors.brand, backgroundColor: colors.brand },
  unitText: { fontFamily: fonts.medium, fontSize: 12, lineHeight: 18, color: colors.textMuted },
  unitTextOn: { color: colors.onBrand },
  frame: {
    overflow: 'hidden',
    borderRadius: radius.md,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
    backgroundColor: colors.surface3,
  },
  shape: { position: 'absolute' },
  object: {
    borderRadius: 2,
    borderWidth: 1,
    borderColor: INK.doors,
    backgroundColor: 'rgba(120,130,140,0.18)',
  },
  window: { borderRadius: 1.5, backgroundColor: INK.windows },
  door: { borderRadius: 2, backgroundColor: INK.doors },
  wall: { borderRadius: 2, backgroundColor: INK.walls },
  length: {
    position: 'absolute',
    width: 44,
    overflow: 'hidden',
    borderRadius: 3,
    textAlign: 'center',
    fontFamily: fonts.semibold,
    fontSize: 9,
    lineHeight: 16,
    color: '#FFFFFF',
    backgroundColor: 'rgba(8,8,10,0.72)',
  },
});
