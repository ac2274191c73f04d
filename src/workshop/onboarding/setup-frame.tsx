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
  /**
   * The current step, from 0. Omit it for the pages before and after the steps, whose content is
   * vertically centred.
   */
  step?: number;
  onBack: () => void;
  error?: string;
  /** Content that stays at the bottom of the screen, above the keyboard. */
  footer?: ReactNode;
}>;

/** The layout of all setup pages: a back button, the progress, the content and the footer. */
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
          // Mounts a new scroll view for each step, so that every step starts at the top.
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
