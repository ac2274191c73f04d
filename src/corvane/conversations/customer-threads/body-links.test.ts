import { linkifyBody } from './body-links';

test.each([
  ['See www.velmora.example.', 'See |https://www.velmora.example.'],
  ['a@b.example or https://x.example/a@b.c', 'mailto:a@b.example| or |https://x.example/a@b.c'],
  // A "?bcc=" in a message must not add a recipient to the mail that its link opens.
  ['a@b.example?bcc=c%40d.example', 'mailto:a@b.example%3Fbcc%3Dc%2540d.example'],
  ['Call +1 (602) 555-0199 now', 'Call |tel:+16025550199| now'],
  ['Code 1234567', 'Code 1234567'],
  ['Due 2025-03-05', 'Due |tel:20250305'],
  ['', ''],
])('%p', (body, cut) => {
  const segments = linkifyBody(body);
  expect(segments.map((one) => (one.type === 'link' ? one.href : one.value)).join('|')).toBe(cut);
  expect(segments.map(({ value }) => value).join('')).toBe(body);
});
