/*
 * Runs the same bodies through the strict, the nullable and the list reader, to show where they
 * differ.
 */
import { dataOf, dataOrNull, recordsOf, rowsOf } from './answers';

const ODD = 'odd';
/**
 * Turns a throw into a plain value, so that one table can hold results and failures alike.
 */
const read = (reader: (body: unknown) => unknown, body: unknown) => {
  try {
    return reader(body);
  } catch {
    return ODD;
  }
};

// Only an explicit `data: null` gives null; a body without `data` is odd to all three.
test.each<[unknown, object]>([
  [{ data: { id: 1 } }, { record: { id: 1 }, recordOrNull: { id: 1 }, rows: ODD }],
  [{ data: null }, { record: ODD, recordOrNull: null, rows: ODD }],
  [{ data: [null, { id: 1 }, 'x'] }, { record: ODD, recordOrNull: ODD, rows: [{ id: 1 }] }],
  [[{ id: 1 }], { record: ODD, recordOrNull: ODD, rows: [{ id: 1 }] }],
  [{}, { record: ODD, recordOrNull: ODD, rows: ODD }],
  ['<html>', { record: ODD, recordOrNull: ODD, rows: ODD }],
])('what is read of %j', (body, expected) =>
  expect({
    record: read(dataOf, body),
    recordOrNull: read(dataOrNull, body),
    rows: read(rowsOf, body),
  }).toEqual(expected),
);

test('a list without records is empty', () => {
  expect([recordsOf(null), recordsOf([null, []])]).toEqual([[], []]);
});
