import { readFileSync } from 'node:fs';

import type { Api } from '../types';

/**
 * A simple page in place of the firm's web-based design tool. When the app runs on localhost, it
 * loads this page from 127.0.0.1: to the browser that is another origin, as with the real tool.
 */
export function designToolPage(app: Api) {
  app.get('/frame-session', (c) => c.html(readFileSync('server/design-tool/page.html', 'utf8')));
}
