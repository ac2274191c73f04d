import Ionicons from '@expo/vector-icons/Ionicons';
import { useState, type ReactNode } from 'react';
import { ActivityIndicator, Pressable, Text, TextInput, View, type TextStyle } from 'react-native';
import { useKeyboardState } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

/** What somebody writes, until it is sent. When that fails, it waits for another try. */
export function useWriting(deliver: (text: string) => Promise<void>) {
  const [text, setText] = useState('');
  const [failed, setFailed] = useState(false);
  const { busy: sending, run } = useOneAtATime();

  const send = () =>
    run(async () => {
      setFailed(false);
      try {
        await deliver(text.trim());
        setText('');
      } catch {
        setFailed(true);
      }
    });
  // Holding the text still, unlike closing the field, leaves the keyboard open.
  const write = (next: string) => !sending && setText(next);
  return { text, write, send, sending, failed };
}

type Props = {
  writing: ReturnType<typeof useWriting>;
  canSend: boolean;
  field: { 'aria-label': string; placeholder: string; maxLength?: number };
  button: { 'aria-label': string; icon: 'paper-plane' | 'arrow-up' };
  /** Says that it could not be sent. */
  failed: string;
  /** Stands above the field. */
  above?: ReactNode;
  /** Stands before the field. */
  before?: ReactNode;
};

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
      {writing.failed && (
        <Text style={st.failure} role="alert" accessibilityLiveRegion="polite">
          {failed}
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
