/*
 * Connects a menu tile to the drag that `MenuDragProvider` keeps for the whole menu.
 */
import type { PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { HoldToMove } from '@/corvane/kit/drag/hold-to-move';

import { useMenuDrag } from './menu-drag-provider';

type Props = PropsWithChildren<{
  entryKey: string;
  locked?: boolean;
  style?: StyleProp<ViewStyle>;
}>;

/** Lets a menu tile be dragged after a long press. */
export function DraggableMenu({ entryKey, locked = false, style, children }: Props) {
  // The key is shared, so the tile can fade in its place while the provider draws a copy under the
  // finger.
  const { finger, begin, end, cancel, draggingKey } = useMenuDrag();
  return (
    <HoldToMove
      finger={finger}
      enabled={!locked}
      style={[style, draggingKey === entryKey && { opacity: 0.3 }]}
      onLift={() => {
        // Must come before the drop: `end` does nothing unless a key is held.
        begin(entryKey);
        return true;
      }}
      onDrop={end}
      onCancel={cancel}
    >
      {children}
    </HoldToMove>
  );
}
