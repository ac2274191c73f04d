/*
 * Shows the map's HTML page and keeps a cover over it until the page reports that the members are
 * on it. Members and position go in as one serialised text through `send`; messages come back
 * through `hear`, which sets `state` or opens a profile. A failure to read the HTML and a failure
 * inside the page lead to the same retry message.
 */
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { ActivityIndicator, useWindowDimensions, View } from 'react-native';

import { openOutside } from '@/community/open-outside';
import type { Coordinates } from '@/core/device/location';
import { PageView } from '@/core/device/page-view';
import { useQuery } from '@/core/query/use-query';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { RetryMessage } from '@/core/ui/states';

import type { MiembroDirectorio } from './api';
import { datosMapa, readMessage, serializarMapa } from './map-page';
import { mapPageQuery } from './queries';

type Props = { items: MiembroDirectorio[]; ubicacion: Coordinates | null };

/**
 * The members on a map. When `items` change, the page isn't reloaded: it gets the new markers and
 * moves to fit them.
 */
export function MapaTapiceros({ items, ubicacion }: Props) {
  const { C, st } = useThemeStyles(styles);
  const router = useRouter();
  // The map's height, in points. It leaves part of the list visible on a small phone, because
  // dragging on the map doesn't scroll the list.
  const height = Math.max(220, Math.min(340, useWindowDimensions().height - 380));
  // Serves as the key of `PageView`: a new number makes React discard the old view and mount a
  // fresh one, which loads the page from the start.
  const [attempt, setAttempt] = useState(0);
  const [state, setState] = useState<'opening' | 'listo' | 'fallo'>('opening');
  const page = useQuery(mapPageQuery);

  const hear = (text: string) => {
    const { tipo, slug } = readMessage(text);
    if (tipo === 'listo' || tipo === 'fallo') setState(tipo);
    // Opens a profile only if its slug is among the current `items`. A message without a slug, or
    // about a member no longer listed, is ignored.
    if (tipo === 'perfil' && slug && items.some((item) => item.slug === slug)) {
      router.push({ pathname: '/tapicero/[slug]', params: { slug } });
    }
  };
  const retry = async () => {
    setState('opening');
    setAttempt((n) => n + 1);
    // The HTML is read again only if reading it failed. Otherwise it is still in `page.data`, and
    // the new key is enough.
    if (page.isError) await page.refetch();
  };

  const failed = state === 'fallo' || page.isError;
  // The cover lies over the page instead of replacing it, because the page has to be mounted to
  // load and to post `listo`, which removes the cover.
  return (
    <View style={[st.map, { height }]}>
      {page.data && (
        <PageView
          key={attempt}
          html={page.data}
          send={serializarMapa(datosMapa(items, ubicacion))}
          onMessage={hear}
          onLink={(address) => void openOutside(address)}
          onFail={() => setState('fallo')}
          scrolls={false}
          keepsDrags
          label="Mapa de tapiceros"
        />
      )}
      {(failed || state === 'opening') && (
        <View style={st.cover}>
          {failed ? (
            <RetryMessage texto="No se pudo cargar el mapa." onRetry={retry} />
          ) : (
            <ActivityIndicator color={C.accent} />
          )}
        </View>
      )}
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    map: {
      overflow: 'hidden',
      borderRadius: 16,
      borderWidth: 1,
      borderColor: C.border,
      backgroundColor: C.card,
    },
    cover: { position: 'absolute', inset: 0, justifyContent: 'center', backgroundColor: C.card },
  }) as const;
