import { formatNumberAs } from '@/core/format/formatters';
import type { ProspectLead } from '@/corvane/customers/prospecting/prospect';

/** The URL of a lead on Google Maps: its stored page, or else a search for its coordinates. */
export function mapLink({ google_maps_url, lat, lng }: ProspectLead): string | null {
  if (google_maps_url) return google_maps_url;
  if (lat == null || lng == null) return null;
  return `https://www.google.com/maps/search/?api=1&query=${lat},${lng}`;
}

/** Formats a rating with its number of reviews, such as "★ 4.5 · 1,200". */
export function rated(
  rating: number | string,
  reviews: number | null | undefined,
  inWords = (count: string) => count,
): string {
  const stars = `★ ${Number(rating).toFixed(1)}`;
  return reviews ? `${stars} · ${inWords(formatNumberAs(reviews))}` : stars;
}
