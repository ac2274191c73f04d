/*
 * Checks the fallback for theme ids, the corners and fonts that a theme gives to styles by their
 * names, and the cache of finished styles. The cases use the real themes, so changing a radius or
 * font in `TEMAS` can break them.
 */
import { stylesOf, themedStyles } from './themed-styles';
import { TEMAS, temaValido, type Tema, type ThemeId } from './themes';

// `toString` is inherited by every plain object, so this case fails if the lookup accepts more
// than own keys.
test.each([
  ['claro', 'claro'],
  ['industrial', 'industrial'],
  ['neon', 'industrial'],
  ['toString', 'industrial'],
  [undefined, 'industrial'],
])('the theme for %p is %s', (id, expected) => expect(temaValido(id)).toBe(expected));

/**
 * Without `width` both sides are undefined, so the box can't count as a circle.
 */
const box = (borderRadius: number, width?: number) => ({ borderRadius, width, height: width });

// The last object holds just the properties that the theme sets, and the rest of the style must
// survive. Radii 5 and 25 lie just outside the replaced range. In a 40 dp square, radius 20 makes
// a circle and stays, while 12 becomes 22.
test.each<[ThemeId, string, object, object]>([
  ['industrial', 'card', box(12), { borderRadius: 4 }],
  ['claro', 'card', box(12), { borderRadius: 22 }],
  ['editorial', 'card', box(12), { borderRadius: 8 }],
  ['editorial', 'submitButton', box(12), { borderRadius: 6 }],
  ['claro', 'card', box(5), { borderRadius: 5 }],
  ['claro', 'card', box(25), { borderRadius: 25 }],
  ['claro', 'avatar', box(20, 40), { borderRadius: 20 }],
  ['claro', 'avatar', box(12, 40), { borderRadius: 22 }],
  ['noche', 'text', { fontSize: 14 }, { fontFamily: 'Montserrat_400Regular' }],
  ['noche', 'text', { fontSize: 14, fontWeight: '600' }, { fontFamily: 'Montserrat_600SemiBold' }],
  ['noche', 'text', { fontSize: 14, fontWeight: '700' }, { fontFamily: 'Montserrat_700Bold' }],
  ['noche', 'unread', { fontWeight: '700' }, { fontFamily: 'Montserrat_700Bold' }],
  ['noche', 'text', { fontSize: 14, fontWeight: 'bold' }, { fontFamily: 'Montserrat_400Regular' }],
  ['noche', 'text', { fontSize: 14, fontFamily: 'Own' }, { fontFamily: 'Own' }],
  ['claro', 'text', { fontSize: 14, fontWeight: '600' }, { fontWeight: '600' }],
  [
    'editorial',
    'title',
    { fontSize: 28, fontWeight: '800' },
    { fontFamily: 'serif', fontWeight: '400' },
  ],
])('in %s a style named %s with %j', (id, name, style, expected) =>
  expect(themedStyles({ [name]: style }, TEMAS[id])[name]).toEqual({ ...style, ...expected }),
);

test('styles are made once for each theme', () => {
  const factory = jest.fn((C: Tema) => ({ card: { backgroundColor: C.card } }));
  const themes = [TEMAS.claro, TEMAS.noche, TEMAS.claro];
  const [claro, noche, again] = themes.map((tema) => stylesOf(factory, tema));
  // Compares identity, not content: the third lookup must return the first object, so three
  // lookups call the factory twice.
  expect(again).toBe(claro);
  expect([claro?.st.card, noche?.st.card]).toEqual([
    { backgroundColor: TEMAS.claro.card },
    { backgroundColor: TEMAS.noche.card },
  ]);
  expect(factory).toHaveBeenCalledTimes(2);
});
