import type { View } from 'react-native';

export type PlacedViews<Key> = ReturnType<typeof makePlacedViews<Key>>;

/** A registry of drag sources or drop targets, by key. */
export function makePlacedViews<Key>() {
  const views = new Map<Key, View>();
  const boxOf = (key: Key) => views.get(key)!.getBoundingClientRect();
  return {
    /** Returns a `ref` callback that registers a view while it is mounted. */
    place: (key: Key) => (view: View | null) => {
      if (view) views.set(key, view);
      return () => void views.delete(key);
    },
    boxOf,
    /** The key of the view at a point, in window coordinates. */
    at: (x: number, y: number): Key | null => {
      for (const key of views.keys()) {
        const { left, top, right, bottom } = boxOf(key);
        if (x >= left && x <= right && y >= top && y <= bottom) return key;
      }
      return null;
    },
  };
}
