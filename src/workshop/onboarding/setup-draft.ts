import { isRecord, textOf } from '@/core/api/answers';
import { SANITISED_ROOT } from '@/core/api/roots';
import { clearPref, getPref, setPref } from '@/core/api/storage';
import { formularioNegocio } from '@/workshop/business/business';
import type { DatosNegocio, FormularioNegocio } from '@/workshop/business/types';

/**
 * The fields that the setup edits. All other fields of the business record are edited in the
 * settings.
 */
const FIELDS = ['nombre', 'direccion', 'ciudad', 'pais', 'telefono', 'moneda'] as const;

export const LAST_STEP = 5;
const VERSION = 2;

export type SetupDraft = {
  /** The entered values that aren't saved on the server yet. */
  datos: Partial<FormularioNegocio>;
  /** The step to continue with, from 0. Undefined if there is no draft. */
  paso?: number;
};

const keyOf = (userId: number | undefined) => `negocio-bienvenida-${SANITISED_ROOT}-${userId}`;
/** The storage key that earlier versions of the app used for the draft. */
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
  // In earlier versions the last step was the currency, which may not have been saved. Return to
  // it.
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

/** Stores the current step, and those fields that differ from the saved business record. */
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
