/*
 * Checks that a phone number is reduced to its digits, and that a handle is escaped so that it
 * stays one path segment.
 */
import { instagramLink, whatsappLink } from './contact-links';

test.each([
  ['+52 (222) 555-0100', 'https://wa.me/522225550100'],
  ['por correo', undefined],
  [null, undefined],
])('the number %s leads to %s', (number, link) => expect(whatsappLink(number)).toBe(link));

// Slashes and question marks in a handle must not change the address.
test.each([
  ['@marta.tapiza', 'https://www.instagram.com/marta.tapiza'],
  ['marta', 'https://www.instagram.com/marta'],
  ['x/../login?next=1', 'https://www.instagram.com/x%2F..%2Flogin%3Fnext%3D1'],
])('the handle %s leads to its own page', (handle, link) =>
  expect(instagramLink(handle)).toBe(link),
);
