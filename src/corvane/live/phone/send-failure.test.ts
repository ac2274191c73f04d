/*
 * Feeds each failure in the table to both functions, since the text shown and the verdict on
 * retrying must fit together. The rows go from refusals by the server to connection errors and to
 * no information at all.
 */
import { describeSendFailure, isLegalBlock } from './send-failure';

const answer = (status: number, data?: unknown) => ({ response: { status, data } });
const quiet = (details: string) => ({ message: `Blocked: quiet_hours (${details})` });
const QUIET =
  "Quiet hours — it's 21:40 in America/New York. Texting is only allowed 8:00 - 20:00 local time, so this message can't go out yet. Send it during those hours.";

// Each row holds a name, the failure, the expected text and whether the refusal is final. The 422
// for a refused field and the 400 with a legal text show that neither status nor wording is enough
// alone.
test.each<[string, unknown, string, boolean]>([
  [
    'quiet hours',
    answer(422, quiet('America/New_York 21:40 — outreach allowed 8:00 - 20:00 local')),
    QUIET,
    true,
  ],
  [
    'quiet hours without details',
    answer(422, quiet('late')),
    expect.stringMatching(/outside the hours/),
    true,
  ],
  [
    'do not text',
    answer(422, { message: 'blocked: DND_SMS, opted out' }),
    expect.stringMatching(/do-not-text/),
    true,
  ],
  [
    'opted out',
    answer(422, { error: 'The recipient opted out.' }),
    expect.stringMatching(/opted out of messages/),
    true,
  ],
  [
    'a refused field',
    answer(422, { errors: { from: [' ', 3], to: [' Not a number. '] } }),
    'Not a number.',
    false,
  ],
  [
    'a legal text with another status',
    answer(400, { message: 'Legal block' }),
    'Legal block',
    false,
  ],
  ['words that a failure brings along', { data: { message: 'Declined' } }, 'Declined', false],
  [
    'an answer without words',
    answer(500, '<html>'),
    expect.stringMatching(/^The message could not/),
    false,
  ],
  ['no answer in time', { code: 'ECONNABORTED' }, expect.stringMatching(/timed out/), false],
  ['no connection', new Error('Network Error'), expect.stringMatching(/reach the server/), false],
  ['nothing at all', null, expect.stringMatching(/^The message could not/), false],
])('a text that failed: %s', (_, failure, text, final) => {
  // `toEqual` accepts the `stringMatching` matchers in the table, which `toBe` would compare by
  // identity.
  expect(describeSendFailure(failure)).toEqual(text);
  expect(isLegalBlock(failure)).toBe(final);
});
