/*
 * Checks how product names are recased and how supplier descriptions are split, using tables of
 * inputs and expected results.
 */
import { leerDescripcion, nombreBonito } from './product-texts';

test.each([
  ['VINIL MARINO-NAUTICO (BLANCO) 54IN', 'Vinil Marino-Nautico (Blanco) 54IN'],
  ['12 OZ FOAM', '12 Oz Foam'],
  ['Vinyl Blue', 'Vinyl Blue'],
  ['1234', '1234'],
])('%s is written %s', (name, written) => expect(nombreBonito(name)).toBe(written));

/**
 * Starts with the product's name, so its codes are removed too: only "Soft hand" remains.
 */
const long = 'Marine Vinyl White, MV-2041, Color #12, Charlotte Fabrics, Soft hand';

// Each row holds the name, the description, the expected text and the expected specifications.
// "No" is too short for a label, and "Tipo 2" contains a digit, so both lines stay in the text.
test.each<[string, string, string, [string, string][]]>([
  [
    'MARINE VINYL WHITE',
    `${long}\nWidth: 54 in\r\nDouble Rubs: 100,000\nMade in USA\n12`,
    'Soft hand\n\nMade in USA',
    [
      ['Ancho', '54 in'],
      ['Resistencia (doble roce)', '100,000'],
    ],
  ],
  ['Hilo', 'Hilo, X-1, NY-69, de nylon', 'X-1, de nylon', []],
  [
    'Tela',
    'De KEYSTON BROS. para ti\nKeyston Bros.com\nKeystone',
    'De . para ti\n\ncom\n\nKeystone',
    [],
  ],
  [
    'Tela',
    'Suave , firme ,\nNote: see label\nconstructor: x',
    'Suave, firme',
    [
      ['Note', 'see label'],
      ['constructor', 'x'],
    ],
  ],
  ['Tela', 'No: dos letras\nTipo 2: con cifra', 'No: dos letras\n\nTipo 2: con cifra', []],
  ['', 'Algodón, 100%', 'Algodón, 100%', []],
])('reads what the supplier wrote about %s', (name, description, texto, specs) => {
  expect(leerDescripcion({ name, description })).toEqual({ texto, specs });
});
