/*
 * Checks which characters are replaced and which end of a long name is kept.
 */
import { cacheName } from './cache-name';

// The last name has 254 characters; its final 200 stay, so the extension survives.
test.each([
  ['Cotizacion-12-1700000000000.pdf', 'Cotizacion-12-1700000000000.pdf'],
  ['mail-7-0-Factura añil.pdf', 'mail-7-0-Factura_a_il.pdf'],
  ['../../databases/app.db', '__.._databases_app.db'],
  ['..', '_'],
  [`${'a'.repeat(250)}.pdf`, `${'a'.repeat(196)}.pdf`],
])('%s is kept as %s', (name, kept) => expect(cacheName(name)).toBe(kept));
