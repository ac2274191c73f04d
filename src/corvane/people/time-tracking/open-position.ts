import { openMapApp } from '@/core/device/map-app';
import { openWeb } from '@/corvane/kit/navigation/open-outside';

/** Shows where somebody was last: in the phone's map app, else on a map of the web. */
export async function openPosition(lat: number, lng: number, name: string): Promise<void> {
  const place = `${lat},${lng}`;
  if (await openMapApp(`geo:${place}?q=${place}(${encodeURIComponent(name)})`)) return;
  await openWeb(`https://www.google.com/maps/search/?api=1&query=${place}`);
}
