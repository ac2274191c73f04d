/*
 * Tests phone calls without a telephone network. `bringPhone` puts a mock of the calling SDK into
 * the page before the app starts; the mock logs what the app asks of it as strings in `did`, while
 * `ring` and `send` play the part of the other side. The tests reach the mock through `use`, since
 * it lives in the browser and not in their own process. They operate the call screens and then
 * compare the log.
 */
import type { Page } from '@playwright/test';

import { expect, test } from './test';

type Phone = {
  /** Simulates an incoming call from a phone number. */
  ring: (from: string, displayName?: string) => void;
  /** Sends an event of the current call to the app, such as "connected". */
  send: (event: string) => void;
  /** The app's calls to the calling SDK, in order. */
  did: string[];
};

test.use({ ownBrowser: true });

/** Replaces the calling SDK in the page with a mock that the test controls. */
async function bringPhone(page: Page) {
  // Runs before the page's own scripts, so the app finds the mock when it starts. The function is
  // sent to the browser as text and can't use variables from outside it; each page load creates a
  // new, empty log.
  await page.addInitScript(() => {
    const hearers: Record<string, () => void> = {};
    const did: string[] = [];
    const does = (what: string) => async () => void did.push(what);
    const call = {
      on: (event: string, hear: () => void) => void (hearers[event] = hear),
      disconnect: does('disconnect'),
      mute: async (on: boolean) => void did.push(`mute ${on}`),
      sendDigits: async (digits: string) => void did.push(`digits ${digits}`),
    };
    // Unset until the app calls `onInvite`. Ringing before that would throw, so a test has to wait
    // until the app has set up its client.
    let hearInvite: (invite: object) => void;
    const phone: Phone = {
      did,
      send: (event) => hearers[event]?.(),
      ring: (from, displayName) =>
        hearInvite({
          from,
          displayName,
          // Accepting isn't logged, so it has no entry in the expected list.
          accept: async () => call,
          reject: does('reject'),
          // Kept with the handlers of the call, so `send('cancelled')` reaches the invitation even
          // though no call was accepted.
          onCancelled: (hear: () => void) => void (hearers.cancelled = hear),
          onRejected: () => undefined,
          onAnswered: () => undefined,
        }),
    };
    const client = {
      register: does('register'),
      onInvite: (hear: typeof hearInvite) => {
        hearInvite = hear;
        return () => undefined;
      },
      connect: async (_: string, { From, To }: Record<string, string>) => {
        did.push(`call ${To} from ${From}`);
        return call;
      },
      setSpeaker: async (on: boolean) => {
        if (on) did.push('speaker');
        return true;
      },
    };
    Object.assign(window, { phone, velmoraVoiceSdk: { createClient: () => client } });
  });
}

/**
 * Inserts the source of `action` into an expression for the page, such as `((phone) =>
 * phone.did)(window.phone)`. The action therefore can't use the test's variables, and its result
 * has to survive the transfer out of the browser.
 */
const use = <T>(page: Page, action: (phone: Phone) => T) =>
  page.evaluate(`(${action})(window.phone)`) as Promise<T>;

test('a call is answered, muted and ended, and its outcome becomes a task', async ({
  page,
  openAs,
  server,
}) => {
  await bringPhone(page);
  await openAs('dana@example.com', '/negocio/4');
  await expect(page.getByText('Orders', { exact: true })).toBeVisible();
  await expect.poll(() => use(page, (phone) => phone.did)).toContain('register');

  // An incoming call covers an open sheet, which is visible again after the call.
  await page.getByRole('button', { name: 'Cambiar espacio' }).click();
  await expect(page.getByText('NEGOCIOS')).toBeVisible();
  await use(page, (phone) => phone.ring('+13125550147', 'Ada Byrne'));
  await expect(page.getByText('Incoming call…')).toBeVisible();
  await page.getByRole('button', { name: 'Accept call' }).click();
  await use(page, (phone) => phone.send('connected'));
  // The last digit must not be 0: `0:00` doesn't match but `0:01` does, so this waits until the
  // timer runs.
  await expect(page.getByText(/^\d+:\d*[1-9]$/)).toBeVisible();
  await page.getByRole('button', { name: 'Mute' }).click();
  await page.getByRole('button', { name: 'Speaker' }).click();
  await page.getByRole('button', { name: 'Keypad' }).click();
  await page.getByRole('button', { name: '#' }).click();
  await page.getByRole('button', { name: 'Hang up' }).click();
  expect(await use(page, (phone) => phone.did)).toEqual([
    'register',
    'mute true',
    'speaker',
    'digits #',
    'disconnect',
  ]);

  server.fail('POST', '/admin/task', 500, { body: { message: 'Tasks are closed.' } });
  await page.getByRole('radio', { name: 'Follow-up needed' }).click();
  await page.getByLabel('Note').fill('Wants 12 booths');
  await page.getByRole('button', { name: 'Create task' }).click();
  const refusal = page.getByRole('alertdialog');
  // The alert has to show both the server's reason and the note that the user typed. The `s` flag
  // lets the pattern span line breaks.
  await expect(refusal).toContainText(/Tasks are closed.*Wants 12 booths/s);
  await expect(refusal).toHaveCSS('background-color', 'rgb(18, 18, 18)');
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect
    .poll(() => server.world.tasks.slice(-1))
    .toMatchObject([
      {
        name: 'Follow up: Ada Byrne',
        description: 'Call with Ada Byrne\nOutcome: Follow-up needed\nWants 12 booths',
        priority: 'High',
      },
    ]);

  await page.getByRole('button', { name: 'Cerrar menú' }).click();

  // No name comes with this call, so the number itself is shown, `+13125550111` as `(312)
  // 555-0111`. The caller gives up before an answer, and the app still asks for the outcome.
  await use(page, (phone) => phone.ring('+13125550111'));
  await use(page, (phone) => phone.send('cancelled'));
  await expect(page.getByText('How did the call go?')).toBeVisible();
  await expect(page.getByText('(312) 555-0111')).toBeVisible();
  await page.getByRole('button', { name: 'Skip' }).click();
  await expect(page.getByText('How did the call go?')).toBeHidden();
});

test('a customer is called from the list of chats, and any number that is dialled', async ({
  page,
  openBusiness,
}) => {
  await bringPhone(page);
  await openBusiness('dana@example.com', '/business/messages');
  const button = (name: string | RegExp) => page.getByRole('button', { name, exact: true });
  await button('Open dialer').click();
  // Types `60#7`, and the deletion leaves `60#`. The log expects `call 60`, so the `#` must not
  // reach the SDK.
  for (const key of ['6', '0', '#', '7']) await button(key).click();
  await button('Delete the last digit').click();
  await button('Call').click();
  await button('Hang up').click();
  await button('Skip').click();

  // The reopened dialer is empty. The company number selected there is also used for calls to
  // contacts.
  await button('Open dialer').click();
  await expect(button('Delete the last digit')).toBeHidden();
  await button(/^From/).click();
  await button(/Deliveries$/).click();
  await page.getByText('Contacts', { exact: true }).click();
  await page.getByRole('textbox', { name: 'Search contacts' }).fill('nadia');
  await button('Call Nadia Hollis').click();
  await button('Hang up').click();
  expect((await use(page, (phone) => phone.did)).slice(-4)).toEqual([
    'call 60 from +13125550141',
    'disconnect',
    'call +13125551063 from +17735550142',
    'disconnect',
  ]);
});
