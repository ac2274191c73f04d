/*
 * Tests `RecordView` with a real `useQuery` on top of faked server answers. `Detail` turns an id
 * into a query, and `Editor` copies the loaded name into its own state, as a form does. A field
 * that shows an old name therefore means that the form wasn't remounted.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { TextInput } from 'react-native';

import { dataOf } from '@/core/api/answers';
import { path } from '@/core/api/path';
import { answerWith } from '@/core/api/testing';
import { useQuery } from '@/corvane/kit/data/use-query';

import { RecordView } from './record-view';

type Contact = { id: number; name: string };

/**
 * Read when a request is answered, so a test can change a record between two requests.
 */
let names: Record<string, string | undefined>;

beforeEach(() => {
  names = { '1': 'Ann', '2': 'Ben' };
  answerWith(({ url }) => {
    const id = url!.split('/').at(-1)!;
    // Id 3 gets an empty list where a record is expected; other ids get an object with their name.
    return id === '3' ? { data: [] } : { data: { id: Number(id), name: names[id] } };
  });
});

function Editor({ name }: { name: string }) {
  // The initial value counts only at mount; a later `name` alone wouldn't change the field.
  const [typed, setTyped] = useState(name);
  return <TextInput aria-label="Name" value={typed} onChangeText={setTyped} />;
}

const contactPath = (id: number) => path`admin/client/${id}`;

function Detail({ id }: { id: number | null }) {
  // A null id passes no path, which stands for a closed record.
  const contact = useQuery(id ? contactPath(id) : null, undefined, dataOf<Contact>);
  return <RecordView query={contact}>{({ name }) => <Editor name={name} />}</RecordView>;
}

const field = () => screen.findByLabelText('Name');

test('a form holds the fields of the record that is shown, as they are now', async () => {
  render(<Detail id={1} />);
  fireEvent.changeText(await field(), 'Anna');
  screen.rerender(<Detail id={2} />);
  // Checked before waiting: Ann's form must be gone at once, not only when Ben has loaded.
  expect(screen.queryByLabelText('Name')).toBeNull();
  expect(await field()).toHaveProp('value', 'Ben');

  // The record is closed, changed by someone else, and opened again.
  screen.rerender(<Detail id={null} />);
  names['2'] = 'Benjamin';
  screen.rerender(<Detail id={2} />);
  expect(await field()).toHaveProp('value', 'Benjamin');
});

test('an answer without the record is a failed read', async () => {
  render(<Detail id={3} />);
  expect(await screen.findByText('Failed to load')).toBeVisible();
  fireEvent.press(screen.getByText('Retry'), { nativeEvent: {} });
  expect(await screen.findByText('Failed to load')).toBeVisible();
});
