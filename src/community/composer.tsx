import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { isUnanswered } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { useKeyboardVisible } from '@/core/device/keyboard';
import { useDraft } from '@/core/session/use-draft';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import { IconButton } from '@/core/ui/icon-button';
import { Input } from '@/core/ui/input';

/**
 * What somebody writes to others in one place, such as `comment 12`, until it is sent. When that fails
 * it waits there for another try.
 */
export function useWriting(place: string, deliver: (text: string) => Promise<unknown>) {
  const { draft, setDraft, sending, failure, clear, send, isShown } = useDraft(place, '');
  return {
    text: draft,
    // Holding the text still, unlike closing the field, leaves the keyboard open.
    write: setDraft,
    sending,
    failure,
    clear,
    send: async () => {
      const failed = await send((text) => deliver(text.trim()));
      if (!failed || isShown()) return;
      showAlert('No se pudo enviar', 'Lo que escribiste sigue ahí para que lo intentes de nuevo.');
    },
  };
}

type Props = {
  writing: ReturnType<typeof useWriting>;
  canSend: boolean;
  field: { 'aria-label': string; placeholder: string; maxLength?: number };
  button: { 'aria-label': string; icon: 'paper-plane' | 'arrow-up' };
  /** Says that the server refused it. */
  failed: string;
  /** Stands above the field. */
  above?: ReactNode;
  /** Stands before the field. */
  before?: ReactNode;
};

const UNANSWERED = 'El servidor no respondió. Mira si ya llegó antes de enviarlo otra vez.';

/** A field to write to others, at the bottom of a screen. */
export function Composer(props: Props) {
  const { writing, canSend, field, button, failed, above, before } = props;
  const { text, write, send, sending } = writing;
  const { st } = useThemeStyles(styles);
  const { bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardVisible();

  return (
    <View style={[st.composer, { paddingBottom: keyboard ? 12 : Math.max(12, bottom) }]}>
      {!!writing.failure && (
        <AppText kind="error" style={st.failure} accessibilityLiveRegion="polite">
          {isUnanswered(writing.failure) ? UNANSWERED : failed}
        </AppText>
      )}
      {above}
      <View style={st.row}>
        {before}
        <Input
          {...field}
          style={[st.field, sending && st.sending]}
          value={text}
          onChangeText={write}
          multiline
        />
        <IconButton
          primary
          icon={button.icon}
          label={button['aria-label']}
          busy={sending}
          disabled={!canSend}
          onPress={() => void send()}
        />
      </View>
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    composer: {
      gap: 10,
      paddingHorizontal: 8,
      paddingTop: 8,
      borderTopWidth: 1,
      borderTopColor: C.border,
    },
    failure: { paddingHorizontal: 8 },
    row: { flexDirection: 'row', alignItems: 'flex-end', gap: 4 },
    field: {
      flex: 1,
      minHeight: 44,
      maxHeight: 120,
      marginVertical: 2,
      marginRight: 4,
      paddingVertical: 11,
      lineHeight: 21,
    },
    sending: { opacity: 0.6 },
  }) as const;
