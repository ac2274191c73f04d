/*
 * Supplies the shell for standalone pages: a complete HTML document with its styles inline, and
 * the headers to send with it. `webPage` only builds markup, so whoever answers the request has to
 * set `PAGE_HEADERS`. The two depend on each other: the policy admits inline styles, images from
 * the same origin and forms that post to it, but blocks scripts, web fonts and external
 * stylesheets. Styles mostly address plain elements such as `ul` and `section`, so content gets
 * its look from the tags it uses, plus the classes `total`, `notes` and `quiet`.
 */
import { html } from 'hono/html';

/**
 * What Hono's `html` tag returns: markup, or a promise of it if a value in the template is
 * asynchronous. The tag escapes plain strings but inserts finished markup unchanged. Content must
 * therefore be built with the tag too, or its HTML would show up as text.
 */
export type Html = ReturnType<typeof html>;

/**
 * Response headers for a page without scripts, which can't be framed and never leaks its URL as a
 * referrer.
 */
export const PAGE_HEADERS = {
  'content-security-policy':
    "default-src 'none'; img-src 'self'; style-src 'unsafe-inline'; form-action 'self'; frame-ancestors 'none'; base-uri 'none'",
  'referrer-policy': 'no-referrer',
  'cache-control': 'no-store',
};

/** An HTML page that people open in a browser, outside the app. */
export const webPage = (title: string, colour: string, content: Html, lang = 'es') =>
  html`<!doctype html>
    <html lang="${lang}">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <meta name="robots" content="noindex" />
        <title>${title}</title>
        <style>
          body {
            margin: 0;
            padding: 24px 16px;
            background: #f2f3f4;
            color: #20252b;
            font:
              16px/1.5 system-ui,
              sans-serif;
            overflow-wrap: anywhere;
          }
          main {
            max-width: 560px;
            margin: auto;
            padding: 24px;
            border-top: 5px solid ${colour};
            border-radius: 6px;
            background: #fff;
          }
          header {
            display: flex;
            align-items: center;
            gap: 12px;
            margin-bottom: 24px;
          }
          img {
            width: 48px;
            height: 48px;
            border-radius: 8px;
            object-fit: cover;
          }
          p,
          h1,
          h2 {
            margin: 0 0 8px;
          }
          h1 {
            font-size: 25px;
            line-height: 1.25;
          }
          h2 {
            font-size: 19px;
          }
          ul {
            margin: 20px 0;
            padding: 0;
            list-style: none;
          }
          li {
            display: flex;
            justify-content: space-between;
            gap: 16px;
            padding: 12px 0;
            border-bottom: 1px solid #e3e6e9;
          }
          li span:last-child {
            white-space: nowrap;
          }
          small {
            display: block;
            color: #5c646c;
          }
          .total {
            border: 0;
            font-size: 20px;
            font-weight: 700;
          }
          .notes {
            color: #5c646c;
            white-space: pre-line;
          }
          section {
            margin-top: 24px;
            padding: 16px;
            border-radius: 6px;
            background: #f2f3f4;
          }
          button {
            width: 100%;
            min-height: 48px;
            margin-top: 8px;
            border: 1px solid #20252b;
            border-radius: 6px;
            background: #20252b;
            color: #fff;
            font: inherit;
            font-weight: 600;
            cursor: pointer;
          }
          .quiet {
            background: none;
            color: #20252b;
          }
        </style>
      </head>
      <body>
        <main>${content}</main>
      </body>
    </html>`;
