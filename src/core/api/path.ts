/**
 * Template tag that builds a URL path and encodes each value, so that an id, a slug or a name stays
 * inside its own segment: path`/directory/${slug}`.
 */
export function path(fixed: TemplateStringsArray, ...segments: (string | number)[]): string {
  return fixed.reduce((whole, part, i) => whole + encodeSegment(segments[i - 1]!) + part);
}

/**
 * Encodes one path segment. "." and ".." are encoded twice, because URL parsers resolve even
 * "%2E%2E".
 */
export function encodeSegment(segment: string | number): string {
  const text = String(segment);
  return /^\.{1,2}$/.test(text) ? text.replace(/\./g, '%252E') : encodeURIComponent(text);
}
