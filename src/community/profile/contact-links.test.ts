import { enlaceInstagram, enlaceWhatsapp } from './contact-links';

test.each([
  ['+52 (222) 555-0100', 'https://wa.me/522225550100'],
  ['por correo', undefined],
  [null, undefined],
])('the number %s leads to %s', (numero, enlace) => expect(enlaceWhatsapp(numero)).toBe(enlace));

test.each([
  ['@marta.tapiza', 'https://www.instagram.com/marta.tapiza'],
  ['marta', 'https://www.instagram.com/marta'],
  ['x/../login?next=1', 'https://www.instagram.com/x%2F..%2Flogin%3Fnext%3D1'],
])('the handle %s leads to its own page', (usuario, enlace) =>
  expect(enlaceInstagram(usuario)).toBe(enlace),
);
