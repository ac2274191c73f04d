/** Matches the names of fields that hold text, by their last word. */
const WRITTEN =
  /(^|_)(name|lastname|phone|number|zip|zipcode|address|street|title|subject|message|body|text|content|description|detail|details|note|notes|reason|material|nombre|apellido|empresa|telefono|whatsapp|direccion|titulo|asunto|mensaje|texto|descripcion|detalle|nota|notas|concepto|numero)$/;

const known = new Map<string, boolean>();

function isWritten(field: string): boolean {
  const answer = known.get(field) ?? WRITTEN.test(field);
  known.set(field, answer);
  return answer;
}

/**
 * Converts numbers back to strings in a response's text fields, in place: the server may send a
 * phone, a zip code or a customer called "1870" as a number. Runs on every response. To cover
 * another field, add its name to `WRITTEN`.
 */
export function restoreTexts(answer: unknown): void {
  const left = [answer];
  while (left.length > 0) {
    const part = left.pop();
    if (typeof part !== 'object' || part === null) continue;
    const fields = part as Record<string, unknown>;
    for (const field in fields) {
      const value = fields[field];
      if (typeof value === 'object') left.push(value);
      else if (typeof value === 'number' && isWritten(field)) fields[field] = String(value);
    }
  }
}
