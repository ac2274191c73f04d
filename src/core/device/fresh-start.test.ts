/**
 * Checks that the real `startAnew` stays pending even after `reloadAppAsync` has resolved, by
 * waiting 20 ms for a `finally` that mustn't run.
 */
const { startAnew } = jest.requireActual<typeof import('./fresh-start')>('./fresh-start');

test('who starts the app anew does nothing more in the run that ends', async () => {
  globalThis.expo.reloadAppAsync = async () => undefined;
  const goOn = jest.fn();
  void startAnew().finally(goOn);
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(goOn).not.toHaveBeenCalled();
});
