/*
 * Builds a complete page as one string: the map library passed in, the styles and a script that
 * draws the map. With coordinates, the script places the pin at once. Without them it first shows
 * the country, then looks up the address, if there is one, and pins the first result. In both
 * cases Leaflet measures its container again after a short delay, and a failed lookup doesn't
 * prevent that.
 */
import { asScript } from '@/core/device/page-rules';

import type { Coordinates } from './site-place';

/**
 * The page's script destructures these fields by name. That script is plain text to TypeScript, so
 * renaming a field here without changing it there compiles but breaks the map.
 */
type Place = {
  coordinates: Coordinates | null;
  /** The address to search for if there are no coordinates. */
  address: string;
  /** The map's zoom level at the pin. */
  pinZoom: number;
};

/**
 * The content policy takes only the origin of this URL, because a policy path without a final
 * slash matches just that exact path and would block the tiles below it.
 */
const TILES = 'https://server.arcgisonline.com/ArcGIS/rest/services';
/**
 * This goes into the policy unchanged, so it must stay a bare origin. With a path added, the
 * policy would no longer match the "/search" request.
 */
const GEOCODER = 'https://nominatim.openstreetmap.org';

/**
 * The HTML of a satellite map with a pin on a location. If the location can't be found, the map shows
 * the whole USA.
 */
export const siteMapPage = (library: string, place: Place): string => `<!doctype html>
<html lang="en">
<head>
<meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="default-src 'none'; script-src 'unsafe-inline'; style-src 'unsafe-inline'; img-src data: ${new URL(TILES).origin}; connect-src ${GEOCODER}">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
${library}
<style>
  html, body, #map { height: 100%; margin: 0; background: #0c0c0e; }
  .leaflet-container .leaflet-control-attribution {
    background: #0009; color: #fffc; font-size: 9px;
  }
  .leaflet-control-attribution a { color: inherit; }
  .leaflet-touch .leaflet-bar { border: 0; }
  .leaflet-bar a, .leaflet-bar a:hover {
    border-color: #3a3a3c; background: #1c1c1e; color: #fff;
  }
  .pin {
    box-sizing: border-box; border: 3px solid #0c0c0e; border-radius: 50%;
    background: #fff; box-shadow: 0 0 0 2px #fff;
  }
</style>
</head>
<body>
<div id="map"></div>
<script>
  const { coordinates, address, pinZoom } = ${asScript(place)};
  const map = L.map('map');
  map.attributionControl.setPrefix(false);
  const layer = (path, options) =>
    L.tileLayer('${TILES}/' + path + '/MapServer/tile/{z}/{y}/{x}', { maxZoom: 20, ...options })
      .addTo(map);
  const measureAgain = (delay) => setTimeout(() => map.invalidateSize(), delay);

  function pinAt(position) {
    map.setView(position, pinZoom);
    const icon = L.divIcon({ className: 'pin', iconSize: [18, 18], iconAnchor: [9, 9] });
    L.marker(position, { icon, interactive: false, keyboard: false }).addTo(map);
  }

  async function lookUp() {
    const query = new URLSearchParams({ format: 'json', limit: 1, q: address });
    const headers = { Accept: 'application/json' };
    const answer = await fetch('${GEOCODER}/search?' + query, { headers });
    const [first] = await answer.json();
    if (first) pinAt([parseFloat(first.lat), parseFloat(first.lon)]);
  }

  if (coordinates) {
    pinAt([coordinates.latitude, coordinates.longitude]);
    measureAgain(250);
  } else {
    map.setView([39.5, -98.35], 3);
    // If the address can't be found, the map keeps showing the whole country.
    const asked = address ? lookUp().catch(() => {}) : Promise.resolve();
    asked.then(() => measureAgain(150));
  }
  layer('World_Imagery', { attribution: 'Esri, Maxar, Earthstar Geographics' });
  layer('Reference/World_Transportation', { opacity: 0.9 });
</script>
</body>
</html>`;
