/*
 * Checks that each document keeps its own lines although the server has a single cart for all of
 * them. A small fake server answers the requests and holds that cart in `lines`, which the tests
 * also change directly to play another screen or phone. Further switches make it lose an added
 * line or refuse to be read. The tests compare product names, because ids differ from run to run
 * of a line through the cart.
 */
import { AxiosError } from 'axios';

import { answerWith } from '@/core/api/testing';

import { openCart } from './cart';
import { EMPTY_ITEM_FORM, type EstimateItem } from './item';

let lines: EstimateItem[];
/**
 * Counts on through all tests, so that an id is not given out twice.
 */
let lastId = 0;
/**
 * While true, an added line fails on its way and isn't stored. It isn't reset before each test, so
 * a test that sets it must set it back.
 */
let isLost = false;
/**
 * The number of requests so far. It isn't reset either, so tests compare it with an earlier value.
 */
let asked = 0;
/**
 * How many GET requests still succeed. With 1, the first one passes and the next gets status 500.
 */
let readsLeft: number;

const form = (name: string) => ({ ...EMPTY_ITEM_FORM, name, category: 'materials', price: '5' });
const namesIn = (some: EstimateItem[]) => some.map(({ product }) => product?.name).join(' ');
/**
 * Changes the cart without a request, so the code under test doesn't learn of it until it reads.
 */
const put = (name: string) => lines.push({ ...form(name), product: form(name), id: ++lastId });

beforeEach(() => {
  lines = [];
  readsLeft = Infinity;
  answerWith(({ method, url = '', data }) => {
    // The id in a request serves to find the edited line. An added line gets its id from the
    // server.
    const { id, ...line } = JSON.parse(data ?? '{}');
    asked += 1;
    if (method === 'get' && readsLeft-- <= 0) return 500;
    if (url.endsWith('load-to-temp')) {
      lines = [];
      url.split('/')[2]!.split('').forEach(put);
    } else if (url.includes('save-add')) {
      if (isLost) throw new AxiosError('Network Error', AxiosError.ERR_NETWORK);
      lines.push({ ...line, product: line, id: ++lastId });
    } else if (url.includes('edit-temp')) {
      // An edit keeps the line's place and id and replaces the rest.
      const place = lines.findIndex((one) => String(one.id) === id);
      lines[place] = { ...line, product: line, id: lines[place]!.id };
    } else if (method === 'delete') {
      lines = lines.filter((one) => String(one.id) !== url.split('/').at(-1));
    }
    // Copies, so that a line object held by the code under test isn't the server's own.
    return { data: lines.map((one) => ({ ...one })) };
  });
});

test('a document keeps its lines, whatever others put into the cart', async () => {
  put('Bench');
  const draft = openCart();
  await draft.read();
  await draft.add(form('Stool'));
  // For a stored document, the fake server makes one line from each digit of its id: 12 loads
  // lines named 1 and 2.
  const saved = openCart(12);
  expect(namesIn((await saved.read()).lines)).toBe('1 2');
  // The cart now holds the lines of the saved estimate. A new document must not adopt them.
  expect(namesIn((await openCart().read()).lines)).toBe('');
  expect(namesIn((await draft.read()).lines)).toBe('Bench Stool');

  // Editing a line of the estimate's draft puts all of its lines back into the server's cart.
  const [bench] = (await draft.read()).lines;
  // The line is addressed by the id it had in the draft, although the cart was loaded with other
  // lines in between and a line that is added again gets a new id.
  await draft.line(String(bench!.id)).write(form('Sofa'));
  expect(namesIn(lines)).toBe('Sofa Stool');
  await saved.remove((await saved.read()).lines[0]!);
  expect(namesIn(lines)).toBe('2');
  // `lay` restores the draft's lines and shows them to the callback. createInvoice relies on this
  // to compare them before it sends.
  await draft.lay((shown) => expect(namesIn(shown)).toBe('Sofa Stool'));
  expect(namesIn(lines)).toBe('Sofa Stool');
  // The server empties the cart when it saves a document, even if the response is lost.
  lines = [];
  expect(namesIn((await draft.read()).lines)).toBe('Sofa Stool');
});

test('after a restart of the app, a new document finds its unsaved lines, but none of a stored one', async () => {
  await openCart(12).read();
  put('Stool');
  // Load the module anew, with the same server and the same storage.
  for (const name of ['@/core/api/client', '@/core/api/storage']) {
    // Without these mocks, the isolated module would get fresh copies of the client and the
    // storage, and with them neither the fake server nor what was remembered.
    const kept = jest.requireActual(name);
    jest.doMock(name, () => kept);
  }
  let restarted: { openCart: typeof openCart };
  jest.isolateModules(() => (restarted = jest.requireActual('./cart')));
  // The server's cart mixes both documents, so the next expectation holds only if the restarted
  // module still knows which lines were loaded for the stored one.
  expect(namesIn(lines)).toBe('1 2 Stool');
  expect(namesIn((await restarted!.openCart().read()).lines)).toBe('Stool');
});

test('a line that got lost is not taken for an equal one that is there', async () => {
  put('Bench');
  isLost = true;
  await expect(openCart().add(form('Bench'))).rejects.toThrow('Network Error');
  // The one line left is the Bench from before. Judged by its content alone, it would look like
  // proof that the lost line had arrived.
  expect(lines).toHaveLength(1);
  isLost = false;
});

test('what a change has read isn’t asked for again: nobody sends a document without its newest line', async () => {
  const draft = openCart();
  await draft.read();
  const added = draft.add(form('Stool'));
  // Starts while the line is still being added, and must wait for it instead of showing the cart
  // without it.
  const shown = draft.read();
  await added;
  const before = asked;
  expect(namesIn((await shown).lines)).toBe('Stool');
  // The read is answered with what the addition had already fetched, without another request.
  expect(asked).toBe(before);
});

test('a stored line counts as added when the cart can’t be read afterwards', async () => {
  const draft = openCart();
  await draft.read();
  readsLeft = 1;
  // Must resolve although the cart can't be read any more: an error would invite the user to add
  // the stored line twice.
  await draft.add(form('Stool'));
  await expect(draft.read()).rejects.toThrow();
  expect(draft.hasUnreadChange()).toBe(true);
  readsLeft = Infinity;
  expect(namesIn((await draft.read()).lines)).toBe('Stool');
  // The mark remains until a read succeeds, as it does here.
  expect(draft.hasUnreadChange()).toBe(false);
});
