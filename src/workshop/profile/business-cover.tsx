/*
 * Draws the top of the business profile from the business query and lets the user change it in
 * place. The cover comes first, with its upload veil and the optional menu over it; the sheet with
 * logo, name, description and place follows and overlaps the cover's lower edge. The menu entries
 * and the logo button start the same `change` call, and the `uploading` value that comes back
 * decides which picture shows a spinner. Until the data arrives, each missing part has a fallback
 * text or icon, or is left out.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import { useRouter } from 'expo-router';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';

import { showAlert } from '@/core/device/dialogs';
import { shareText } from '@/core/device/share';
import { usePreferencias } from '@/core/preferences/use-preferences';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import { MenuPortada } from '@/core/ui/cover-menu';
import { imageUrl } from '@/core/ui/image-url';
import { RetryText } from '@/core/ui/retry-text';
import { useBusiness } from '@/workshop/business/business';
import { usePictures } from '@/workshop/business/use-pictures';

import { businessText, placeOf } from './business-text';

/**
 * The header of the business profile: cover, logo, name and place. With `acciones`, it has a menu
 * to edit and share the profile.
 */
export function PortadaNegocio({ acciones = false }: { acciones?: boolean }) {
  const { C, st } = useThemeStyles(styles);
  const router = useRouter();
  const { t } = usePreferencias();
  const { data: business, isError, refetch } = useBusiness();
  // `uploading` holds 'logo' or 'portada' while that picture is being changed, and is undefined
  // otherwise.
  const { uploading, change } = usePictures();
  // The empty object lets the fields be read before the business has loaded: they are all
  // undefined then, and the fallbacks below apply.
  const { nombre, descripcion, ciudad, estado, pais } = business ?? {};
  const cover = imageUrl(business?.portada_url);
  const logo = imageUrl(business?.logo_url);
  // One flag locks both the menu and the logo button, so a cover upload also blocks a new logo. A
  // failed query locks them too, even if earlier data is still on display; the retry text at the
  // bottom stays usable.
  const disabled = !!uploading || !business || isError;

  // Without a loaded business there is nothing to share, so the call ends quietly. A failure is
  // caught here because the menu discards the promise and nobody else would report it.
  const share = async () => {
    if (!business) return;
    try {
      await shareText(businessText(business), nombre ?? '');
    } catch {
      showAlert(t('No se pudo compartir', 'Could not share'));
    }
  };

  // The list is built on each render, whether or not the menu is shown, so that its texts and
  // handlers match the current language and business. `void` marks the promises as deliberately
  // not awaited.
  const options = [
    {
      texto: t('Editar perfil', 'Edit profile'),
      onPress: () => router.push('/taller/configuracion'),
    },
    { texto: t('Editar logo', 'Edit logo'), onPress: () => void change('logo') },
    { texto: t('Editar portada', 'Edit cover'), onPress: () => void change('portada') },
    {
      texto: t('Diseño de cotizaciones', 'Edit invoice design'),
      onPress: () => router.push('/taller/documentos'),
    },
    { texto: t('Compartir mi negocio', 'Share my business'), onPress: () => void share() },
  ];

  // Order matters here: later siblings are drawn on top, so the veil covers the picture, the menu
  // stays above the veil, and the sheet covers the bottom of the cover. The place needs a city:
  // with only a state or country known, the row is left out. The name is shown trimmed, while the
  // description is only tested for blanks and shown as typed.
  return (
    <>
      <View style={st.cover}>
        {cover ? (
          <Image source={cover} contentFit="cover" style={StyleSheet.absoluteFill} />
        ) : (
          <AppText kind="muted" style={st.invitation}>
            {t('Agrega una portada para tu negocio', 'Add a cover for your business')}
          </AppText>
        )}
        {uploading === 'portada' && (
          <View style={st.veil}>
            <ActivityIndicator size="large" color="#FFFFFF" />
          </View>
        )}
        {acciones && (
          <MenuPortada
            etiqueta={t('Opciones del negocio', 'Business options')}
            opciones={options}
            disabled={disabled}
            sobreFoto={!!cover}
          />
        )}
      </View>
      <View style={st.sheet}>
        <View style={st.identity}>
          <Pressable
            role="button"
            aria-label={t('Cambiar logotipo', 'Change business logo')}
            aria-busy={uploading === 'logo'}
            disabled={disabled}
            style={({ pressed }) => [st.ring, pressed && st.pressed]}
            onPress={() => void change('logo')}
          >
            <View style={st.logo}>
              {logo ? (
                <Image source={logo} contentFit="contain" style={StyleSheet.absoluteFill} />
              ) : (
                <Ionicons name="business-outline" size={38} color={C.accent} />
              )}
            </View>
            {uploading === 'logo' && (
              <View style={st.spinner}>
                <ActivityIndicator size={16} color={C.accent} />
              </View>
            )}
          </Pressable>
          <View style={st.names}>
            <AppText kind="title">{nombre?.trim() || t('Tu negocio', 'Your business')}</AppText>
            <AppText kind="detail">
              {t('Tapicería · Mi negocio', 'Upholstery · My business')}
            </AppText>
          </View>
        </View>
        {!!descripcion?.trim() && <AppText>{descripcion}</AppText>}
        {!!ciudad?.trim() && (
          <View style={st.place}>
            <Ionicons name="location-outline" size={18} color={C.muted} aria-hidden />
            <AppText kind="muted" style={st.placeText}>
              {placeOf(ciudad, estado, pais)}
            </AppText>
          </View>
        )}
        {isError && (
          <RetryText
            text={t('No se pudo cargar. Reintentar', 'Could not load. Retry')}
            onRetry={refetch}
          />
        )}
      </View>
    </>
  );
}

/**
 * Several sizes depend on each other. The sheet's top margin of -16 hides the last 16 points of
 * the cover, and the invitation's bottom padding of 16 keeps its text centred in the 148 points
 * that remain visible. The logo is 90 wide with a radius of 45; 4 points of ring on each side make
 * 98, hence the ring's radius of 49. Change these together, or the circles and the centring are
 * lost.
 */
const styles = (C: Tema) =>
  ({
    cover: { height: 164, alignItems: 'center', justifyContent: 'center', backgroundColor: C.card },
    invitation: { paddingHorizontal: 56, paddingBottom: 16, textAlign: 'center' },
    veil: {
      ...StyleSheet.absoluteFill,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: 'rgba(0, 0, 0, 0.45)',
    },
    sheet: {
      gap: 12,
      marginTop: -16,
      paddingHorizontal: 16,
      paddingTop: 12,
      borderTopLeftRadius: 20,
      borderTopRightRadius: 20,
      backgroundColor: C.bg,
    },
    identity: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    // The ring sets the logo off from the cover.
    ring: { marginTop: -36, padding: 4, borderRadius: 49, backgroundColor: C.bg },
    pressed: { opacity: 0.8 },
    logo: {
      width: 90,
      height: 90,
      overflow: 'hidden',
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 45,
      backgroundColor: C.card,
    },
    spinner: {
      position: 'absolute',
      right: 0,
      bottom: 0,
      padding: 6,
      borderRadius: 99,
      backgroundColor: C.bg,
    },
    names: { flex: 1, gap: 2 },
    place: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    placeText: { flexShrink: 1 },
  }) as const;
