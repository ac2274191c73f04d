/*
 * Checks in two tables how a stored path, or a person's set of picture fields, becomes an address,
 * with undefined for no picture.
 */
import { API_URL } from '@/core/api/roots';

import { imageUrl, personAvatarUrl, type PersonPictures } from './image-url';

const served = (path: string) => `${API_URL}/admin/image/${path}`;

// Full addresses pass unchanged, while paths are encoded piece by piece. The dots of ".." become
// "%252E%252E", so decoding once gives "%2E%2E" and not a parent folder.
test.each<[string | null | undefined, string | undefined]>([
  [undefined, undefined],
  ['', undefined],
  ['avatar.png', undefined],
  ['people/avatar.png', undefined],
  ['HTTPS://cdn.example.com/a.jpg', 'HTTPS://cdn.example.com/a.jpg'],
  ['people/7/foto 1.jpg', served('people/7/foto%201.jpg')],
  ['../logout', served('%252E%252E/logout')],
])('the address of %s', (path, expected) => expect(imageUrl(path)).toBe(expected));

// The rows fix the order of the fields. An empty `image` still counts, so `photo_url` isn't tried
// after it.
test.each<[string, PersonPictures | null, string | undefined]>([
  ['nobody', null, undefined],
  ['the profile photo first', { profile_photo_url: 'p', image_path: 'a.jpg' }, 'p'],
  ['the path, trimmed', { image_path: ' a.jpg ', image: 'b.jpg' }, served('a.jpg')],
  ['a bare folder is no path', { image_path: '/admin/image/', image: 'b.jpg' }, served('b.jpg')],
  [
    'the default avatar ends the search on the server',
    { image_path: 'avatar.png', image: 'b.jpg', remote_avatar_url: 'r' },
    'r',
  ],
  ['a full address before a path', { image: 'b.jpg', image_url: 'https://x/c' }, 'https://x/c'],
  ['an empty image counts as present', { image: '', photo_url: 'd.jpg' }, undefined],
])('a person: %s', (_, person, expected) => expect(personAvatarUrl(person)).toBe(expected));
