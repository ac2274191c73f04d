/*
 * Cuts a message at the matches of one combined pattern, so that the values of the segments joined
 * in order give back the body.
 */
import { mailAddress } from '@/corvane/kit/navigation/outside-address';

export type BodySegment =
  { type: 'text'; value: string } | { type: 'link'; value: string; href: string };

/** Matches URLs, e-mail addresses and phone numbers, in that order of priority. */
const LINK = new RegExp(
  [
    /https?:\/\/\S+/, //
    /www\.\S+/,
    /[^\s@]+@[^\s@]+\.[^\s@]+/,
    /\+?\d[\d\s().-]{6,}\d/,
  ]
    .map((pattern) => pattern.source)
    .join('|'),
  'g',
);

/** Splits a message into plain text and links. */
export function linkifyBody(body: string): BodySegment[] {
  const segments: BodySegment[] = [];
  const addText = (value: string) => {
    if (value) segments.push({ type: 'text', value });
  };
  let end = 0;
  for (const { 0: value, index } of body.matchAll(LINK)) {
    addText(body.slice(end, index));
    segments.push({ type: 'link', value, href: hrefOf(value) });
    end = index + value.length;
  }
  addText(body.slice(end));
  // Only an empty body leaves the list empty, so the result has at least one segment.
  return segments.length ? segments : [{ type: 'text', value: body }];
}

function hrefOf(run: string): string {
  // These tests keep the pattern's order, so a URL with an "@" in its path stays a URL and doesn't
  // become a mail address.
  if (/^https?:\/\//i.test(run)) return run;
  if (run.startsWith('www.')) return `https://${run}`;
  if (run.includes('@')) return mailAddress(run);
  return `tel:${run.replace(/[^\d+]/g, '')}`;
}
