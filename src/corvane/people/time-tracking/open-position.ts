import { openMapApp } from '@/core/device/map-app';
import { openWeb } from '@/corvane/kit/navigation/open-outside';

/**
 * Opens a staff member's last position in the phone's map app, or else in Google Maps on the web.
 */
export async function openPosition(lat: number, lng: number, name: string): Promise<void> {
  const place = `${lat},${lng}`;
  if (await openMapApp(`geo:${place}?q=${place}(${encodeURIComponent(name)})`)) return;
  await openWeb(`https://www.google.com/maps/search/?api=1&query=${place}`);
}
