import { readFileSync } from 'node:fs';

import type { Api } from '../types';

/**
 * A small page in place of the firm's design tool. The app takes it from 127.0.0.1 when it runs on
 * localhost: the same server, but for a browser another origin, as the real tool is.
 */
export function designToolPage(app: Api) {
  app.get('/frame-session', (c) => c.html(readFileSync('server/design-tool/page.html', 'utf8')));
}
