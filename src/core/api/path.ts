/**
 * Builds an address path and encodes whatever is put into it, so that an id, a slug or a name can
 * never reach outside its own segment: path`/directory/${slug}`.
 */
export function path(fixed: TemplateStringsArray, ...segments: (string | number)[]): string {
  return fixed.reduce((whole, part, i) => whole + encodeSegment(segments[i - 1]!) + part);
}

/** One path segment. "." and ".." are encoded twice, because addresses resolve even "%2E%2E". */
export function encodeSegment(segment: string | number): string {
  const text = String(segment);
  return /^\.{1,2}$/.test(text) ? text.replace(/\./g, '%252E') : encodeURIComponent(text);
}
