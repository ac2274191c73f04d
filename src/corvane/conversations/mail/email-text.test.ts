/*
 * Pins down how mail text, sender fields, dates, labels and recipients are turned into what people
 * read. Most tests are tables of input and expected output that call the pure helpers directly.
 * The cases concentrate on malformed input: tags that never close, stray quotation marks, blank
 * bodies and values of the wrong type. The clock is fixed before each test, because one formatter
 * depends on which day is today.
 */
import {
  isEmailUnread,
  labelText,
  labelTitle,
  sortEmailsByDate,
  type EmailMessage,
} from './email-message';
import {
  extractEmail,
  formatFromField,
  getCleanSubject,
  getEmailPreview,
  getFullDate,
  getTimeFromDate,
  parseRecipients,
} from './email-text';
import { htmlToText } from './html-to-text';

beforeEach(() => {
  // Noon on 5 March 2026 in the device's zone, as months count from 0. The time cases below rely
  // on this being "today".
  jest.useFakeTimers({ now: new Date(2026, 2, 5, 12) });
});

// Only a closing block tag or a plain br becomes a space, so "b" and "c" around the br with a
// class join up as "bc". An unclosed style element hides everything after it.
test.each([
  ['<STYLE>p{}</style><p>One</p><p>two&amp;three</p>', 'One two&three'],
  ['a<br/>b<br class="x">c<script>bad()</script>', 'a bc'],
  ['<script>a</script>Hi <b title="a">you</b><style>p {} Nobody sees', 'Hi you'],
  ['5 < 6 and 7 > 2 &#128512; &#39;so&#039; &#99999999;', "5 < 6 and 7 > 2 😀 'so' &#99999999;"],
])('reads %p as text', (html, text) => expect(htmlToText(html)).toBe(text));

// Parsing has to take linear time. With quadratic time, mails this long would exceed the timeout.
test.each(['<style', '<a ', '< ', '</style', '<style></style ', '&#1'])(
  'a mail of nothing but %p is read at once',
  (part) => {
    // The one ">" at the far end is what makes this hard: a search for it repeated at each "<"
    // would cross the whole string 400,000 times.
    const text = part.repeat(400_000) + '>';
    expect(htmlToText(text).length).toBeLessThanOrEqual(text.length);
    // Only the start is compared, since parts such as "< " count as text and follow the greeting.
    expect(getEmailPreview({ body_html: `<p>Hi</p>${text}` })).toMatch(/^Hi/);
  },
);

// In the first case a blank body_plain still keeps body_text out, so the preview comes from the
// HTML. The cast lets values of unexpected types through.
test.each<[EmailMessage, string]>([
  [{ body_plain: ' \n', body_text: 'no', body_html: '<b>Yes</b>' }, 'Yes'],
  [{ body_text: 'one\n\ntwo' }, 'one two'],
  [{ body_html: '<style>x</style><i></i>', snippet: 'Hi&nbsp;you' }, 'Hi you'],
  [{}, 'No preview available'],
  [{ body_plain: 7, snippet: [] } as object, '7'],
])('previews %j', (email, preview) => expect(getEmailPreview(email)).toBe(preview));

test.each([
  ['"Ruiz, Ana" <ana@x.com>', 'Ruiz, Ana', 'ana@x.com'],
  ['"<ceo@corvane.com>" <evil@x.com>', '<ceo@corvane.com>', 'evil@x.com'],
  ['"Ana \\"<a@b.c>\\"" <ana@x.com>', 'Ana \\"<a@b.c>\\"', 'ana@x.com'],
  ['6" pipes <ana@x.com>', '6" pipes', 'ana@x.com'],
  ['<ana@x.com>', '<ana@x.com>', 'ana@x.com'],
  ['ana@x.com', 'ana@x.com', 'ana@x.com'],
  [{ email: 'ana@x.com' }, 'Ana', 'ana@x.com'],
  [{ name: " 'Ana' ", email: '' }, 'Ana', ''],
  [null, '', ''],
])('finds who %j is', (from, name, address) => {
  expect([formatFromField(from), extractEmail(from)]).toEqual([name, address]);
});

test('writes times, subjects, labels and recipients for people', () => {
  expect(getTimeFromDate('2026-03-05T00:01:00')).toBe('12:01 AM');
  // Another day drops the clock time, and the year is not shown even when it differs.
  expect(getTimeFromDate('2024-03-04T23:59:00')).toBe('Mar 4');
  expect(getFullDate('2026-03-05T09:05:00')).toBe('Mar 5, 2026, 09:05 AM');
  expect(getFullDate('soon')).toBe('');
  expect(getCleanSubject('  ')).toBe('No Subject');
  expect(getCleanSubject(' Oak &amp; ash ')).toBe('Oak & ash');
  expect(labelText({ label_id: 'CATEGORY_NEW_OFFERS' })).toBe('NEW OFFERS');
  expect(labelTitle({ label_id: 'CATEGORY_NEW_OFFERS' })).toBe('New Offers');
  expect(labelTitle({ name: 'VIP_clients' })).toBe('VIP Clients');
  // The comma and line break before the third address form one separator, so no empty entry
  // arises.
  expect(parseRecipients(' a@x.com; b@x.com,\nc@x.com ')).toEqual([
    'a@x.com',
    'b@x.com',
    'c@x.com',
  ]);
});

test('what was read is read, whatever its labels say; the newest comes first', () => {
  const labels = [{ label_id: 'UNREAD' }];
  expect(isEmailUnread({ labels })).toBe(true);
  expect(isEmailUnread({ labels, is_read: true })).toBe(false);
  // Without the UNREAD label, is_read: false alone does not make a mail unread.
  expect(isEmailUnread({ is_read: false })).toBe(false);
  const [old, none, fresh] = [
    { date: '2026-01-01T00:00:00Z' },
    {},
    { created_at: '2026-02-01T00:00:00Z' },
  ];
  // The newest mail has only created_at, which stands in for a missing date. A mail with neither
  // goes last.
  expect(sortEmailsByDate([old, none, fresh])).toEqual([fresh, old, none]);
});
