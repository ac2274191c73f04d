import { recordsOf } from '@/core/api/answers';
import { api } from '@/core/api/client';

export type PlaceSuggestion = { place_id: string; name: string; formatted_address: string };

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

// A place is a help with typing: when the search fails, people go on typing themselves.

export async function placesAutocomplete(input: string): Promise<PlaceSuggestion[]> {
  return recordsOf(await read('admin/places/autocomplete', { input }));
}

export async function placeDetails(place_id: string): Promise<PlaceDetails | null> {
  return read('admin/places/details', { place_id });
}

async function read(path: string, params: object) {
  try {
    const { data: body } = await api.get(path, { params });
    return body?.data ?? body ?? null;
  } catch {
    return null;
  }
}
