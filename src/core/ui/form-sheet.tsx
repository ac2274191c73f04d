import { useRef, type PropsWithChildren } from 'react';
import { ActivityIndicator, Modal, Pressable, ScrollView, Text, View } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';
import Animated, { SlideInDown } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useTextos } from '@/core/preferences/texts';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

import { SavingContext } from './saving-context';

/** Within this time, a second press on "Guardar" is the same wish as the first. */
const DOUBLE_TAP_MS = 500;

type Props = PropsWithChildren<{
  visible: boolean;
  titulo: string;
  guardando: boolean;
  onCerrar: () => void;
  /** It runs once until the promise it may return has settled. */
  onGuardar: () => unknown;
  colorAccion?: string;
}>;

/** A form on a sheet from the bottom of the screen. */
export function Formulario(props: Props) {
  const { visible, titulo, guardando, onCerrar, onGuardar, colorAccion, children } = props;
  const { C, st } = useThemeStyles(styles);
  const textos = useTextos();
  const { bottom } = useSafeAreaInsets();
  const running = useRef(false);
  const color = colorAccion ?? C.accent;

  const guardar = async () => {
    if (running.current) return;
    running.current = true;
    const pause = new Promise((resolve) => setTimeout(resolve, DOUBLE_TAP_MS));
    try {
      await onGuardar();
    } finally {
      await pause;
      running.current = false;
    }
  };

  return (
    <Modal
      visible={visible}
      transparent
      animationType="fade"
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onCerrar}
    >
      <KeyboardAvoidingView behavior="padding" style={st.backdrop}>
        <Animated.View entering={SlideInDown.duration(250)} style={st.sheet}>
          <View style={st.bar}>
            <Pressable role="button" style={st.action} onPress={onCerrar}>
              <Text style={st.cancelText}>{textos('Cancelar')}</Text>
            </Pressable>
            <Text style={st.title} numberOfLines={1} role="heading">
              {textos(titulo)}
            </Text>
            <Pressable
              role="button"
              aria-label={textos('Guardar')}
              aria-busy={guardando}
              disabled={guardando}
              style={[st.action, st.save]}
              onPress={() => void guardar()}
            >
              {guardando ? (
                <ActivityIndicator size="small" color={color} />
              ) : (
                <Text style={[st.saveText, { color }]}>{textos('Guardar')}</Text>
              )}
            </Pressable>
          </View>
          <ScrollView
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={[st.fields, { paddingBottom: bottom + 24 }]}
          >
            <SavingContext value={guardando}>{children}</SavingContext>
          </ScrollView>
        </Animated.View>
      </KeyboardAvoidingView>
    </Modal>
  );
}

const styles = (C: Tema) =>
  ({
    backdrop: { flex: 1, justifyContent: 'flex-end', backgroundColor: 'rgba(0, 0, 0, 0.66)' },
    sheet: {
      flexShrink: 1,
      maxHeight: '90%',
      overflow: 'hidden',
      borderTopLeftRadius: 20,
      borderTopRightRadius: 20,
      borderTopWidth: 1,
      borderColor: C.border,
      backgroundColor: C.bg,
    },
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      minHeight: 56,
      paddingHorizontal: 16,
      borderBottomWidth: 1,
      borderBottomColor: C.border,
    },
    action: { minWidth: 72, minHeight: 44, justifyContent: 'center' },
    save: { alignItems: 'flex-end' },
    cancelText: { fontSize: 16, color: C.muted },
    saveText: { fontSize: 16, fontWeight: '600' },
    title: { flex: 1, fontSize: 17, textAlign: 'center', color: C.text },
    fields: { gap: 20, padding: 16 },
  }) as const;
