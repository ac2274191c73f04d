import { showAlert } from '@/core/device/dialogs';

import * as autosave from './autosave';

jest.mock('@/core/device/dialogs');

type Write = { fields: autosave.Fields; more?: object; end: (failure?: Error) => Promise<void> };

/** Opens a record as its screen does. Each write is pending until the test calls its `end`. */
function openRecord(key: string) {
  const writes: Write[] = [];
  autosave.setSource(key, {
    title: 'Lumen Diner',
    start: { name: 'Lumen Diner', phone: '1', status: undefined },
    write: (fields, more) =>
      new Promise<void>((resolve, reject) => {
        const end = async (failure?: Error) => {
          if (failure) reject(failure);
          else resolve();
          await jest.advanceTimersByTimeAsync(0);
        };
        writes.push({ fields, more, end });
      }),
  });
  const unlisten = autosave.listen(key, () => {});
  const hide = autosave.show(key);
  const leave = () => {
    unlisten();
    hide();
  };
  return { writes, leave, status: () => autosave.changesOf(key).status };
}

const pass = (time = 0) => jest.advanceTimersByTimeAsync(time);

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

test('writes go out one after the other, and the newest words win', async () => {
  const { writes, status } = openRecord('a');
  autosave.type('a', { phone: '2' });
  autosave.saveSoon('a');
  // An edit made after `saveSoon` isn't part of that save.
  autosave.type('a', { name: 'Lu' });
  await pass(600);
  expect(writes.map(({ fields }) => fields)).toEqual([{ name: 'Lumen Diner', phone: '2' }]);

  autosave.type('a', { name: 'Lumen', phone: '3' });
  void autosave.save('a');
  autosave.type('a', { phone: '1' });
  void autosave.save('a');
  await pass();
  expect(writes).toHaveLength(1);
  await writes[0]!.end();
  await writes[1]!.end();
  await writes[2]!.end();
  expect(writes.slice(1).map(({ fields }) => fields.phone)).toEqual(['3', '1']);
  expect(status()).toBe('saved');
  await pass(2000);
  expect(status()).toBe(null);

  void autosave.save('a');
  await pass();
  expect(writes).toHaveLength(3);
});

test('what was typed is saved on leaving, and stays until the server has it', async () => {
  const { writes, leave } = openRecord('b');
  autosave.type('b', { phone: '2' });
  leave();
  await pass();
  expect(writes).toHaveLength(1);

  await writes[0]!.end(new Error('Network Error'));
  expect(autosave.changesOf('b')).toMatchObject({ typed: { phone: '2' }, status: 'error' });
  expect(showAlert).toHaveBeenCalledWith(
    'Not saved',
    expect.stringContaining('“Lumen Diner”'),
    expect.anything(),
  );
  const [, , buttons] = jest.mocked(showAlert).mock.lastCall!;
  buttons!.find(({ text }) => text === 'Try again')!.onPress!();
  await pass();
  await writes[1]!.end();
  expect(writes[1]!.fields.phone).toBe('2');
  expect(autosave.changesOf('b').typed).toEqual({});
});

test('who left isn’t told of a failed save while another one is queued', async () => {
  const { writes, leave } = openRecord('d');
  autosave.type('d', { phone: '2' });
  void autosave.save('d');
  await pass();
  leave();
  await writes[0]!.end(new Error('Network Error'));
  expect(showAlert).not.toHaveBeenCalled();
  expect(writes[1]!.fields.phone).toBe('2');
  await writes[1]!.end(new Error('Network Error'));
  expect(showAlert).toHaveBeenCalledTimes(1);
});

test('after a failure all is sent again, also words that are back as they were', async () => {
  const { writes, status } = openRecord('c');
  const more = { google_place_id: 'place-3' };
  const saved = autosave.save('c', { more });
  await pass();
  const failure = new Error('Network Error');
  await writes[0]!.end(failure);
  expect(await saved).toBe(failure);
  void autosave.save('c');
  await pass();
  expect(writes[1]!.more).toEqual(more);
  await writes[1]!.end();

  autosave.type('c', { phone: '2' });
  void autosave.save('c');
  await pass();
  await writes[2]!.end(new Error('Network Error'));
  autosave.type('c', { phone: '1' });
  void autosave.save('c');
  await pass();
  expect(writes[3]).toMatchObject({ fields: { phone: '1' }, more: undefined });
  await writes[3]!.end();
  expect(status()).toBe('saved');
});

test.each([
  ['the same text, trimmed', 'Lumen Grill', { name: 'Lumen Grill ' }],
  ['another text', 'Pine Grill', {}],
])('a saved field when the server returns %s', async (key, name, typed) => {
  const { writes } = openRecord(key);
  autosave.type(key, { name: 'Lumen Grill ' });
  void autosave.save(key);
  await pass();
  await writes[0]!.end();
  autosave.setSource(key, { title: name, start: { name }, write: jest.fn() });
  expect(autosave.changesOf(key).typed).toEqual(typed);
});
