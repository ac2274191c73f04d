/**
 * Pairs of modules with a version for the phone, `name.ts`, and one for the browser, `name.web.ts`.
 * Other code is type-checked against the phone's version only. This list makes the compiler check
 * that the browser's version has the same exports. Lint reports pairs that are missing here.
 */
type Twins<Phone, Browser extends Phone> = [Phone, Browser];

// prettier-ignore
export type Pairs = [
  Twins<typeof import('./community/feed/facebook-share'), typeof import('./community/feed/facebook-share.web')>,
  Twins<typeof import('./core/device/authorised-image'), typeof import('./core/device/authorised-image.web')>,
  Twins<typeof import('./core/device/cache-files'), typeof import('./core/device/cache-files.web')>,
  Twins<typeof import('./core/device/covered-screen'), typeof import('./core/device/covered-screen.web')>,
  Twins<typeof import('./core/device/file-part'), typeof import('./core/device/file-part.web')>,
  Twins<typeof import('./core/device/fitted-text'), typeof import('./core/device/fitted-text.web')>,
  Twins<typeof import('./core/device/fresh-start'), typeof import('./core/device/fresh-start.web')>,
  Twins<typeof import('./core/device/keyboard'), typeof import('./core/device/keyboard.web')>,
  Twins<typeof import('./core/device/links'), typeof import('./core/device/links.web')>,
  Twins<typeof import('./core/device/mail'), typeof import('./core/device/mail.web')>,
  Twins<typeof import('./core/device/map-app'), typeof import('./core/device/map-app.web')>,
  Twins<typeof import('./core/device/page-library'), typeof import('./core/device/page-library.web')>,
  Twins<typeof import('./core/device/page-view'), typeof import('./core/device/page-view.web')>,
  Twins<typeof import('./core/device/push'), typeof import('./core/device/push.web')>,
  Twins<typeof import('./core/device/refresh-control'), typeof import('./core/device/refresh-control.web')>,
  Twins<typeof import('./core/device/secure-store'), typeof import('./core/device/secure-store.web')>,
  Twins<typeof import('./core/device/share'), typeof import('./core/device/share.web')>,
  Twins<typeof import('./core/device/slide-up'), typeof import('./core/device/slide-up.web')>,
  Twins<typeof import('./core/device/steps-back'), typeof import('./core/device/steps-back.web')>,
  Twins<typeof import('./core/device/text-fonts'), typeof import('./core/device/text-fonts.web')>,
  Twins<typeof import('./core/device/tiled-picture'), typeof import('./core/device/tiled-picture.web')>,
  Twins<typeof import('./core/device/use-back-action'), typeof import('./core/device/use-back-action.web')>,
  Twins<typeof import('./core/device/use-hovered'), typeof import('./core/device/use-hovered.web')>,
  Twins<typeof import('./core/device/web-page'), typeof import('./core/device/web-page.web')>,
  Twins<typeof import('./core/session/facebook-sdk'), typeof import('./core/session/facebook-sdk.web')>,
  Twins<typeof import('./corvane/live/phone/voice-sdk'), typeof import('./corvane/live/phone/voice-sdk.web')>,
  Twins<typeof import('./corvane/kit/drag/keep-touch'), typeof import('./corvane/kit/drag/keep-touch.web')>,
  Twins<typeof import('./corvane/kit/messaging/voice/open-recorder'), typeof import('./corvane/kit/messaging/voice/open-recorder.web')>,
  Twins<typeof import('./corvane/kit/messaging/voice/webrtc'), typeof import('./corvane/kit/messaging/voice/webrtc.web')>,
  Twins<typeof import('./workshop/design-tool/design-tool-screen'), typeof import('./workshop/design-tool/design-tool-screen.web')>,
];
