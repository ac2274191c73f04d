/*
 * The iframe announces `frame-ready` to the app's window, and the listener posts the session back
 * into it. A missing session sets `error`, which replaces the iframe; clearing it mounts a new
 * iframe that starts over.
 */
import { useRouter } from 'expo-router';
import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';

import { MOLDARA_ORIGIN, MOLDARA_SESSION_URL } from './origin';
import { messageType, readSession } from './session';
import { ToolFailure } from './tool-failure';

/**
 * The browser's version of the design tool screen: an iframe that exchanges messages with the app.
 */
export function Crear3DWeb() {
  const router = useRouter();
  const frame = useRef<HTMLIFrameElement>(null);
  const [error, setError] = useState('');

  const hear = useEffectEvent(async ({ origin, source, data }: MessageEvent) => {
    const tool = frame.current?.contentWindow;
    // Both checks are needed: other windows can post messages here, and this iframe could have
    // moved to another origin. While the error page is shown there is no frame, so messages are
    // ignored.
    if (!tool || source !== tool || origin !== MOLDARA_ORIGIN) return;
    const type = messageType(data);
    if (type === 'frame-exit') router.dismissTo('/taller/disenos');
    if (type !== 'frame-ready') return;
    const session = await readSession();
    // The browser drops the message if the iframe has left this origin in the meantime.
    if (session) frame.current?.contentWindow?.postMessage(session, MOLDARA_ORIGIN);
    else setError('No se pudo verificar tu acceso. Vuelve a abrir Moldara.');
  });
  // The listener is added in the same commit as the iframe, so `frame-ready` can't arrive before
  // it. It also outlives a retry.
  useLayoutEffect(() => {
    const listener = (event: MessageEvent) => void hear(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  if (error) return <ToolFailure text={error} onRetry={() => setError('')} />;
  return (
    <iframe
      ref={frame}
      title="Moldara"
      src={MOLDARA_SESSION_URL}
      allow="clipboard-read; clipboard-write; cross-origin-isolated"
      style={{ width: '100%', height: '100dvh', border: 0 }}
    />
  );
}

export { Crear3DWeb as Crear3D };
