import { isRecord, textOf } from '@/core/api/answers';
import { SANITISED_ROOT } from '@/core/api/roots';
import { clearPref, getPref, setPref } from '@/core/api/storage';
import { formularioNegocio } from '@/workshop/business/business';
import type { DatosNegocio, FormularioNegocio } from '@/workshop/business/types';

/** The steps edit these. Everything else of the business belongs to the settings, and stays as it is. */
const FIELDS = ['nombre', 'direccion', 'ciudad', 'pais', 'telefono', 'moneda'] as const;

export const LAST_STEP = 5;
const VERSION = 2;

export type SetupDraft = {
  /** What was written and isn't saved yet. */
  datos: Partial<FormularioNegocio>;
  /** Where to go on. Missing when there is no draft. */
  paso?: number;
};

const keyOf = (userId: number | undefined) => `negocio-bienvenida-${SANITISED_ROOT}-${userId}`;
/** Where earlier versions of the app kept it. */
const legacyKeyOf = (userId: number | undefined) => `negocio-bienvenida-${userId}`;

/** The owner's setup draft on this phone. A storage failure counts as no draft. */
export async function readDraft(userId: number | undefined): Promise<SetupDraft> {
  try {
    const text = (await getPref(keyOf(userId))) || (await getPref(legacyKeyOf(userId)));
    return parseDraft(text);
  } catch {
    return { datos: {} };
  }
}

export function parseDraft(text: string | null): SetupDraft {
  const draft = parseRecord(text);
  const written = isRecord(draft.datos) ? draft.datos : {};
  const datos = Object.fromEntries(
    FIELDS.filter((field) => field in written).map((field) => [field, textOf(written[field])]),
  );
  if (typeof draft.paso !== 'number') return { datos };
  // Earlier versions ended with the currency, which may not have been saved then.
  const last = draft.version === VERSION ? LAST_STEP : LAST_STEP - 1;
  return { datos, paso: Math.max(0, Math.min(last, draft.paso)) };
}

function parseRecord(text: string | null): Record<string, unknown> {
  try {
    const value: unknown = JSON.parse(text ?? '');
    return isRecord(value) ? value : {};
  } catch {
    return {};
  }
}

/** Keeps the step, and of the form only what the server doesn't have yet. */
export async function writeDraft(
  userId: number | undefined,
  { datos, paso }: { datos: FormularioNegocio; paso: number },
  saved: DatosNegocio,
): Promise<void> {
  const before = formularioNegocio(saved);
  const unsaved = FIELDS.filter((field) => datos[field] !== before[field]);
  const draft = {
    datos: Object.fromEntries(unsaved.map((field) => [field, datos[field]])),
    paso,
    version: VERSION,
  };
  await setPref(keyOf(userId), JSON.stringify(draft)).catch(() => undefined);
}

export const clearDraft = (userId: number | undefined) =>
  clearPref(keyOf(userId)).catch(() => undefined);
export const clearLegacyDraft = (userId: number | undefined) =>
  clearPref(legacyKeyOf(userId)).catch(() => undefined);
