/*
 * Checks which field supplies a person's picture. Once `image_path` names a file, `image` isn't
 * tried: `users/avatar.png` gives way to the remote picture, not to `b.jpg`. A bare folder counts
 * as no path.
 */
import { API_URL } from '@/core/api/roots';

import { personAvatarUrl } from './person-avatar';

test.each([
  [{ profile_photo_url: 'own', image_path: 'a.jpg' }, 'own'],
  [{ image_path: ' users/a.jpg ' }, `${API_URL}/admin/image/users/a.jpg`],
  [{ image_path: 'https://x.example/avatar.png' }, 'https://x.example/avatar.png'],
  [{ image_path: 'users/avatar.png', image: 'b.jpg', remote_avatar_url: 'remote' }, 'remote'],
  [{ image_path: '/admin/image/', image: 'b.jpg' }, `${API_URL}/admin/image/b.jpg`],
  [{ image_path: 'admin/image', image: '', photo_url: 'c.jpg' }, undefined],
  [null, undefined],
])('%j', (record, url) => expect(personAvatarUrl(record)).toBe(url));
