import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useLocalSearchParams } from 'expo-router';
import { useRef, useState } from 'react';
import { ActivityIndicator, Pressable, Text, TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';
import { usePreferencias } from '@/core/preferences/use-preferences';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { RetryText } from '@/core/ui/retry-text';
import { Vacio } from '@/core/ui/states';
import { PantallaTaller } from '@/core/ui/titled-screen';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

import { nombreDeZona, zonaCoincide, zonasHorarias } from './time-zones';

type Opcion = { valor: string; texto: string };

const IDIOMAS: Opcion[] = [
  { valor: 'es', texto: 'Español' },
  { valor: 'en', texto: 'English' },
];
const ZONAS: Opcion[] = zonasHorarias().map((valor) => ({ valor, texto: nombreDeZona(valor) }));

/** The member's language or, without the parameter for it, their time zone. */
export function PreferenciasCuenta() {
  const { C, st } = useThemeStyles(styles);
  const { bottom } = useSafeAreaInsets();
  const deIdioma = useLocalSearchParams<{ tipo?: string }>().tipo === 'idioma';
  const { preferencias, t, guardar, isPending, isError, refetch } = usePreferencias();
  const [busqueda, setBusqueda] = useState('');
  const [buscando, setBuscando] = useState(false);
  const [mensaje, setMensaje] = useState('');
  const lista = useRef<FlashListRef<Opcion>>(null);
  const { busy: guardando, run } = useOneAtATime();

  const campo = deIdioma ? 'idioma' : 'zona_horaria';
  const opciones = deIdioma ? IDIOMAS : ZONAS.filter(({ valor }) => zonaCoincide(valor, busqueda));
  const ocupado = guardando || isPending;

  const buscar = (texto: string) => {
    setBusqueda(texto);
    lista.current?.scrollToOffset({ offset: 0, animated: false });
  };

  const elegir = (valor: string) =>
    run(async () => {
      setMensaje('');
      const nuevas = { ...preferencias, [campo]: valor };
      const hecho = nuevas.idioma === 'en' ? 'Saved' : 'Guardado';
      try {
        await guardar(nuevas);
        setMensaje(hecho);
      } catch {
        setMensaje(
          t('No se pudo guardar. Inténtalo de nuevo.', 'Could not save. Please try again.'),
        );
      }
    });

  return (
    <PantallaTaller titulo={deIdioma ? t('Idioma', 'Language') : t('Zona horaria', 'Time zone')}>
      <View style={st.head}>
        <Text style={st.help}>
          {deIdioma
            ? t('Elige el idioma de tu cuenta.', 'Choose your account language.')
            : t('Se aplica a las horas de tu agenda.', 'Used for your calendar times.')}
        </Text>
        {!deIdioma && (
          <TextInput
            style={[st.input, buscando && st.focused]}
            onFocus={() => setBuscando(true)}
            onBlur={() => setBuscando(false)}
            value={busqueda}
            onChangeText={buscar}
            placeholder={t('Buscar ciudad o región', 'Search city or region')}
            placeholderTextColor={C.muted}
            aria-label={t('Buscar zona horaria', 'Search time zones')}
            autoCapitalize="none"
            autoCorrect={false}
          />
        )}
        <View style={st.state}>
          <Text style={st.message} accessibilityLiveRegion="polite">
            {mensaje}
          </Text>
          {ocupado && <ActivityIndicator size="small" color={C.accent} />}
        </View>
      </View>
      {isError ? (
        <RetryText
          text={t(
            'No se pudieron cargar las preferencias. Reintentar',
            'Could not load preferences. Retry',
          )}
          onRetry={refetch}
        />
      ) : (
        <View style={st.list} role="radiogroup">
          <FlashList
            ref={lista}
            data={opciones}
            extraData={[preferencias[campo], ocupado]}
            keyExtractor={({ valor }) => valor}
            keyboardShouldPersistTaps="handled"
            keyboardDismissMode={HIDE_KEYBOARD_ON_DRAG}
            // What is found starts at the top, wherever the rows stood before.
            maintainVisibleContentPosition={{ disabled: true }}
            contentContainerStyle={{ paddingHorizontal: 16, paddingBottom: bottom + 16 }}
            ListEmptyComponent={
              <Vacio
                texto={t('Ninguna zona horaria tiene ese nombre.', 'No time zone has that name.')}
              />
            }
            renderItem={({ item }) => (
              <Fila
                opcion={item}
                elegida={item.valor === preferencias[campo]}
                disabled={ocupado}
                onElegir={elegir}
              />
            )}
          />
        </View>
      )}
    </PantallaTaller>
  );
}

type FilaProps = {
  opcion: Opcion;
  elegida: boolean;
  disabled: boolean;
  onElegir: (valor: string) => void;
};

function Fila({ opcion, elegida, disabled, onElegir }: FilaProps) {
  const { st } = useThemeStyles(styles);
  return (
    <Pressable
      role="radio"
      aria-label={opcion.texto}
      aria-checked={elegida}
      disabled={disabled}
      onPress={() => onElegir(opcion.valor)}
      style={({ pressed }) => [st.option, elegida && st.chosen, pressed && st.pressed]}
    >
      <Text style={st.optionText}>{opcion.texto}</Text>
      {elegida && <Text style={st.check}>✓</Text>}
    </Pressable>
  );
}

const styles = (C: Tema) =>
  ({
    head: { gap: 12, paddingHorizontal: 16, paddingTop: 4 },
    help: { fontSize: 15, lineHeight: 21, color: C.muted },
    input: {
      minHeight: 48,
      paddingHorizontal: 14,
      borderRadius: 12,
      borderWidth: 1,
      borderColor: C.border,
      // The border shows the focus.
      outlineStyle: 'solid',
      outlineWidth: 0,
      backgroundColor: C.card,
      color: C.text,
      fontSize: 16,
    },
    focused: { borderColor: C.accent },
    // It keeps its height, so that the rows stay where they are under the finger.
    state: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      height: 32,
      marginTop: -8,
    },
    message: { flexShrink: 1, fontSize: 14, fontWeight: '600', color: C.text },
    list: { flex: 1 },
    option: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: 52,
      marginBottom: 8,
      paddingHorizontal: 16,
      borderRadius: 12,
      borderWidth: 1,
      borderColor: C.border,
      backgroundColor: C.card,
    },
    chosen: { borderColor: C.accent },
    pressed: { backgroundColor: C.accentSoft },
    optionText: { flex: 1, fontSize: 16, color: C.text },
    check: { fontSize: 18, fontWeight: '700', color: C.accent },
  }) as const;
