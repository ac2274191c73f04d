import { useEffect, useEffectEvent, useRef, useState, type PropsWithChildren } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { scheduleOnRN } from 'react-native-worklets';

import type { Finger } from './finger';
import { keepTouch } from './keep-touch';

type Props = PropsWithChildren<{
  /** Receives the position of the finger, which `Carried` uses to draw the dragged item. */
  finger: Finger;
  enabled?: boolean;
  /**
   * Starts a drag at this point, in window coordinates. Returns false if there is nothing to drag.
   */
  onLift: (x: number, y: number) => boolean;
  onMove?: (x: number, y: number) => void;
  onDrop: (x: number, y: number) => void;
  /**
   * Called if the drag is interrupted, for example by a phone call. The item must stay where it
   * was.
   */
  onCancel: () => void;
  style?: StyleProp<ViewStyle>;
}>;

/** Makes its content draggable after a long press. Shorter touches still tap and scroll. */
export function HoldToMove({ finger, enabled = true, style, children, ...actions }: Props) {
  const view = useRef<View>(null);
  const [hold] = useState(makeHold);

  const lift = (x: number, y: number) => hold.begin(actions.onLift(x, y));
  const move = (x: number, y: number) => {
    if (hold.isOn()) actions.onMove?.(x, y);
  };
  const finish = (x: number, y: number, whole: boolean) => {
    if (!hold.end()) return;
    if (whole) actions.onDrop(x, y);
    else actions.onCancel();
  };

  const drop = useEffectEvent((x: number, y: number) => finish(x, y, true));
  useEffect(
    () => keepTouch(view.current!, { isHolding: hold.isOn, drop: (x, y) => drop(x, y) }),
    [hold],
  );

  const pan = Gesture.Pan()
    .enabled(enabled)
    .activateAfterLongPress(300)
    .onStart(({ absoluteX, absoluteY }) => {
      finger.x.set(absoluteX);
      finger.y.set(absoluteY);
      scheduleOnRN(lift, absoluteX, absoluteY);
    })
    .onUpdate(({ absoluteX, absoluteY }) => {
      finger.x.set(absoluteX);
      finger.y.set(absoluteY);
      scheduleOnRN(move, absoluteX, absoluteY);
    })
    .onFinalize(({ absoluteX, absoluteY }, whole) => {
      scheduleOnRN(finish, absoluteX, absoluteY, whole);
    });

  return (
    <GestureDetector gesture={pan} touchAction="pan-y">
      <View ref={view} style={style}>
        {children}
      </View>
    </GestureDetector>
  );
}

/**
 * Remembers whether a drag is running. A gesture can report its end twice, but `end` returns true
 * only the first time.
 */
function makeHold() {
  let isOn = false;
  const set = (to: boolean) => {
    const was = isOn;
    isOn = to;
    return was;
  };
  return { isOn: () => isOn, begin: set, end: () => set(false) };
}
