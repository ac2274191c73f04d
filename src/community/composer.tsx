import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { ActivityIndicator, Pressable, Text, TextInput, View, type TextStyle } from 'react-native';
import { useKeyboardState } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { isUnanswered } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { useDraft } from '@/core/session/use-draft';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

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
  const { C, st } = useThemeStyles(styles);
  const { bottom } = useSafeAreaInsets();
  const keyboard = useKeyboardState(({ isVisible }) => isVisible);
  const enabled = canSend && !sending;

  return (
    <View style={[st.composer, { paddingBottom: keyboard ? 12 : Math.max(12, bottom) }]}>
      {!!writing.failure && (
        <Text style={st.failure} role="alert" accessibilityLiveRegion="polite">
          {isUnanswered(writing.failure) ? UNANSWERED : failed}
        </Text>
      )}
      {above}
      <View style={st.row}>
        {before}
        <TextInput
          {...field}
          style={[st.input, GROWS, sending && st.sending]}
          value={text}
          onChangeText={write}
          placeholderTextColor={C.muted}
          multiline
        />
        <Pressable
          role="button"
          aria-label={button['aria-label']}
          aria-busy={sending}
          disabled={!enabled}
          onPress={() => void send()}
          style={({ pressed }) => [st.send, (pressed || !enabled) && st.off]}
        >
          {sending ? (
            <ActivityIndicator size="small" color={C.onAccent} />
          ) : (
            <Ionicons name={button.icon} size={20} color={C.onAccent} />
          )}
        </Pressable>
      </View>
    </View>
  );
}

/** A field of several lines grows with its text by itself on the phone; a browser has to be told. */
const GROWS = { fieldSizing: 'content' } as TextStyle;

const styles = (C: Tema) =>
  ({
    composer: {
      gap: 10,
      paddingHorizontal: 8,
      paddingTop: 8,
      borderTopWidth: 1,
      borderTopColor: C.border,
    },
    failure: {
      paddingHorizontal: 8,
      fontSize: 14,
      lineHeight: 19,
      color: C.dark ? '#FF8A82' : '#B3261E',
    },
    row: { flexDirection: 'row', alignItems: 'flex-end', gap: 4 },
    input: {
      flex: 1,
      minHeight: 44,
      maxHeight: 120,
      marginVertical: 2,
      paddingHorizontal: 14,
      paddingVertical: 11,
      borderRadius: 22,
      borderWidth: 1,
      borderColor: C.border,
      backgroundColor: C.card,
      fontSize: 16,
      lineHeight: 21,
      color: C.text,
    },
    sending: { opacity: 0.6 },
    send: {
      width: 48,
      height: 48,
      marginLeft: 4,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 24,
      backgroundColor: C.accent,
    },
    off: { opacity: 0.4 },
  }) as const;
