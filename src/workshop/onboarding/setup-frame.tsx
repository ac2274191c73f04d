import type { PropsWithChildren, ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardAvoidingView } from '@/core/device/keyboard';
import { useBackAction } from '@/core/device/use-back-action';
import { SpanishOnly } from '@/core/preferences/texts';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import { IconButton } from '@/core/ui/icon-button';

import { STEPS } from './steps';

type Props = PropsWithChildren<{
  /** The current step, from 0. Left out before and after the steps, when the content stands in the middle. */
  step?: number;
  onBack: () => void;
  error?: string;
  /** What stays at the bottom, above the keyboard. */
  footer?: ReactNode;
}>;

/** The ground of the whole setup: the way back, how far one is, and the buttons. */
export function SetupFrame({ step, onBack, error, footer, children }: Props) {
  const { st } = useThemeStyles(styles);
  const { top, bottom } = useSafeAreaInsets();
  useBackAction(onBack);
  return (
    <SpanishOnly value>
      <KeyboardAvoidingView behavior="padding" style={[st.screen, { paddingTop: top }]}>
        <View style={st.bar}>
          <IconButton icon="chevron-back" label="Volver" onPress={onBack} />
          <AppText kind="detail" style={st.line}>
            TU NEGOCIO · TU SIGUIENTE PASO
          </AppText>
        </View>
        {step !== undefined && (
          <View
            style={st.progress}
            role="progressbar"
            aria-valuemin={0}
            aria-valuemax={STEPS.length}
            aria-valuenow={step + 1}
          >
            {STEPS.map(({ title }, i) => (
              <View key={title} style={[st.segment, i <= step && st.done]} />
            ))}
          </View>
        )}
        <ScrollView
          // Each step starts at its top.
          key={step}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={[st.content, step === undefined && st.middle]}
        >
          {children}
          {!!error && <AppText kind="error">{error}</AppText>}
        </ScrollView>
        {!!footer && <View style={[st.footer, { paddingBottom: bottom + 12 }]}>{footer}</View>}
      </KeyboardAvoidingView>
    </SpanishOnly>
  );
}

const styles = (C: Tema) =>
  ({
    screen: { flex: 1, backgroundColor: C.bg },
    bar: { flexDirection: 'row', alignItems: 'center', minHeight: 56, paddingHorizontal: 4 },
    line: { flex: 1, fontWeight: '600', letterSpacing: 0.6 },
    progress: { flexDirection: 'row', gap: 6, paddingHorizontal: 16, paddingBottom: 8 },
    segment: { flex: 1, height: 4, borderRadius: 2, backgroundColor: C.border },
    done: { backgroundColor: C.accent },
    content: { flexGrow: 1, gap: 16, padding: 16 },
    middle: { alignItems: 'center', justifyContent: 'center' },
    footer: { gap: 4, paddingHorizontal: 16, paddingTop: 12 },
  }) as const;
