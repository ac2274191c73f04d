/*
 * Draws many sample pictures by name and checks their SVG text for faults, then checks that the
 * name decides the picture.
 */
import { picture } from './pictures';

const KINDS = ['obra', 'persona', 'logo', 'portada', 'material'];

/** Whether an SVG is invalid. Browsers show nothing at all if a tag repeats an attribute. */
const broken = (body: string) =>
  /NaN|undefined|Infinity/.test(body) ||
  [...body.matchAll(/<\w[^>]*>/g)].some(([tag]) => {
    const attributes = tag.match(/ [\w:-]+(?==")/g) ?? [];
    // A Set drops repeats, so it is smaller than the list if the tag has an attribute twice.
    return new Set(attributes).size < attributes.length;
  });

test('every picture is one that a browser can draw', () => {
  const names = KINDS.flatMap((kind) =>
    ['1x1', '4x5', '3x2', 'pano'].flatMap((shape) =>
      Array.from({ length: 40 }, (_, i) => `${kind}-${i}-${shape}.svg`),
    ),
  );
  // Comparing the names with an empty list makes a failure show which pictures are broken.
  expect(names.filter((name) => broken(picture(name).body))).toEqual([]);
});

test('a name is always the same picture, and its neighbour another one', () => {
  expect(picture('obra-7-4x5.svg')).toEqual(picture('obra-7-4x5.svg'));
  expect(picture('obra-8-4x5.svg')).not.toEqual(picture('obra-7-4x5.svg'));
});
