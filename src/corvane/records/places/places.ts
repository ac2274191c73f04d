/*
 * Asks the server for place suggestions and for the details of one place. Both requests go through
 * `read`, which turns a failure into null, so callers get an empty list or null and can't tell a
 * failed request from an empty answer.
 */
import { recordIn } from '@/core/api/answers';
import { api } from '@/core/api/client';
import { rowsIn } from '@/corvane/kit/data/list-of';

export type PlaceSuggestion = { place_id: string; name: string; formatted_address: string };

/**
 * Coordinates may arrive as strings, so convert them before calculating.
 */
export type PlaceDetails = {
  google_business_name?: string | null;
  phone?: string | null;
  street?: string | null;
  city?: string | null;
  state?: string | null;
  zipcode?: string | null;
  google_place_id?: string | null;
  formatted_address?: string | null;
  latitude?: number | string | null;
  longitude?: number | string | null;
};

// Suggestions are only a typing aid, so a failed search returns none instead of an error.

export async function placesAutocomplete(input: string): Promise<PlaceSuggestion[]> {
  return rowsIn(await read('admin/places/autocomplete', { input }));
}

export async function placeDetails(place_id: string): Promise<PlaceDetails | null> {
  const body = await read('admin/places/details', { place_id });
  return body ? recordIn(body) : null;
}

async function read(path: string, params: object) {
  try {
    return (await api.get(path, { params })).data;
  } catch {
    return null;
  }
}
