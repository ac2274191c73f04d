/*
 * Checks the message for each kind of bad reason. Outer spaces don't count, so 500 characters
 * between two spaces pass while 501 fail.
 */
import { regressionReasonError } from './regression-reason';

test.each([
  ['   ', 'A reason is required to move this order back a stage.'],
  [' fix  ', 'Give a real reason — at least 5 characters. "fix" explains nothing.'],
  ['x'.repeat(501), 'Keep it under 500 characters.'],
  [` ${'x'.repeat(500)} `, null],
  ['wrong', null],
])('the reason "%s"', (reason, problem) => {
  expect(regressionReasonError(reason)).toBe(problem);
});
