/*
 * Checks that a lookup may drop "-outline" from a name, but never adds it.
 */
import { lineGlyph, lineGlyphs } from './line-glyphs';

test.each([
  ['construct-outline', lineGlyphs.construct],
  ['archive-outline', lineGlyphs['archive-outline']],
  ['archive', undefined],
  ['book', undefined],
])('the line glyph of %s', (name, glyph) => {
  expect(lineGlyph(name)).toBe(glyph);
});
