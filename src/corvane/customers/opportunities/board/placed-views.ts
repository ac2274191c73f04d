import type { View } from 'react-native';

export type PlacedViews<Key> = ReturnType<typeof makePlacedViews<Key>>;

/** The views that something may be picked up from or dropped on, each under a key of its own. */
export function makePlacedViews<Key>() {
  const views = new Map<Key, View>();
  const boxOf = (key: Key) => views.get(key)!.getBoundingClientRect();
  return {
    /** The `ref` of a view. It counts for as long as it is drawn. */
    place: (key: Key) => (view: View | null) => {
      if (view) views.set(key, view);
      return () => void views.delete(key);
    },
    boxOf,
    /** What lies at a point of the window. */
    at: (x: number, y: number): Key | null => {
      for (const key of views.keys()) {
        const { left, top, right, bottom } = boxOf(key);
        if (x >= left && x <= right && y >= top && y <= bottom) return key;
      }
      return null;
    },
  };
}
