/*
 * Checks that an object as picture and an array as name give the nameless placeholder.
 */
import { render, screen } from '@testing-library/react-native';

import { UserAvatar } from './user-avatar';

test('a record with anything but texts shows as nobody', () => {
  render(<UserAvatar uri={{} as never} name={[] as never} />);
  expect(screen.getByLabelText('Foto de perfil')).toHaveTextContent('?');
});
