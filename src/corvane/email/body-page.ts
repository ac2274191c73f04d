import { randomId } from '@/core/device/random-id';

/** What a mail may not have: code, other pages, and ways to take the reader elsewhere. */
const REFUSED = 'script,meta,base,link,iframe,frame,frameset,object,embed,applet,portal';

/**
 * A page that shows a mail and tells how high it is. The mail is a stranger's: it enters as data, is
 * taken apart before any of it is shown, and no code runs but the page's own.
 */
export function emailBodyPage(html: string): string {
  const nonce = randomId();
  return `<!doctype html>
<html>
<head>
<meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="default-src 'none'; script-src 'nonce-${nonce}'; style-src 'unsafe-inline'; img-src http: https: data:; font-src https: data:; form-action 'none'; base-uri 'none'">
<meta name="referrer" content="no-referrer">
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>
  * { box-sizing: border-box; max-width: 100%; }
  body { margin: 0; padding: 12px; background: #0A0A0A; color: #F2F2F2; font: 15px/1.6 system-ui, sans-serif; overflow-wrap: anywhere; }
  a { color: #9CC2FF; }
  img { max-width: 100%; height: auto; }
  table { max-width: 100%; border-collapse: collapse; }
  blockquote { margin: 12px 0; padding: 4px 12px; border-left: 3px solid rgba(255,255,255,.2); color: #B5B5B5; }
  pre { white-space: pre-wrap; }
</style>
</head>
<body>
<script nonce="${nonce}">
  const mail = new DOMParser().parseFromString(${JSON.stringify(html).replace(/</g, '\\u003c')}, 'text/html');
  for (const refused of mail.querySelectorAll('${REFUSED}')) refused.remove();
  document.body.append(...mail.head.querySelectorAll('style'), ...mail.body.childNodes);
  const tell = () => window.ReactNativeWebView?.postMessage(
    String(Math.max(document.body.scrollHeight, document.documentElement.scrollHeight)),
  );
  addEventListener('load', tell);
  for (const delay of [300, 1000]) setTimeout(tell, delay);
</script>
</body>
</html>`;
}
