import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { ActivityIndicator, Pressable, Text, useWindowDimensions, View } from 'react-native';

import { usePreferencias } from '@/core/preferences/use-preferences';
import { TextoReintentar } from '@/core/ui/retry-text';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

import { useThemeStyles } from './theme-provider';
import { MuestraTema } from './theme-sample';
import { TEMAS, temaValido, type Tema, type TemaId } from './themes';

const DESCRIPCIONES: [id: TemaId, es: string, en: string][] = [
  ['original', 'Negro y dorado', 'Black and gold'],
  ['original_light', 'Blanco y dorado', 'White and gold'],
  ['noche', 'Azul noche y oro', 'Midnight and gold'],
  ['industrial', 'Grafito y contraste', 'Graphite and contrast'],
  ['claro', 'Blanco y limpio', 'Clean white'],
  ['editorial', 'Papel y tinta', 'Paper and ink'],
];

/**
 * Lets the member choose the look of the whole app, which follows at once. What went wrong stands
 * under the cards: a screen where that may be out of sight can scroll there with `onFallo`.
 */
export function SelectorTema({ onFallo }: { onFallo?: () => void }) {
  const { C, st } = useThemeStyles(styles);
  const { width, fontScale } = useWindowDimensions();
  const { preferencias, t, guardar, isPending, isError, refetch } = usePreferencias();
  const [mensaje, setMensaje] = useState('');
  const { busy: guardando, run } = useOneAtATime();
  const ocupado = guardando || isPending;
  const enUnaColumna = width < 350 || fontScale > 1.3;

  const elegir = (tema: TemaId) =>
    run(async () => {
      setMensaje('');
      try {
        await guardar({ ...preferencias, tema });
        setMensaje(t('Tema guardado', 'Theme saved'));
      } catch {
        setMensaje(
          t('No se pudo guardar. Inténtalo de nuevo.', 'Could not save. Please try again.'),
        );
        onFallo?.();
      }
    });

  return (
    <View style={st.selector}>
      <View style={st.intro}>
        <View style={st.words}>
          <Text style={st.introTitle} role="heading">
            {t('Hazlo tuyo', 'Make it yours')}
          </Text>
          <Text style={st.detail}>
            {t(
              'Colores, letras y formas para toda la app.',
              'Colors, type and shapes for the whole app.',
            )}
          </Text>
        </View>
        {ocupado && <ActivityIndicator size="small" color={C.accent} />}
      </View>
      {isError ? (
        <TextoReintentar
          texto={t('No se pudieron cargar los temas. Reintentar', 'Could not load themes. Retry')}
          onReintentar={refetch}
        />
      ) : (
        <View style={st.cards} role="radiogroup">
          {DESCRIPCIONES.map(([id, es, en]) => (
            <TarjetaTema
              key={id}
              tema={TEMAS[id]}
              descripcion={t(es, en)}
              elegido={id === temaValido(preferencias.tema)}
              disabled={ocupado}
              ancha={enUnaColumna}
              onPress={() => elegir(id)}
            />
          ))}
        </View>
      )}
      <Text style={st.message} accessibilityLiveRegion="polite">
        {mensaje}
      </Text>
    </View>
  );
}

type TarjetaProps = {
  tema: Tema;
  descripcion: string;
  elegido: boolean;
  disabled: boolean;
  ancha: boolean;
  onPress: () => void;
};

function TarjetaTema({ tema, descripcion, elegido, disabled, ancha, onPress }: TarjetaProps) {
  const { C, st } = useThemeStyles(styles);
  return (
    <Pressable
      role="radio"
      aria-label={`${tema.nombre}, ${descripcion}`}
      aria-checked={elegido}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        st.card,
        ancha && st.wide,
        elegido && st.chosen,
        pressed && st.pressed,
      ]}
    >
      <MuestraTema tema={tema} />
      <View style={st.caption}>
        <View style={st.nameLine}>
          <Text style={st.name} numberOfLines={1}>
            {tema.nombre}
          </Text>
          <Ionicons
            name={elegido ? 'checkmark-circle' : 'ellipse-outline'}
            size={20}
            color={elegido ? C.accent : C.muted}
            aria-hidden
          />
        </View>
        <Text style={st.detail}>{descripcion}</Text>
      </View>
    </Pressable>
  );
}

const styles = (C: Tema) =>
  ({
    selector: { gap: 12 },
    intro: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    words: { flex: 1, gap: 2 },
    introTitle: { fontSize: 20, lineHeight: 26, color: C.text },
    detail: { fontSize: 13, lineHeight: 18, color: C.muted },
    cards: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
    card: {
      width: '48%',
      overflow: 'hidden',
      borderWidth: 2,
      borderColor: C.border,
      borderRadius: 14,
      backgroundColor: C.card,
    },
    wide: { width: '100%' },
    chosen: { borderColor: C.accent },
    pressed: { opacity: 0.75 },
    caption: { paddingHorizontal: 12, paddingVertical: 8 },
    nameLine: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    name: { flex: 1, fontSize: 15, lineHeight: 21, fontWeight: '700', color: C.text },
    // Always there, so that a screen reader hears it change.
    message: { minHeight: 20, fontSize: 14, lineHeight: 20, fontWeight: '600', color: C.text },
  }) as const;
