import { asScript } from '@/core/device/page-rules';

import { shippedDecoders } from './model-decoders';

/** A "model" is a 3D model that the user can rotate and zoom. A "turningModel" only rotates by itself. */
export type MediaKind = 'video' | 'model' | 'turningModel';

type Page = { library: string; styles: string; content: string };

/** An HTML page filled by a video or the like. Its security policy blocks scripts from other addresses. */
export const mediaFrame = ({ library, styles, content }: Page): string => `<!doctype html>
<html>
<head>
<meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="default-src 'none'; script-src 'unsafe-inline' 'wasm-unsafe-eval' blob:; worker-src blob:; style-src 'unsafe-inline'; img-src * data: blob:; media-src *; connect-src * data: blob:">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1">
${library}
<style>
  html, body { height: 100%; margin: 0; background: #000; }
  video, model-viewer { display: block; width: 100%; height: 100%; }
  ${styles}
</style>
</head>
<body>
${content}
</body>
</html>`;

/**
 * A page that plays a video or shows a 3D model. It posts "shown" once there is something to see,
 * and "error" if loading fails. The URL is embedded as data, never as code.
 */
export function mediaPage(kind: MediaKind, address: string, library = ''): string {
  const { element, attributes, shownAt } = ELEMENTS[kind];
  const content = `
<script>
  const say = (text) => window.ReactNativeWebView?.postMessage(text);
  ${kind === 'video' ? '' : shippedDecoders}
  const viewer = document.createElement('${element}');
  for (const [name, value] of Object.entries(${JSON.stringify(attributes)})) {
    viewer.setAttribute(name, value);
  }
  viewer.setAttribute('touch-action', 'pan-y');
  viewer.addEventListener('${shownAt}', () => say('shown'));
  viewer.addEventListener('error', () => say('error'));
  viewer.src = ${asScript(address)};
  document.body.append(viewer);
</script>`;
  return mediaFrame({ library, styles: '', content });
}

type Element = { element: string; attributes: Record<string, string>; shownAt: string };

const ELEMENTS: Record<MediaKind, Element> = {
  video: {
    element: 'video',
    attributes: { controls: '', autoplay: '', playsinline: '' },
    shownAt: 'loadedmetadata',
  },
  model: {
    element: 'model-viewer',
    attributes: { 'camera-controls': '', 'auto-rotate': '' },
    shownAt: 'load',
  },
  turningModel: {
    element: 'model-viewer',
    attributes: {
      'auto-rotate': '',
      'auto-rotate-delay': '0',
      'rotation-per-second': '24deg',
      'interaction-prompt': 'none',
      'disable-zoom': '',
    },
    shownAt: 'load',
  },
};
