/*
 * Tests `RecordTabs` together with `useRecordTab`, through a small profile whose tab content is a
 * text field. The field is labelled with the active key, so its label tells which tab is mounted,
 * and its value tells whether it was remounted.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text, TextInput } from 'react-native';

import { RecordTabs, useRecordTab } from './record-tabs';

/**
 * `as const` keeps the keys as literal types, so the tab state accepts only these three.
 */
const TABS = [
  { key: 'contact', label: 'Contact' },
  { key: 'orders', label: 'Orders', count: 3 },
  { key: 'chat', label: 'Chat' },
] as const;

/**
 * The text lives in the field's own state, so a remount empties it.
 */
function Note({ label }: { label: string }) {
  const [text, setText] = useState('');
  return <TextInput aria-label={label} value={text} onChangeText={setText} />;
}

function Profile({ tab }: { tab?: string }) {
  const [activeKey, setActiveKey] = useRecordTab(TABS, tab);
  return (
    <RecordTabs
      tabs={TABS}
      activeKey={activeKey}
      onChange={setActiveKey}
      head={<Text>Ada Byrne</Text>}
      scrolls={activeKey !== 'chat'}
    >
      <Note label={activeKey} />
    </RecordTabs>
  );
}

// Keys match exactly: "Orders" is a label, not a key, and falls back to the first tab.
test.each([
  ['orders', 'orders'],
  ['Orders', 'contact'],
  [undefined, 'contact'],
])('a route that names the tab %p opens %s', (named, opened) => {
  render(<Profile tab={named} />);
  expect(screen.getByLabelText(opened)).toBeVisible();
});

test('only the chosen tab is there, and begins anew each time', () => {
  render(<Profile />);
  const choose = (label: RegExp) => fireEvent.press(screen.getByRole('tab', { name: label }));
  fireEvent.changeText(screen.getByLabelText('contact'), 'Call back');
  // Passing through chat switches `scrolls` off and on again, and the round ends on the tab that
  // held "Call back".
  for (const [label, key] of [
    [/Orders/, 'orders'],
    [/Chat/, 'chat'],
    [/Contact/, 'contact'],
  ] as const) {
    choose(label);
    expect(screen.getByRole('tab', { selected: true })).toHaveTextContent(label);
    expect(screen.getByLabelText(key)).toHaveProp('value', '');
    expect(screen.getByText('Ada Byrne')).toBeVisible();
  }
  expect(screen.queryByLabelText('orders')).toBeNull();
});
