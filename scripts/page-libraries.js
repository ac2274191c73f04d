const { existsSync, mkdirSync, readFileSync, writeFileSync } = require('node:fs');
const { basename, dirname, extname, join } = require('node:path');

/**
 * Marks a file that a library loads by itself if needed. The page contains it as data, under the
 * file's name.
 */
const asData = (file) => ({ file, isData: true });
const DRACO = 'examples/jsm/libs/draco';

/**
 * The libraries for the web pages that the app shows in web views: the files of each package, in
 * the order in which they are loaded, after the licence. The app includes them as assets, so that
 * no page loads code from the internet and the app's own bundle stays small.
 *
 * To update a library, install its new version. Each build of the app writes the assets from the
 * installed packages.
 */
const LIBRARIES = {
  '@google/model-viewer': ['LICENSE', 'dist/model-viewer-umd.min.js'],
  leaflet: ['LICENSE', 'dist/leaflet.css', 'dist/leaflet.js'],
  'maplibre-gl': ['LICENSE.txt', 'dist/maplibre-gl.css', 'dist/maplibre-gl.js'],
  // The decoder for the compressed models that the model viewer shows.
  three: [
    'LICENSE',
    `${DRACO}/README.md`,
    asData(`${DRACO}/gltf/draco_wasm_wrapper.js`),
    asData(`${DRACO}/gltf/draco_decoder.wasm`),
  ],
  'pdfjs-dist': ['LICENSE', 'build/pdf.min.js', 'build/pdf.worker.min.js'],
};

const asComment = (text) => `<!--\n${text}\n-->`;
const AS_HTML = {
  '': asComment,
  '.txt': asComment,
  '.md': asComment,
  '.css': (text) => `<style>${text}</style>`,
  '.js': (text) => `<script>${text.replace(/<\/script/gi, '<\\/script')}</script>`,
};

/** Writes assets/pages/NAME.html for each library: a piece of HTML to put into a page's head. */
function writePageLibraries() {
  const root = dirname(require.resolve('../package.json'));
  const folder = join(root, 'assets/pages');
  mkdirSync(folder, { recursive: true });
  for (const [name, files] of Object.entries(LIBRARIES)) {
    const parts = files.map((entry) => {
      const { file, isData } = typeof entry === 'string' ? { file: entry } : entry;
      const content = readFileSync(join(root, 'node_modules', name, file));
      return isData
        ? `<script type="data" id="${basename(file)}">${content.toString('base64')}</script>`
        : AS_HTML[extname(file)](content.toString('utf8'));
    });
    write(join(folder, `${basename(name)}.html`), parts.join('\n'));
  }
}

/** Writes a file only if its content has changed, since another build may be reading it. */
function write(file, text) {
  if (!existsSync(file) || readFileSync(file, 'utf8') !== text) writeFileSync(file, text);
}

module.exports = { writePageLibraries };
