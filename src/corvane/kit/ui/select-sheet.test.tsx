/*
 * Renders the select sheet with three fixed options and checks how it marks, returns, searches and
 * reloads them. The tests go through the whole sheet rather than its helper functions, so they
 * also cover the state of the search.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import type { SelectOption } from './select-options';
import { SelectSheet } from './select-sheet';

/**
 * The ids mix numbers with a string and include 0, which a check for truthiness would take for no
 * selection.
 */
const OPTIONS: SelectOption[] = [
  { id: 0, label: 'Draft' },
  { id: 5, label: 'En producción', sublabel: 'Factory North' },
  { id: '7', label: 'Sent', avatarName: 'Ann', avatarLastname: 'Lee' },
];

const sheet = { visible: true, title: 'Status', options: OPTIONS, onClose: jest.fn() };

test.each([
  [0, 'Draft'],
  ['5', 'En producción'],
  [7, 'Sent'],
])(
  'the id %p marks its option whatever its type, and comes back as the option holds it',
  (id, label) => {
    const onSelect = jest.fn();
    render(<SelectSheet {...sheet} selectedId={id} onSelect={onSelect} />);
    // This query throws unless exactly one button is selected, so it also shows that no second
    // option is marked.
    const marked = screen.getByRole('button', { selected: true });
    expect(marked).toHaveTextContent(new RegExp(label));
    fireEvent.press(marked);
    // The id has the option's type, not that of `selectedId`: '5' comes back as 5, and 7 as '7'.
    expect(onSelect).toHaveBeenCalledWith(OPTIONS.find((option) => option.label === label)!.id);
  },
);

test('the search reads labels and sublabels, and a sheet that opens again shows everything', () => {
  const props = { ...sheet, searchable: true, onSelect: jest.fn() };
  render(<SelectSheet {...props} />);
  const labels = () => OPTIONS.filter(({ label }) => screen.queryByText(label)).map((o) => o.label);
  const type = (text: string) => fireEvent.changeText(screen.getByPlaceholderText('Search…'), text);

  // The query is trimmed and lowercased to "north", which only the sublabel "Factory North"
  // contains.
  type('  NORTH ');
  expect(labels()).toEqual(['En producción']);
  // Accents count in the search: "produccion" isn't part of "producción".
  type('produccion');
  expect(screen.getByText('No matches.')).toBeVisible();
  type('   ');
  expect(labels()).toHaveLength(3);

  type('draft');
  // The component stays mounted while hidden, so its state would survive. The render with
  // `visible` false is what clears "draft".
  screen.rerender(<SelectSheet {...props} visible={false} />);
  screen.rerender(<SelectSheet {...props} />);
  expect(labels()).toHaveLength(3);
});

test('while the options load there is nothing to search', () => {
  render(<SelectSheet {...sheet} searchable loading onSelect={jest.fn()} />);
  expect(screen.queryByPlaceholderText('Search…')).toBeNull();
  expect(screen.queryByText('Draft')).toBeNull();
});

test('options that failed to load can be asked for again', () => {
  const onRetry = jest.fn();
  const failed = { ...sheet, options: [], error: 'Network Error', onRetry, onSelect: jest.fn() };
  render(<SelectSheet {...failed} searchable />);
  expect(screen.getByText('Network Error')).toBeVisible();
  // The press carries an event, but `onRetry` has to be called without arguments.
  fireEvent.press(screen.getByText('Retry'), { nativeEvent: {} });
  expect(onRetry).toHaveBeenCalledWith();
});
