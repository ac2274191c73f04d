/*
 * Extra spaces in the name or around the text don't matter; a different surname does.
 */
import { commentLines } from './comment-lines';

test.each([
  ['Marta  Ruiz ', true],
  ['Marta Rojas', false],
])('a comment by "%s" is one of Marta Ruiz: %s', (name, isOwn) => {
  const comment = { id: 1, body: 'Qué costuras', created_at: '', author: { name } };
  expect(commentLines(12, 'Marta Ruiz').isIt(comment, { text: ' Qué costuras' })).toBe(isOwn);
});
