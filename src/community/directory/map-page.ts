/*
 * Builds the HTML page on which MapLibre draws the members, and handles the texts that pass
 * between it and the app. `mapPage` puts the library into the template; `datosMapa` and
 * `serializarMapa` prepare the message that the page's `actualizarMapa` turns into markers before
 * it answers `listo`. In the other direction, `readMessage` parses what the page's `say` posts.
 * The page registers its error listener in a separate, earlier script, so that a failure while the
 * map is being set up is still reported as `fallo`. Once `ready` is true, later errors no longer
 * are.
 */
import { build } from '@/core/build';
import type { Coordinates } from '@/core/device/location';
import { asScript } from '@/core/device/page-rules';

import type { MiembroDirectorio } from './api';

/** The map's data: the members with valid coordinates, and the user's position if it is known. */
export function datosMapa(rows: MiembroDirectorio[], ubicacion: Coordinates | null) {
  // One bad row would spoil the whole update: MapLibre throws on NaN or on a latitude beyond 90,
  // and the page would then stop before it posts `listo`. Only the fields that the page reads are
  // copied, so the message stays the same when something else about a member changes, such as
  // `is_following`.
  const items = rows
    .filter(({ lat, lng }) => isWithin(lat, 90) && isWithin(lng, 180))
    .map(({ lat, lng, slug, nombre, ciudad, demo }) => ({ lat, lng, slug, nombre, ciudad, demo }));
  // Members use `lat` and `lng`, but the position keeps `latitude` and `longitude`, and the page
  // reads each under its own names. With a null position the page leaves out the user's marker and
  // zooms in to 10 at most, instead of 12. With no markers at all it goes back to its view of the
  // world.
  return { items, ubicacion };
}

/**
 * The type is tested first because `Math.abs` converts its argument: `Math.abs(null)` is 0, which
 * would put a member without coordinates on the equator. NaN is of type number but fails the
 * comparison. The limits themselves count as valid: 180 passes for a longitude, -181 doesn't.
 */
const isWithin = (degrees: unknown, limit: number) =>
  typeof degrees === 'number' && Math.abs(degrees) <= limit;

/** Serialises to JSON that is safe inside a `<script>` element, whatever texts it contains. */
export const serializarMapa = asScript;

/**
 * These two links are shown in the page's `#credits` box. The map is created with
 * `attributionControl: false`, so MapLibre adds no credits of its own, and removing the box would
 * leave the map without any.
 */
const OSM = 'https://www.openstreetmap.org/copyright';
const CARTO = 'https://carto.com/attributions';

/**
 * Returns a template, not a finished address: MapLibre fills in `{z}`, `{x}` and `{y}` for each
 * tile. A key that is missing or blank is left out altogether, so `tileAddress('  ')` ends in
 * `.png`, while `tileAddress(' a&b ')` ends in `.png?key=a%26b`.
 */
export function tileAddress(key = ''): string {
  const address = 'https://basemaps.cartocdn.com/rastertiles/dark_all/{z}/{x}/{y}.png';
  // Only the key is encoded. Encoding the whole address would turn the braces into `%7B` and
  // `%7D`, and MapLibre would no longer find its placeholders.
  return key.trim() ? `${address}?key=${encodeURIComponent(key.trim())}` : address;
}

/**
 * Marks where the library goes: in the page's head, so that `maplibregl` exists before the script
 * that uses it. It has to be declared above `MAPA_HTML`, which reads it as the module loads.
 * `mapPage` passes `replace` a function because the library's source may contain sequences such as
 * `$&`, which would be expanded in a plain replacement string.
 */
const LIBRARY = '<!-- map library -->';

/** Inserts the map library, which ships as a separate file, into the map's HTML page. */
export const mapPage = (library: string): string => MAPA_HTML.replace(LIBRARY, () => library);

/** Parses a message from the map page. Invalid JSON gives an empty message. */
export function readMessage(text: string): { tipo?: string; slug?: string } {
  try {
    // The text `null` is valid JSON, so it doesn't reach the `catch`. Without `??` the caller
    // would destructure null and throw.
    return JSON.parse(text) ?? {};
  } catch {
    // An empty message has no `tipo`, so the map component does nothing with it.
    return {};
  }
}

/**
 * The map's HTML page. It receives the data of `datosMapa` as messages, and posts `listo` once it
 * shows them, `fallo` when it can't, and `perfil` when the user asks for a member's profile.
 * Members' own texts are inserted as text, never as markup.
 */
export const MAPA_HTML = `<!doctype html>
<html lang="es">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
${LIBRARY}
<style>
  html, body, #map { height: 100%; margin: 0; background: #0b0e17; }
  body, #map { font: 14px/1.4 sans-serif; color: #f3efe6; }
  button { font: inherit; color: inherit; cursor: pointer; }
  .member { width: 30px; height: 30px; padding: 0; border: 0; background: none; }
  .member::before {
    content: ''; display: block; width: 13px; height: 13px; margin: auto; border-radius: 50%;
    background: #cb9a4b; box-shadow: 0 0 0 2px #0b0e17;
  }
  .member:focus-visible { outline: 2px solid #f3efe6; outline-offset: -4px; border-radius: 50%; }
  .maplibregl-ctrl-top-right .maplibregl-ctrl-group {
    margin: 4px 4px 0 0; overflow: hidden; background: #1f2636;
  }
  .maplibregl-ctrl-group button { width: 36px; height: 40px; }
  .maplibregl-ctrl-group button + button { border-top-color: #2a3346; }
  .maplibregl-ctrl-icon { filter: invert(1); }
  .maplibregl-popup-content {
    padding: 12px; border-radius: 12px; background: #1f2636; box-shadow: 0 4px 16px #000a;
    overflow-wrap: anywhere;
  }
  .maplibregl-popup-anchor-top .maplibregl-popup-tip,
  .maplibregl-popup-anchor-top-left .maplibregl-popup-tip,
  .maplibregl-popup-anchor-top-right .maplibregl-popup-tip { border-bottom-color: #1f2636; }
  .maplibregl-popup-anchor-bottom .maplibregl-popup-tip,
  .maplibregl-popup-anchor-bottom-left .maplibregl-popup-tip,
  .maplibregl-popup-anchor-bottom-right .maplibregl-popup-tip { border-top-color: #1f2636; }
  .maplibregl-popup-anchor-left .maplibregl-popup-tip { border-right-color: #1f2636; }
  .maplibregl-popup-anchor-right .maplibregl-popup-tip { border-left-color: #1f2636; }
  .card small { display: block; color: #9aa3b2; }
  .card button {
    min-height: 40px; margin-top: 8px; padding: 0 16px; border: 0; border-radius: 10px;
    background: #cb9a4b; color: #1a130a; font-weight: 600;
  }
  #credits {
    position: absolute; right: 0; bottom: 0; padding: 2px 8px; border-radius: 8px 0 0;
    background: #0b0e17cc; color: #9aa3b2; font-size: 11px;
  }
  #credits a { color: inherit; }
  #notice {
    position: absolute; left: 4px; top: 4px; right: 48px; display: flex; align-items: center;
    gap: 8px; padding-left: 12px; border-radius: 10px; background: #1f2636; font-size: 13px;
  }
  #notice[hidden] { display: none; }
  #notice button {
    min-height: 44px; margin-left: auto; padding: 0 12px; border: 0; background: none;
    color: #d9b266; font-weight: 600;
  }
</style>
</head>
<body>
<div id="map"></div>
<div id="notice" role="status" hidden>
  Falta el fondo del mapa.<button type="button">Reintentar</button>
</div>
<div id="credits" role="group" aria-label="Créditos del mapa">
  © <a href="${OSM}" target="_blank" rel="noopener noreferrer">OpenStreetMap</a> ·
  © <a href="${CARTO}" target="_blank" rel="noopener noreferrer">CARTO</a>
</div>
<script>
  const say = (message) => window.ReactNativeWebView.postMessage(JSON.stringify(message));
  let ready = false;
  addEventListener('error', () => ready || say({ tipo: 'fallo' }));
</script>
<script>
  const TILES = [${serializarMapa(tileAddress(build.mapTileKey))}];
  const WORLD = { center: [10, 25], zoom: 1.3 };
  const map = new maplibregl.Map({
    container: 'map',
    attributionControl: false,
    style: {
      version: 8,
      sources: { carto: { type: 'raster', tiles: TILES, tileSize: 256 } },
      layers: [{ id: 'carto', type: 'raster', source: 'carto' }],
    },
    ...WORLD,
    dragRotate: false,
    touchPitch: false,
    locale: {
      'Map.Title': 'Mapa',
      'Marker.Title': 'Tu ubicación',
      'NavigationControl.ZoomIn': 'Acercar',
      'NavigationControl.ZoomOut': 'Alejar',
    },
  });
  map.touchZoomRotate.disableRotation();
  map.addControl(new maplibregl.NavigationControl({ showCompass: false }), 'top-right');

  // The background tiles come from the network. If they fail to load, a notice offers a retry, and
  // the members are still shown.
  const notice = document.getElementById('notice');
  let deadline;
  function tilesArrive(arrived) {
    clearTimeout(deadline);
    notice.hidden = arrived;
  }
  function awaitTiles() {
    notice.hidden = true;
    deadline = setTimeout(() => tilesArrive(false), 20000);
  }
  map.on('error', () => tilesArrive(false));
  map.on('sourcedata', ({ tile }) => tile && tilesArrive(true));
  notice.querySelector('button').onclick = () => {
    awaitTiles();
    map.getSource('carto').setTiles(TILES);
  };
  awaitTiles();

  let markers = [];
  let popup;
  const newPopup = (options) => {
    const next = new maplibregl.Popup({ closeButton: false, ...options });
    // Closes the previous popup. The library does so only on a click on the map, not when another
    // popup is opened with the keyboard.
    next.on('open', () => {
      if (popup !== next) popup?.remove();
      popup = next;
    });
    return next;
  };

  const element = (name, text = '') =>
    Object.assign(document.createElement(name), { textContent: text });

  function openCard({ lat, lng, slug, nombre, ciudad, demo }) {
    const content = element('div');
    content.className = 'card';
    const button = element('button', 'Ver perfil');
    button.onclick = () => say({ tipo: 'perfil', slug });
    const detail = (demo ? 'Demostración · ' : '') + (ciudad ?? '');
    content.append(element('b', nombre), element('small', detail), button);
    newPopup({ offset: 14, maxWidth: '240px' })
      .setLngLat([lng, lat])
      .setDOMContent(content)
      .addTo(map);
  }

  // Markers overlap when the map is zoomed out. So a tap opens the member whose marker is nearest,
  // not the one whose marker is on top.
  function nearest(event, items) {
    const { left, top } = map.getCanvas().getBoundingClientRect();
    const distance = ({ lat, lng }) =>
      map.project([lng, lat]).dist({ x: event.clientX - left, y: event.clientY - top });
    return items.reduce((a, b) => (distance(b) < distance(a) ? b : a));
  }

  function markerOf(member, _, items) {
    const button = element('button');
    button.className = 'member';
    button.setAttribute('aria-label', 'Ver ' + member.nombre);
    button.onclick = (event) => {
      // Keeps the tap from the map, which would treat it as one outside the new popup and close it.
      event.stopPropagation();
      const withKeyboard = event.detail === 0;
      openCard(withKeyboard ? member : nearest(event, items));
    };
    return new maplibregl.Marker({ element: button }).setLngLat([member.lng, member.lat]);
  }

  function ownMarker({ longitude, latitude }) {
    const here = newPopup().setText('Tu ubicación');
    const marker = new maplibregl.Marker({ color: '#3b82f6' }).setLngLat([longitude, latitude]);
    marker.getElement().setAttribute('role', 'button');
    return marker.setPopup(here);
  }

  function actualizarMapa({ items, ubicacion }) {
    popup?.remove();
    markers.forEach((marker) => marker.remove());
    // The user's own marker is added first, so that it doesn't cover the nearest members.
    markers = [...(ubicacion ? [ownMarker(ubicacion)] : []), ...items.map(markerOf)];
    const bounds = new maplibregl.LngLatBounds();
    for (const marker of markers) bounds.extend(marker.addTo(map).getLngLat());
    if (markers.length === 0) map.jumpTo(WORLD);
    else map.fitBounds(bounds, { padding: 48, maxZoom: ubicacion ? 12 : 10, animate: false });
    ready = true;
    say({ tipo: 'listo' });
  }

  document.addEventListener('message', ({ data }) => actualizarMapa(JSON.parse(data)));
</script>
</body>
</html>`;
