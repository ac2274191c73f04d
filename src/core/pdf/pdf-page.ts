/**
 * Builds an HTML page that draws all pages of a PDF below each other. After each one it sends its
 * height in CSS pixels to the app, or "error" if a page can't be drawn. Returns null unless `text`
 * is base64, so that no other content gets into the page.
 *
 * The PDF itself is untrusted. This version of PDF.js could run code hidden in a font, which
 * `isEvalSupported` and the content security policy prevent. The policy also blocks network access.
 */
export function pdfPage(library: string, text: string, zooms: boolean): string | null {
  const base64 = text.replace(/[\r\n]/g, '');
  if (!/^[A-Za-z0-9+/]+={0,2}$/.test(base64)) return null;
  return `<!doctype html>
<html>
<head>
<meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="default-src 'none'; script-src 'unsafe-inline'; style-src 'unsafe-inline'; img-src data: blob:; font-src data: blob:">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=${zooms ? 5 : 1}">
${library}
<style>
  body { margin: 0; }
  canvas { display: block; width: 100%; margin-bottom: 8px; background: #fff; }
  p { margin: 0; padding: 24px; color: #888; font: 14px/1.4 sans-serif; text-align: center; }
</style>
</head>
<body>
<main></main>
<script>
  const say = (text) => window.ReactNativeWebView?.postMessage(text);
  const sayHeight = () => say(String(document.documentElement.scrollHeight));
  const main = document.querySelector('main');

  async function open() {
    const data = Uint8Array.from(atob('${base64}'), (c) => c.charCodeAt(0));
    return pdfjsLib.getDocument({ data, isEvalSupported: false }).promise;
  }
  async function draw(pdf) {
    for (let number = 1; number <= pdf.numPages; number++) {
      const page = await pdf.getPage(number);
      // Draw at twice the size, so that the page is sharp on dense screens.
      const viewport = page.getViewport({ scale: 2 });
      const canvas = document.createElement('canvas');
      canvas.width = viewport.width;
      canvas.height = viewport.height;
      canvas.setAttribute('role', 'img');
      canvas.setAttribute('aria-label', number + ' / ' + pdf.numPages);
      main.append(canvas);
      await page.render({ canvasContext: canvas.getContext('2d'), viewport }).promise;
      sayHeight();
    }
    sayHeight();
  }
  open().then(
    (pdf) => draw(pdf).catch(() => say('error')),
    (error) => {
      const text = document.createElement('p');
      text.textContent = error.message;
      main.replaceChildren(text);
      say('error');
    },
  );
</script>
</body>
</html>`;
}
