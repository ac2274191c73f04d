import type { PickedFile } from '@/core/device/files';
import { formatNumberAs } from '@/core/format/formatters';
import { readNumber } from '@/core/format/read-number';

/**
 * A line of a quote, for one piece of furniture. Numbers are kept as typed texts until they are
 * sent.
 */
export type PartidaCotizacion = {
  /** Identifies the line on this device. Not sent to the server. */
  id: string;
  description: string;
  quantity: string;
  /** The price of one piece of furniture, in the quote's currency. */
  unitPrice: string;
  measurements: string;
  photos: PickedFile[];
  /** The yards of fabric for one piece of furniture, estimated by the analysis. */
  yards?: number;
};

export type DatosCotizacion = {
  client: string;
  city: string;
  country: string;
  /** The currency code: three capital letters. */
  currency: string;
  /** Notes from the analysis, which go into the PDF. */
  notes: string;
};

export const MOST_LINES = 10;
export const FIRST_CURRENCY = 'USD';
const HIGHEST_PRICE = 1_000_000;

export const newLine = (): PartidaCotizacion => ({
  id: `${Date.now()}-${Math.random().toString(36).slice(2)}`,
  description: '',
  quantity: '1',
  unitPrice: '',
  measurements: '',
  photos: [],
});

/** Parses a typed price into whole cents. Undefined if the price is invalid. */
export function priceCents(text: string): number | undefined {
  const price = readNumber(text);
  if (price === null || price < 0 || price > HIGHEST_PRICE) return undefined;
  return Math.round(price * 100);
}

const isCurrency = (text: string) => /^[A-Z]{3}$/.test(text);

export function quantity(text: string): number | undefined {
  const pieces = /^\d+$/.test(text) ? Number(text) : 0;
  return pieces >= 1 && pieces <= 999 ? pieces : undefined;
}

export function lineCents(line: PartidaCotizacion): number | undefined {
  const pieces = quantity(line.quantity);
  const price = priceCents(line.unitPrice);
  return pieces === undefined || price === undefined ? undefined : pieces * price;
}

/** The total in cents, or undefined if any line has no valid total. */
export const totalCents = (lines: PartidaCotizacion[]): number | undefined =>
  lines.reduce<number | undefined>((sum, line) => {
    const cents = lineCents(line);
    return sum === undefined || cents === undefined ? undefined : sum + cents;
  }, 0);

/**
 * Resets invalid prices and an invalid currency when the review ends. Their fields are hidden then,
 * so the user couldn't see why the quote is incomplete.
 */
export const readableParts = (lines: PartidaCotizacion[], currency: string) => ({
  lines: lines.map((line) =>
    priceCents(line.unitPrice) === undefined ? { ...line, unitPrice: '' } : line,
  ),
  currency: isCurrency(currency) ? currency : FIRST_CURRENCY,
});

const TWO_DECIMALS = { minimumFractionDigits: 2, maximumFractionDigits: 2 };

/** Formats an amount in cents, without the currency. */
export const money = (cents: number | undefined): string =>
  cents === undefined ? '—' : formatNumberAs(cents / 100, 'es-MX', TWO_DECIMALS);

/** Whether a quote can be analysed or, with a price on each line, become a PDF. */
export function validQuote(
  lines: PartidaCotizacion[],
  { client, city, country, currency }: DatosCotizacion,
  forAnalysis = false,
): boolean {
  const hasPrice = ({ unitPrice }: PartidaCotizacion) => priceCents(unitPrice) !== undefined;
  return (
    [client, city, country].every((text) => text.trim() !== '') &&
    isCurrency(currency) &&
    lines.length >= 1 &&
    lines.length <= MOST_LINES &&
    lines.every(
      (line) =>
        line.description.trim().length >= 3 &&
        quantity(line.quantity) !== undefined &&
        (forAnalysis
          ? line.photos.length > 0 && (line.unitPrice === '' || hasPrice(line))
          : hasPrice(line)),
    )
  );
}
