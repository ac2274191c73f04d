/** The last word of the names of fields that people write in, or that hold more than digits. */
const WRITTEN =
  /(^|_)(name|lastname|phone|number|zip|zipcode|address|street|title|subject|message|body|text|content|description|detail|details|note|notes|reason|material|nombre|apellido|empresa|telefono|whatsapp|direccion|titulo|asunto|mensaje|texto|descripcion|detalle|nota|notas|concepto|numero)$/;

const known = new Map<string, boolean>();

function isWritten(field: string): boolean {
  const answer = known.get(field) ?? WRITTEN.test(field);
  known.set(field, answer);
  return answer;
}

/**
 * Makes text again of what a server took for numbers: phones, zip codes, the numbers of documents, a
 * customer called "1870". All answers pass here as they arrive, so that no screen meets a number where
 * its records have text. A field with a name of its own is added above.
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
