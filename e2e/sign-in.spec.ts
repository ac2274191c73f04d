import { expect, test } from './test';

test('a stored session opens the app on its tabs', async ({ openAs }) => {
  const page = await openAs('marta@example.com');
  await expect(page.getByRole('tab', { name: 'Mensajes' })).toBeVisible();
});
