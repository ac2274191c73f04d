import {
  cloneElement,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
  type ReactElement,
} from 'react';
import {
  Pressable,
  StyleSheet,
  Text,
  View,
  type RefreshControlProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { watchPulls } from './pull-gesture';

/** The spinner's diameter, in px. */
const SIZE = 40;
/** The spinner's offset during a refresh, and the offset that triggers one, in px. */
const REST = 64;

/**
 * Pull-to-refresh for the browser, where React Native has none: a spinner that follows the finger
 * or the mouse, and a button that appears on keyboard focus.
 *
 * As on the phone, the scroll view passes itself as `children`, along with its style.
 */
export function RefreshControl({
  refreshing,
  onRefresh,
  enabled = true,
  colors,
  progressBackgroundColor = '#fff',
  progressViewOffset = 0,
  accessibilityLabel: label = 'Actualizar',
  style,
  children,
}: RefreshControlProps) {
  const box = useRef<View>(null);
  const [pulled, setPulled] = useState<number | null>(null);
  const [focused, setFocused] = useState(false);
  const color = String(colors?.[0] ?? '#222');

  const refresh = () => {
    if (enabled && !refreshing) onRefresh?.();
  };
  const isFree = useEffectEvent(() => enabled);
  const pull = useEffectEvent((distance: number) => {
    // The spinner moves at half the finger's speed, and much slower past `REST`.
    if (enabled && !refreshing) setPulled(Math.min(distance / 2, REST + distance / 20));
  });
  const release = useEffectEvent((distance: number) => {
    setPulled(null);
    if (distance / 2 >= REST) refresh();
  });
  const isUpsideDown = isFlipped(style);
  // A layout effect, so that the list can be pulled as soon as it is visible.
  useLayoutEffect(
    () =>
      watchPulls(box.current as unknown as HTMLElement, { isFree, pull, release }, isUpsideDown),
    [isUpsideDown],
  );

  const drawn = pulled ?? (refreshing ? REST : 0);
  // Stop the animation while the spinner is hidden, or the browser would repaint forever.
  const turning = refreshing && pulled === null;
  const place = isUpsideDown ? { bottom: progressViewOffset } : { top: progressViewOffset };
  const travel = isUpsideDown ? SIZE - drawn : drawn - SIZE;
  return (
    <View ref={box} style={[st.box, placeOf(style)]}>
      <Pressable
        role="button"
        aria-label={label}
        aria-busy={refreshing}
        onPress={refresh}
        onFocus={({ target }) =>
          setFocused((target as unknown as Element).matches(':focus-visible'))
        }
        onBlur={() => setFocused(false)}
        style={[
          st.button,
          place,
          focused && [st.shownButton, { backgroundColor: progressBackgroundColor }],
        ]}
      >
        {focused && <Text style={[st.buttonText, { color }]}>{label}</Text>}
      </Pressable>
      {fillingScrollView(children as ReactElement<{ style: StyleProp<ViewStyle> }>)}
      <View style={[st.track, isUpsideDown && st.trackFromBelow, place]} aria-hidden={!refreshing}>
        <View
          role={refreshing ? 'progressbar' : undefined}
          style={[
            st.disc,
            pulled === null && st.moving,
            {
              backgroundColor: progressBackgroundColor,
              opacity: drawn > 0 ? 1 : 0,
              transform: [{ translateY: travel }, { scale: drawn > 0 ? 1 : 0.4 }],
            },
          ]}
        >
          <Arc color={color} share={turning ? null : Math.min(1, (pulled ?? REST) / REST)} />
        </View>
      </View>
    </View>
  );
}

/** An arc that grows with `share`, from 0 to 1. It spins if `share` is null. */
function Arc({ color, share }: { color: string; share: number | null }) {
  const round = 2 * Math.PI * 8;
  const length = round * (share === null ? 0.7 : share * 0.8);
  return (
    <svg width={24} height={24} viewBox="0 0 24 24" fill="none" stroke={color} strokeWidth={2.5}>
      <circle
        cx={12}
        cy={12}
        r={8}
        strokeDasharray={`${length} ${round}`}
        opacity={share === null || share === 1 ? 1 : 0.4}
        transform={`rotate(${(share ?? 0) * 270 - 90} 12 12)`}
      >
        {share === null && (
          <animateTransform
            attributeName="transform"
            type="rotate"
            from="0 12 12"
            to="360 12 12"
            dur="0.9s"
            repeatCount="indefinite"
          />
        )}
      </circle>
    </svg>
  );
}

/** Layout styles, which move from the scroll view to the box around it. */
const PLACE = new Set(
  `margin marginHorizontal marginVertical marginTop marginBottom marginLeft marginRight flex flexGrow
  flexShrink flexBasis alignSelf width minWidth maxWidth height minHeight maxHeight position inset
  top right bottom left zIndex`.split(/\s+/),
);

const partOf = (style: StyleProp<ViewStyle>, place: boolean): ViewStyle =>
  Object.fromEntries(
    Object.entries(StyleSheet.flatten(style) ?? {}).filter(([name]) => PLACE.has(name) === place),
  );

/** An inverted list, whose scroll view is drawn upside down. */
const isFlipped = (style: StyleProp<ViewStyle>) =>
  StyleSheet.flatten(style)?.transform === 'scaleY(-1)';

const placeOf = (style: StyleProp<ViewStyle>) => partOf(style, true);

const fillingScrollView = (view: ReactElement<{ style: StyleProp<ViewStyle> }>) =>
  cloneElement(view, { style: [partOf(view.props.style, false), st.filling] });

const st = StyleSheet.create({
  box: { flexGrow: 1, flexShrink: 1, overflow: 'hidden' },
  filling: { flexGrow: 1, flexShrink: 1 },
  track: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: REST + SIZE,
    alignItems: 'center',
    overflow: 'hidden',
    pointerEvents: 'none',
  },
  trackFromBelow: { justifyContent: 'flex-end' },
  disc: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2,
    boxShadow: '0 1px 5px rgba(0,0,0,0.35)',
  },
  moving: { transitionProperty: 'transform, opacity', transitionDuration: '200ms' } as ViewStyle,
  button: { position: 'absolute', zIndex: 1, left: 0, width: 2, height: 2, overflow: 'hidden' },
  shownButton: {
    left: '50%',
    width: 140,
    height: 44,
    marginTop: 8,
    marginLeft: -70,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    boxShadow: '0 1px 5px rgba(0,0,0,0.35)',
  },
  buttonText: { fontSize: 15, fontWeight: '600' },
});
