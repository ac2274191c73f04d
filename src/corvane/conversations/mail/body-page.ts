import { randomId } from '@/core/device/random-id';

import { LAY_OUT } from './body-layout';

/**
 * Elements stripped from a mail: scripts, embedded pages, form fields, SVG and MathML (whose links
 * work differently), and anything that could redirect the reader.
 */
const REFUSED =
  'script,template,meta,base,link,iframe,frame,frameset,object,embed,applet,portal,fencedframe,' +
  'svg,math,input,textarea,select,audio,video';

/** A function for the page's script that returns the sanitised `body` element of a mail. */
const TAKE_APART = `(html) => {
  // In this detached document, images don't load and scripts don't run.
  const root = document.implementation.createHTMLDocument().documentElement;
  root.innerHTML = html;
  for (const refused of root.querySelectorAll('${REFUSED}')) refused.remove();
  for (const form of root.querySelectorAll('form')) form.replaceWith(...form.childNodes);
  const allowed = { href: /^(https?:|mailto:|tel:|#)/i, src: /^(https?:|data:image\\/|\\/\\/)/i };
  for (const element of root.querySelectorAll('*')) {
    for (const { name, value } of [...element.attributes]) {
      const isRefused = Object.hasOwn(allowed, name)
        ? !allowed[name].test(value.trim())
        : /^on/i.test(name);
      if (isRefused) element.removeAttribute(name);
    }
  }
  const body = root.querySelector('body');
  body?.prepend(...root.querySelectorAll('head style'));
  return body;
}`;

/**
 * A page that shows a mail and reports its height. The mail is untrusted: it is passed in as data
 * and sanitised before it is shown, and only the page's own script runs.
 */
export function emailBodyPage(html: string): string {
  const nonce = randomId();
  return `<!doctype html>
<html>
<head>
<meta charset="utf-8">
<meta http-equiv="Content-Security-Policy" content="default-src 'none'; script-src 'nonce-${nonce}'; style-src 'unsafe-inline'; img-src http: https: data:; font-src data:; form-action 'none'; base-uri 'none'">
<meta name="referrer" content="no-referrer">
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>
  * { box-sizing: border-box; max-width: 100%; }
  html, body { height: auto !important; min-height: 0 !important; margin: 0 !important; }
  body { padding: 12px !important; background: #0A0A0A; color: #F2F2F2; font: 15px/1.6 system-ui, sans-serif; overflow-wrap: break-word; }
  a { color: #9CC2FF; }
  img { max-width: 100%; height: auto; }
  table { max-width: 100%; border-collapse: collapse; }
  blockquote { margin: 12px 0; padding: 4px 12px; border-left: 3px solid rgba(255,255,255,.2); color: #B5B5B5; }
  pre { white-space: pre-wrap; }
  main { overflow: auto hidden; }
</style>
</head>
<body>
<script nonce="${nonce}">{
  // Read document.body before the mail is inserted, since an element named "body" could replace it.
  const { body, documentElement: page } = document;
  const mail = (${TAKE_APART})(${JSON.stringify(html).replace(/</g, '\\u003c')});
  const content = document.createElement('main');
  if (mail) {
    for (const name of ['style', 'class', 'dir', 'lang']) {
      if (mail.hasAttribute(name)) body.setAttribute(name, mail.getAttribute(name));
    }
    if (!body.style.backgroundColor) body.style.backgroundColor = mail.bgColor;
    content.append(...mail.childNodes);
  }
  body.append(content);
  const { makeReadable, fit } = ${LAY_OUT};
  makeReadable(body);
  const tell = () => {
    fit(content);
    ReactNativeWebView.postMessage(String(Math.max(body.scrollHeight, page.offsetHeight)));
  };
  addEventListener('load', tell);
  for (const delay of [300, 1000]) setTimeout(tell, delay);
}</script>
</body>
</html>`;
}
