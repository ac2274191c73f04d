/*
 * Tests how a material's profile and stock are read, and how a stock movement is judged when its
 * answer is lost or an error. The later cases compare the stock before and after with the change
 * asked for, first through `doubtAbout` alone and then through `moveStock` with a faked server.
 */
import { OddAnswer } from '@/core/api/answers';
import { answerWith } from '@/core/api/testing';

import { selectDetail, stockText } from './material';
import { doubtAbout, moveStock } from './stock-movement';

const cloth = { id: 1, color: 'V881 Coffee' };
const note = { id: 3, description: 'Used up' };

test.each([
  ['a material with its notes', { data: { material: cloth, notes: [note] } }, cloth, [note]],
  ['a material alone', { data: cloth }, cloth, []],
  ['no envelope', cloth, cloth, []],
  ['notes that are no list', { material: cloth, notes: 'none' }, cloth, []],
])('a profile reads %s', (_, body, material, notes) => {
  expect(selectDetail(body)).toEqual({ material, notes });
});

// Without a material the reader must throw, so that a page of HTML or an empty object isn't shown
// as a material without data.
test.each([{ data: { material: null, notes: [] } }, {}, '<p>', { data: [null] }])(
  'without a material, the read has failed: %j',
  (body) => expect(() => selectDetail(body)).toThrow(OddAnswer),
);

// A stock of 0 is a value and is shown; only a missing one becomes a dash.
test.each([
  [{ stock: 0, unit: 'yards' }, '0 yards'],
  [{ stock: '12' }, '12'],
  [{ unit: 'yards' }, '—'],
])('the stock of %j reads %s', (material, text) => expect(stockText(material)).toBe(text));

// Null means no doubt that the movement took place. Stock may be text, as in 61 + 9.5 against
// "70.50", and rounding must not matter: 0.3 - 0.1 isn't exactly 0.2 in floating point.
test.each([
  ['it came in', 61, 9.5, '70.50', null],
  ['it went out', '0.3', -0.1, 0.2, null],
  ['nothing happened', 61, -10, '61', /still 61. You can try again/],
  ['others moved some too', 61, -10, 49, /was 61 and is 49 now/],
  ['the stock can’t be read', 61, -10, null, /Look at the stock/],
])('after a lost answer the stock tells: %s', (_, before, change, now, doubt) => {
  const words = doubtAbout(before, change, now);
  if (doubt) expect(words).toMatch(doubt);
  else expect(words).toBeNull();
});

test.each([
  ['after it moved the stock', 60.5, 'moved'],
  ['before that', 61, 'refused'],
])('the server fails %s', async (_, now, outcome) => {
  // Each read takes the next stock: 61 before the movement, `now` after it. The quantity "0,5" has
  // a decimal comma, so 60.5 proves that the failed request did its work.
  const stocks = [61, now];
  answerWith(({ method }) => (method === 'get' ? { data: { id: 3, stock: stocks.shift() } } : 500));
  const movement = { inOut: 'Out' as const, quantity: '0,5', description_inOut: '' };
  const moving = moveStock(3, movement).then(() => 'moved');
  expect(await moving.catch((failure: Error) => failure.message)).toBe(outcome);
});
