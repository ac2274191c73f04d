/*
 * Checks that the shared text keeps a fixed order of details, whatever the order of the keys.
 */
import { businessText } from './business-text';

// Blank details leave no empty line, but kept ones aren't trimmed: " Desde 1998 " retains its
// spaces.
test.each([
  [{ nombre: 'Los Álamos', telefono: '+52 222 555 0110' }, 'Los Álamos\n+52 222 555 0110'],
  [{ nombre: ' ', ciudad: '', pais: 'MX', email: null }, 'MX'],
  [
    {
      web: 'losalamos.example',
      email: 'hola@losalamos.example',
      whatsapp: '2',
      telefono: '1',
      pais: 'MX',
      ciudad: 'Puebla',
      servicios: 'Sofás',
      descripcion: ' Desde 1998 ',
      nombre: 'Los Álamos',
    },
    'Los Álamos\n Desde 1998 \nSofás\nPuebla, MX\n1\n2\nhola@losalamos.example\nlosalamos.example',
  ],
])('%j is shared line by line', (business, text) => expect(businessText(business)).toBe(text));
