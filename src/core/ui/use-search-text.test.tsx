/*
 * Tests `useSearchText` with a small search screen whose result suspends until the test lets it
 * finish. That holds the list's update open, so the test can look at the field while the list is
 * still behind.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Suspense, use, useState } from 'react';
import { Text, TextInput } from 'react-native';

import { useSearchText } from './use-search-text';

/**
 * Shared by `Found`, which waits for it, and the test, which creates it before rendering and
 * resolves it later.
 */
let drawn: Promise<void>;

function Found({ search }: { search: string }) {
  // An empty search doesn't wait, so the first render shows a result that can stay visible during
  // the update.
  if (search) use(drawn);
  return <Text>{`Found: ${search}`}</Text>;
}

function Search() {
  const [search, setSearch] = useState('');
  const [text, change] = useSearchText(search, setSearch);
  return (
    <>
      <TextInput aria-label="Search" value={text} onChangeText={change} />
      <Text onPress={() => setSearch('')}>Show all</Text>
      <Suspense>
        <Found search={search} />
      </Suspense>
    </>
  );
}

test('letters show before the list has followed, and the search can be ended from outside', async () => {
  // The promise's executor runs at once, so `finish` is already the real resolver on the next
  // line.
  let finish = () => {};
  drawn = new Promise((resolve) => (finish = resolve));
  render(<Search />);
  const field = screen.getByLabelText('Search');
  const type = (text: string) => act(async () => fireEvent.changeText(field, text));

  await type('s');
  await type('so');
  // The field shows the typed text while the transition is pending, and React keeps the old result
  // instead of the fallback.
  expect(field.props.value).toBe('so');
  expect(screen.getByText('Found: ')).toBeOnTheScreen();

  await act(async () => finish());
  expect(screen.getByText('Found: so')).toBeOnTheScreen();
  expect(field.props.value).toBe('so');

  // This sets the search without going through `change`, so the field must follow the outer value,
  // not the last typed text.
  fireEvent.press(screen.getByText('Show all'));
  expect(field.props.value).toBe('');
});
