/*
 * Checks that a layout event arriving late, for a row no longer in the data, does no harm.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { RecycledList } from './recycled-list';

const list = (rows: string[]) => (
  <RecycledList data={rows} renderItem={({ item }) => <Text>{item}</Text>} />
);

test('a row that a search has taken away may still tell its size', () => {
  const { rerender } = render(list(['sillas', 'sofás', 'bancas']));
  // Climbs from the text to the nearest ancestor that handles layout.
  let cell = screen.getByText('bancas').parent!;
  while (!cell.props.onLayout) cell = cell.parent!;
  const { onLayout } = cell.props;

  // The kept handler has index 2, but one row remains, so the event is dropped.
  rerender(list(['sillas']));
  const layout = { x: 0, y: 0, width: 390, height: 20 };
  expect(() => onLayout({ nativeEvent: { layout } })).not.toThrow();
  expect(screen.queryByText('bancas')).toBeNull();
});
