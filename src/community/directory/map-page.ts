import { build } from '@/core/build';
import type { Coordinates } from '@/core/device/location';

import type { MiembroDirectorio } from './api';

/** What the map shows: the members that have a place, and where the phone is. */
export function datosMapa(filas: MiembroDirectorio[], ubicacion: Coordinates | null) {
  const items = filas
    .filter(({ lat, lng }) => isWithin(lat, 90) && isWithin(lng, 180))
    .map(({ lat, lng, slug, nombre, ciudad, demo }) => ({ lat, lng, slug, nombre, ciudad, demo }));
  return { items, ubicacion };
}

const isWithin = (degrees: unknown, limit: number) =>
  typeof degrees === 'number' && Math.abs(degrees) <= limit;

const ESCAPED: Record<string, string> = {
  '<': '\\u003c',
  '\u2028': '\\u2028',
  '\u2029': '\\u2029',
};

/** JSON that can stand inside a page's script, whatever texts it holds. */
export const serializarMapa = (valor: unknown): string =>
  JSON.stringify(valor).replace(/[<\u2028\u2029]/g, (character) => ESCAPED[character]!);

const OSM = 'https://www.openstreetmap.org/copyright';
const CARTO = 'https://carto.com/attributions';

export function direccionTeselas(clave = ''): string {
  const address = 'https://basemaps.cartocdn.com/rastertiles/dark_all/{z}/{x}/{y}.png';
  return clave.trim() ? `${address}?key=${encodeURIComponent(clave.trim())}` : address;
}

const LIBRARY = '<!-- map library -->';

/** The page with the map library, which ships as a file of its own, in its place. */
export const paginaMapa = (libreria: string): string => MAPA_HTML.replace(LIBRARY, () => libreria);

/** What the page said. A text that it can't have sent says nothing. */
export function leerMensaje(texto: string): { tipo?: string; slug?: string } {
  try {
    return JSON.parse(texto) ?? {};
  } catch {
    return {};
  }
}

/**
 * The map is a page of its own. It hears the data of `datosMapa` as messages and says `listo` once
 * it shows them, `fallo` when it can't, and `perfil` for the member whose profile was asked for.
 * Whatever members wrote about themselves enters it as text, never as markup.
 */
export const MAPA_HTML = `<!doctype html>
<html lang="es">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
${LIBRARY}
<style>
  html, body, #mapa { height: 100%; margin: 0; background: #0b0e17; }
  body, #mapa { font: 14px/1.4 sans-serif; color: #f3efe6; }
  button { font: inherit; color: inherit; cursor: pointer; }
  .tapicero { width: 30px; height: 30px; padding: 0; border: 0; background: none; }
  .tapicero::before {
    content: ''; display: block; width: 13px; height: 13px; margin: auto; border-radius: 50%;
    background: #cb9a4b; box-shadow: 0 0 0 2px #0b0e17;
  }
  .tapicero:focus-visible { outline: 2px solid #f3efe6; outline-offset: -4px; border-radius: 50%; }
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
  .ficha small { display: block; color: #9aa3b2; }
  .ficha button {
    min-height: 40px; margin-top: 8px; padding: 0 16px; border: 0; border-radius: 10px;
    background: #cb9a4b; color: #1a130a; font-weight: 600;
  }
  #creditos {
    position: absolute; right: 0; bottom: 0; padding: 2px 8px; border-radius: 8px 0 0;
    background: #0b0e17cc; color: #9aa3b2; font-size: 11px;
  }
  #creditos a { color: inherit; }
  #aviso {
    position: absolute; left: 4px; top: 4px; right: 48px; display: flex; align-items: center;
    gap: 8px; padding-left: 12px; border-radius: 10px; background: #1f2636; font-size: 13px;
  }
  #aviso[hidden] { display: none; }
  #aviso button {
    min-height: 44px; margin-left: auto; padding: 0 12px; border: 0; background: none;
    color: #d9b266; font-weight: 600;
  }
</style>
</head>
<body>
<div id="mapa"></div>
<div id="aviso" role="status" hidden>
  Falta el fondo del mapa.<button type="button">Reintentar</button>
</div>
<div id="creditos" role="group" aria-label="Créditos del mapa">
  © <a href="${OSM}" target="_blank" rel="noopener noreferrer">OpenStreetMap</a> ·
  © <a href="${CARTO}" target="_blank" rel="noopener noreferrer">CARTO</a>
</div>
<script>
  const decir = (mensaje) => window.ReactNativeWebView.postMessage(JSON.stringify(mensaje));
  let listo = false;
  addEventListener('error', () => listo || decir({ tipo: 'fallo' }));
</script>
<script>
  const TESELAS = [${serializarMapa(direccionTeselas(build.mapTileKey))}];
  const MUNDO = { center: [10, 25], zoom: 1.3 };
  const mapa = new maplibregl.Map({
    container: 'mapa',
    attributionControl: false,
    style: {
      version: 8,
      sources: { carto: { type: 'raster', tiles: TESELAS, tileSize: 256 } },
      layers: [{ id: 'carto', type: 'raster', source: 'carto' }],
    },
    ...MUNDO,
    dragRotate: false,
    touchPitch: false,
    locale: {
      'Map.Title': 'Mapa',
      'Marker.Title': 'Tu ubicación',
      'NavigationControl.ZoomIn': 'Acercar',
      'NavigationControl.ZoomOut': 'Alejar',
    },
  });
  mapa.touchZoomRotate.disableRotation();
  mapa.addControl(new maplibregl.NavigationControl({ showCompass: false }), 'top-right');

  // Without the pictures of the map, which come from the network, the members are still there.
  const aviso = document.getElementById('aviso');
  let plazo;
  function llegaElFondo(llega) {
    clearTimeout(plazo);
    aviso.hidden = llega;
  }
  function esperarFondo() {
    aviso.hidden = true;
    plazo = setTimeout(() => llegaElFondo(false), 20000);
  }
  mapa.on('error', () => llegaElFondo(false));
  mapa.on('sourcedata', ({ tile }) => tile && llegaElFondo(true));
  aviso.querySelector('button').onclick = () => {
    esperarFondo();
    mapa.getSource('carto').setTiles(TESELAS);
  };
  esperarFondo();

  let marcas = [];
  let ficha;

  const elemento = (nombre, texto = '') =>
    Object.assign(document.createElement(nombre), { textContent: texto });

  function abrirFicha({ lat, lng, slug, nombre, ciudad, demo }) {
    const contenido = elemento('div');
    contenido.className = 'ficha';
    const boton = elemento('button', 'Ver perfil');
    boton.onclick = () => decir({ tipo: 'perfil', slug });
    const detalle = (demo ? 'Demostración · ' : '') + (ciudad ?? '');
    contenido.append(elemento('b', nombre), elemento('small', detalle), boton);
    ficha?.remove();
    ficha = new maplibregl.Popup({ offset: 14, closeButton: false, maxWidth: '240px' })
      .setLngLat([lng, lat])
      .setDOMContent(contenido)
      .addTo(mapa);
  }

  // Far out, neighbours lie on top of each other: a tap means the one that is nearest to it.
  function tocado(evento, items) {
    const { left, top } = mapa.getCanvas().getBoundingClientRect();
    const lejos = ({ lat, lng }) =>
      mapa.project([lng, lat]).dist({ x: evento.clientX - left, y: evento.clientY - top });
    return items.reduce((a, b) => (lejos(b) < lejos(a) ? b : a));
  }

  function marcaDe(tapicero, _, items) {
    const boton = elemento('button');
    boton.className = 'tapicero';
    boton.setAttribute('aria-label', 'Ver ' + tapicero.nombre);
    boton.onclick = (evento) => {
      // The map would take the tap for one beside the new popup, and close it.
      evento.stopPropagation();
      const conTeclado = evento.detail === 0;
      abrirFicha(conTeclado ? tapicero : tocado(evento, items));
    };
    return new maplibregl.Marker({ element: boton }).setLngLat([tapicero.lng, tapicero.lat]);
  }

  function marcaPropia({ longitude, latitude }) {
    const aqui = new maplibregl.Popup({ closeButton: false }).setText('Tu ubicación');
    const marca = new maplibregl.Marker({ color: '#3b82f6' }).setLngLat([longitude, latitude]);
    marca.getElement().setAttribute('role', 'button');
    return marca.setPopup(aqui);
  }

  function actualizarMapa({ items, ubicacion }) {
    ficha?.remove();
    marcas.forEach((marca) => marca.remove());
    // The own mark lies under the others, which it would cover where they matter most.
    marcas = [...(ubicacion ? [marcaPropia(ubicacion)] : []), ...items.map(marcaDe)];
    const limites = new maplibregl.LngLatBounds();
    for (const marca of marcas) limites.extend(marca.addTo(mapa).getLngLat());
    if (marcas.length === 0) mapa.jumpTo(MUNDO);
    else mapa.fitBounds(limites, { padding: 48, maxZoom: ubicacion ? 12 : 10, animate: false });
    listo = true;
    decir({ tipo: 'listo' });
  }

  document.addEventListener('message', ({ data }) => actualizarMapa(JSON.parse(data)));
</script>
</body>
</html>`;
