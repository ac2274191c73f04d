/*
 * The page and the app sign in by a handshake: the page posts `frame-ready`, `hear` reads the
 * session, and a script injected into the page hands it over. The model takes a separate path that
 * starts when the page has loaded, so neither waits for the other. `failed` swaps the web view for
 * the error page, and `loading` lays a spinner over it.
 */
import { useRouter } from 'expo-router';
import { useRef, useState } from 'react';
import { ActivityIndicator, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { WebView, type WebViewMessageEvent } from 'react-native-webview';

import { useRouteTexts } from '@/core/navigation/route-params';
import { useTallerPropio } from '@/core/spaces/own-workshop';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

import { modelScript } from './model';
import { isOfTheTool, MOLDARA_SESSION_URL } from './origin';
import { frameSessionScript, messageType, readSession } from './session';
import { ToolFailure } from './tool-failure';

/**
 * Shows the firm's design tool in a web view and signs the user in to it. The route's parameter
 * `modelo` is the URL of a 3D model to open.
 */
export function Crear3D() {
  const { C, st } = useThemeStyles(styles);
  const router = useRouter();
  const { top } = useSafeAreaInsets();
  const { modelo } = useRouteTexts();
  // With a `staleTime` of 0, cached workshop data counts as stale, so mounting this screen fetches
  // it again.
  const { isFetching, isFetchedAfterMount } = useTallerPropio({ staleTime: 0 });
  const page = useRef<WebView>(null);
  const [loading, setLoading] = useState(true);
  const [failed, setFailed] = useState(false);

  // Reached by a load error, an HTTP error of the session URL itself, a lost render process or a
  // missing session. An HTTP error of another URL, such as an image in the page, doesn't end here.
  const fail = () => {
    setFailed(true);
    setLoading(false);
  };

  const hear = async ({ nativeEvent }: WebViewMessageEvent) => {
    // `about:blank` may load in the web view, but its messages are dropped here.
    if (!isOfTheTool(nativeEvent.url)) return;
    const type = messageType(nativeEvent.data);
    if (type === 'frame-exit') router.dismissTo('/taller/disenos');
    if (type !== 'frame-ready') return;
    const session = await readSession();
    if (!session) return fail();
    // The view may be gone by now, because reading the session takes time. The script checks the
    // page's origin once more before it hands over the token.
    page.current?.injectJavaScript(frameSessionScript(session.token, session.workstationId));
  };

  const bringModel = async () => {
    if (!modelo) return;
    try {
      page.current?.injectJavaScript(await modelScript(modelo));
    } catch {
      // If the 3D model can't be loaded, the design tool opens without it.
    }
  };

  if (failed) {
    return (
      <ToolFailure
        title="Moldara no está disponible"
        text="No se pudo conectar con el editor. Revisa tu conexión y vuelve a intentarlo."
        onRetry={() => {
          // Clearing `failed` mounts a new web view, which loads the session URL from the start
          // and goes through the handshake again. `loading` must be true again for its spinner.
          setFailed(false);
          setLoading(true);
        }}
      />
    );
  }
  // Holds back the web view during the first fetch only. Later fetches must not unmount it, or the
  // open page would be lost.
  if (isFetching && !isFetchedAfterMount) {
    return (
      <View style={[st.screen, st.waiting]}>
        <ActivityIndicator size="large" color={C.accent} />
      </View>
    );
  }
  return (
    <View style={[st.screen, { paddingTop: top }]}>
      <WebView
        ref={page}
        source={{ uri: MOLDARA_SESSION_URL }}
        // The web view would open URLs outside this list in the phone's browser. Instead,
        // `onShouldStartLoadWithRequest` decides which URLs may load.
        originWhitelist={['*']}
        onShouldStartLoadWithRequest={({ url }) => url === 'about:blank' || isOfTheTool(url)}
        onMessage={(event) => void hear(event)}
        onLoad={() => {
          setLoading(false);
          // Runs again after a retry, so the new page gets the model too.
          void bringModel();
        }}
        onError={fail}
        onHttpError={({ nativeEvent }) => nativeEvent.url === MOLDARA_SESSION_URL && fail()}
        onRenderProcessGone={fail}
        javaScriptEnabled
        domStorageEnabled
        setSupportMultipleWindows={false}
        javaScriptCanOpenWindowsAutomatically={false}
        allowFileAccess={false}
        scrollEnabled={false}
        bounces={false}
        overScrollMode="never"
        style={st.page}
      />
      {loading && (
        <ActivityIndicator size="large" color={C.accent} style={[st.spinner, { top: top + 120 }]} />
      )}
    </View>
  );
}

/**
 * The spinner is taken out of the layout so that it lies over the page. With a top inset of 47 it
 * starts 167 from the top edge.
 */
const styles = (C: Tema) =>
  ({
    screen: { flex: 1, backgroundColor: C.bg },
    waiting: { justifyContent: 'center' },
    page: { flex: 1, backgroundColor: C.bg },
    spinner: { position: 'absolute', alignSelf: 'center' },
  }) as const;
