/*
 * Opens mails in the app and checks what their HTML can do from within the message frame. The
 * first test gives each body in the table to a letter of its own, opens it and inspects the frame,
 * the page around it and what code in the frame can reach. The second taps links and a form
 * button, of which only the link to an outside address may open a page. In both tests a letter
 * gets its body before the app opens it.
 */
import { arriveAt } from './app';
import { expect, test } from './test';

/**
 * Leaves three different traces: a flag on the frame's window, a request and a navigation of the
 * whole page. It has only single quotes inside, so it fits into double-quoted attributes.
 */
const RUN = `window.ran = true; fetch('TRAP'); top.location = 'TRAP'`;
/**
 * `data:,` is no image, so loading it fails and `onerror` fires without any request.
 */
const IMAGE = `<img src="data:," onerror="${RUN}">`;

/**
 * Bodies of malicious mails. Each tries to run a script or to request `TRAP`, a URL that the server
 * doesn't know.
 */
const HOSTILE = {
  scripts: `<body onload="${RUN}"><script>${RUN}</script>${IMAGE}<details open ontoggle="${RUN}">x</details>
    <svg onload="${RUN}"><script>${RUN}</script></svg><input autofocus onfocus="${RUN}">
    <video src="TRAP" onerror="${RUN}"></video><marquee onstart="${RUN}">x</marquee>`,
  'the end of a script': `</script><script>${RUN}</script><!--<script>"</script>${IMAGE}`,
  'what is read anew': `<noscript><p title="</noscript>${IMAGE}"></noscript>
    <math><mtext><table><mglyph><style><!--</style>${IMAGE}</math><template>${IMAGE}</template>`,
  'pages within': `<p>Hello</p><iframe src="TRAP"></iframe><iframe srcdoc="<script>${RUN}</script>"></iframe>
    <object data="TRAP"></object><embed src="TRAP"><portal src="TRAP"></portal>`,
  'other addresses': `<meta http-equiv="refresh" content="0;url=TRAP"><base href="TRAP/" target="_top">
    <link rel="stylesheet" href="TRAP"><link rel="prefetch" href="TRAP"><img src="relative.png">`,
  'styles that fetch': `<style>@import "TRAP"; @font-face { font-family: far; src: url(TRAP) }
    p { font-family: far }</style><p>x</p><p style="behavior: url(TRAP)">x</p>`,
  'names of the page': `<img name="body"><img name="documentElement"><img name="querySelectorAll">
    <img name="createElement"><form name="implementation"><input name="childNodes"></form>${IMAGE}`,
  'an open comment': `<p>Hello</p><!-- ${IMAGE}`,
  'an open attribute': `<p>Hello</p><img alt="`,
  'an open style': `<p>Hello</p><style>p { color: red }`,
  'an open text field': `<p>Hello</p><textarea>`,
  'a frameset': `<frameset onload="${RUN}"><frame src="TRAP"></frameset><noframes>Hello</noframes>`,
};

test('a hostile mail runs nothing, goes nowhere and reaches nothing of the app', async ({
  openBusiness,
  server,
}) => {
  const { letters } = server.world.gmail;
  const page = await openBusiness('dana@example.com', '/business/email?provider=gmail');
  const windows: string[] = [];
  // Listens on the whole context, so a window opened by any of the mails is recorded, even if it
  // comes late. The list is checked once, after the loop.
  page.context().on('page', (opened) => windows.push(opened.url()));
  const trap = `${server.url}/api/v1/trap`;

  for (const [i, [what, html]] of Object.entries(HOSTILE).entries()) {
    await test.step(what, async () => {
      // The index gives each body its own letter, so the mailbox needs at least as many letters as
      // the table has bodies, which is twelve.
      const letter = letters[i]!;
      letter.body_html = html.replaceAll('TRAP', trap);
      const route = `/business/email/${letter.gmail_id}`;
      await arriveAt(page, route);
      const body = page.locator(`iframe[title="Message"]`).last();
      await expect(body).toBeVisible();
      // A locator can't tell a frame's URL or its child frames, so the checks need the `Frame`
      // object behind the element.
      const frame = (await (await body.elementHandle())!.contentFrame())!;
      await frame.waitForLoadState('load');
      // Handlers, refreshes and requests can still come after the load event. Without this pause
      // the checks could pass before anything had happened.
      await page.waitForTimeout(300);

      // A frame that had followed a refresh or a link would have another URL by now.
      expect(frame.url()).toBe('about:srcdoc');
      expect(frame.childFrames()).toEqual([]);
      expect(new URL(page.url()).pathname).toBe(route);
      // A `srcdoc` frame shares the app's origin unless it is sandboxed without
      // `allow-same-origin`. In that case both `localStorage` and `parent.document` throw, which
      // `reach` turns into 'closed'. A number or a title would mean that the mail can read the
      // app's data.
      const reached = await frame.evaluate(() => {
        const reach = (what: () => unknown) => {
          try {
            return what();
          } catch {
            return 'closed';
          }
        };
        return [
          'ran' in window,
          reach(() => localStorage.length),
          reach(() => parent.document.title),
        ];
      });
      expect(reached).toEqual([false, 'closed', 'closed']);
    });
  }
  expect(windows).toEqual([]);
  // If a mail has requested the trap's URL, the test fails after this, because the server doesn't
  // know it.
});

test('only a tapped link leads out of a mail', async ({ openBusiness, server }) => {
  const letter = server.world.gmail.letters.at(-1)!;
  const away = `${server.url}/nothing.txt`;
  letter.body_html = `
    <form action="${away}"><button>Send</button></form>
    <p><a href="javascript:top.location='${away}'">Script</a></p>
    <p constructor="x" __proto__="x"><a href="/business/settings" target="_top">Inside</a></p>
    <svg width="90" height="30"><a xlink:href="${away}"><text y="20">Drawn</text></a></svg>
    <p><a href="${away}" target="_top">Outside</a></p>`;
  const page = await openBusiness('dana@example.com', `/business/email/${letter.gmail_id}`);
  const mail = page.frameLocator('iframe[title="Message"]');
  // These taps have no check of their own. The page count and the path at the end would show if
  // one of them had led somewhere.
  for (const text of ['Send', 'Script', 'Inside']) await mail.getByText(text).click();
  await expect(mail.getByText('Drawn')).toBeHidden();
  // The wait starts before the tap, since the new page could open before a later wait begins.
  const opened = page.context().waitForEvent('page');
  await mail.getByText('Outside').click();
  await (await opened).waitForURL(away);
  await (await opened).close();
  // With the outside page closed, only the app may be left. Another page would come from one of
  // the earlier taps.
  expect(page.context().pages()).toHaveLength(1);
  expect(new URL(page.url()).pathname).toBe(`/business/email/${letter.gmail_id}`);
});
