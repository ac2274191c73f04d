import { useEffect, useEffectEvent, useRef, type PropsWithChildren } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

import { keepTouch } from './keep-touch';
import { useMenuDrag } from './menu-drag-provider';

type Props = PropsWithChildren<{
  entryKey: string;
  locked?: boolean;
  style?: StyleProp<ViewStyle>;
}>;

/** Makes a menu tile movable once it has been held for a moment. */
export function DraggableMenu({ entryKey, locked = false, style, children }: Props) {
  const { begin, move, end, draggingKey } = useMenuDrag();
  const view = useRef<View>(null);
  const dragging = draggingKey === entryKey;

  const isHeld = useEffectEvent(() => dragging);
  const drop = useEffectEvent(end);
  useEffect(() => keepTouch(view.current!, { isHeld, drop }), []);

  const pan = Gesture.Pan()
    .enabled(!locked)
    .activateAfterLongPress(300)
    .runOnJS(true)
    .onStart(({ absoluteX, absoluteY }) => begin(entryKey, absoluteX, absoluteY))
    .onUpdate(({ absoluteX, absoluteY }) => move(absoluteX, absoluteY))
    .onEnd(({ absoluteX, absoluteY }) => end(absoluteX, absoluteY))
    .onFinalize(({ absoluteX, absoluteY }) => end(absoluteX, absoluteY));

  return (
    <GestureDetector gesture={pan} touchAction="pan-y">
      <View ref={view} style={[style, dragging && { opacity: 0.3 }]}>
        {children}
      </View>
    </GestureDetector>
  );
}
