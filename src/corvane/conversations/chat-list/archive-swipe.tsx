/*
 * Wraps a chat row so that a left swipe uncovers an archive button and a long one archives at
 * once. While the row is dragged, `RightAction` watches the distance on the UI thread and reports
 * to `commitOnOpen` whether it is far enough. When the row is let go and starts to open, that flag
 * decides between staying open and archiving. A tap on the button takes the same `commit` path.
 */
import { useRef, type PropsWithChildren } from 'react';
import { Dimensions, Pressable, StyleSheet, Text, View } from 'react-native';
import Swipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';
import Animated, {
  interpolateColor,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { useDrawnAside } from '@/core/ui/use-drawn-aside';
import { Icon } from '@/corvane/kit/icons/icon';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { uiStyles } from '@/corvane/kit/ui/styles';

const ACTION_W = 84;
/**
 * Half the window width, for example 195 on a window 390 wide. It is read once when the module
 * loads, so a later change of window size doesn't alter it.
 */
const FULL_SWIPE = Math.round(Dimensions.get('window').width / 2);

type Props = PropsWithChildren<{
  /** Whether the row is archived. A swipe then restores it. */
  archivedView: boolean;
  onPress: () => void;
  onArchive: () => void;
}>;

/** A row that reveals its archive button on a left swipe, and archives on a long swipe. */
export function ArchiveSwipe({ archivedView, onPress, onArchive, children }: Props) {
  const row = useRef<SwipeableMethods>(null);
  // A ref, not state: it changes during a drag without a render, and the open handler reads its
  // latest value.
  const commitOnOpen = useRef(false);
  const { touched, draw, release, press } = useDrawnAside(onPress);

  const commit = () => {
    // Cleared before the row closes, so that one long swipe can't archive again on a later
    // opening.
    commitOnOpen.current = false;
    row.current?.close();
    onArchive();
  };

  return (
    <Swipeable
      ref={row}
      friction={1}
      overshootFriction={1}
      rightThreshold={ACTION_W / 2}
      onSwipeableOpenStartDrag={draw}
      onSwipeableCloseStartDrag={draw}
      onSwipeableWillOpen={() => {
        release();
        // A short swipe that passes the threshold of 42 (84 / 2) only leaves the button showing.
        if (commitOnOpen.current) commit();
      }}
      onSwipeableWillClose={() => {
        release();
        // Dragging back and closing the row cancels a long swipe.
        commitOnOpen.current = false;
      }}
      renderRightActions={(_, translation) => (
        <View style={styles.place}>
          {touched && (
            <RightAction
              translation={translation}
              archivedView={archivedView}
              onTap={commit}
              onCommitChange={(armed) => (commitOnOpen.current = armed)}
            />
          )}
        </View>
      )}
    >
      <Pressable
        role="button"
        accessibilityActions={[{ name: 'archive', label: labelOf(archivedView) }]}
        style={({ pressed }) => pressed && uiStyles.pressed}
        onAccessibilityAction={onArchive}
        {...press}
      >
        {children}
      </Pressable>
    </Swipeable>
  );
}

const labelOf = (archivedView: boolean) => (archivedView ? 'Unarchive chat' : 'Archive chat');

type ActionProps = {
  /** How far the row is swiped, in dp; negative to the left. */
  translation: SharedValue<number>;
  archivedView: boolean;
  onTap: () => void;
  /** Called with whether letting go now archives the row, each time that this changes. */
  onCommitChange: (armed: boolean) => void;
};

function RightAction({ translation, archivedView, onTap, onCommitChange }: ActionProps) {
  const armed = useSharedValue(0);
  useAnimatedReaction(
    () => translation.value <= -FULL_SWIPE,
    (isArmed, wasArmed) => {
      // On the first run `wasArmed` is null, so the starting state is reported too. After that,
      // only crossing the limit gets through, not every frame of the drag.
      if (isArmed === wasArmed) return;
      armed.value = withTiming(isArmed ? 1 : 0, { duration: 120 });
      // The reaction runs on the UI thread, but the callback writes a React ref and has to run on
      // the JS thread.
      scheduleOnRN(onCommitChange, isArmed);
    },
  );
  // The panel grows with the row so that no gap opens beside it: at -200 it is 200 wide, and below
  // 84 it keeps the button's width.
  const panel = useAnimatedStyle(() => ({
    width: Math.max(ACTION_W, -translation.value),
    backgroundColor: interpolateColor(armed.value, [0, 1], [colors.surface3, colors.surface4]),
  }));
  const sign = useAnimatedStyle(() => ({ transform: [{ scale: 1 + 0.18 * armed.value }] }));

  return (
    <Animated.View style={[styles.panel, panel]}>
      <Pressable
        role="button"
        aria-label={labelOf(archivedView)}
        style={styles.button}
        onPress={onTap}
      >
        <Animated.View style={sign}>
          <Icon name={archivedView ? 'arrow-undo-outline' : 'archive-outline'} size={22} />
        </Animated.View>
        <Text style={styles.label}>{archivedView ? 'Unarchive' : 'Archive'}</Text>
      </Pressable>
    </Animated.View>
  );
}

/**
 * `panel` is anchored to the right and aligns its button there, so the button stays in place while
 * the panel widens to the left, beyond `place`.
 */
const styles = StyleSheet.create({
  // An opened row stops at the archive button's width, even though a longer swipe widens the panel.
  place: { width: ACTION_W },
  panel: { position: 'absolute', top: 0, bottom: 0, right: 0, alignItems: 'flex-end' },
  button: {
    flex: 1,
    width: ACTION_W,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.xs,
  },
  label: { fontFamily: fonts.medium, fontSize: 12, lineHeight: 18, color: colors.text },
});
