import { ActivityIndicator, Pressable, Text, View } from 'react-native';

import { FittedText } from '@/core/device/fitted-text';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

type Props = {
  /** The bar's title. Pass all of the bar's texts in the user's language. */
  title: string;
  cancel: string;
  onCancel: () => void;
  action: string;
  onAction: () => void;
  /** Shows a spinner in place of the action. The user can still cancel. */
  busy?: boolean;
  disabled?: boolean;
  /** The action's colour. Defaults to the accent. */
  color?: string;
};

/** The bar above a form, with a cancel button at the left and the main action at the right. */
export function FormBar(props: Props) {
  const { title, cancel, onCancel, action, onAction, busy = false, disabled = false } = props;
  const { C, st } = useThemeStyles(styles);
  const color = disabled ? C.muted : (props.color ?? C.accent);
  return (
    <View style={st.bar}>
      <Pressable
        role="button"
        hitSlop={6}
        style={({ pressed }) => [st.side, pressed && st.pressed]}
        onPress={() => onCancel()}
      >
        <Text style={st.cancelText}>{cancel}</Text>
      </Pressable>
      <View style={st.middle}>
        <FittedText style={st.title} role="heading">
          {title}
        </FittedText>
      </View>
      <Pressable
        role="button"
        aria-label={action}
        aria-busy={busy}
        disabled={busy || disabled}
        hitSlop={6}
        style={({ pressed }) => [st.side, st.right, pressed && st.pressed]}
        onPress={() => onAction()}
      >
        {busy ? (
          <ActivityIndicator size="small" color={color} />
        ) : (
          <Text style={[st.actionText, { color }]}>{action}</Text>
        )}
      </Pressable>
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      minHeight: 56,
      paddingHorizontal: 16,
      borderBottomWidth: 1,
      borderBottomColor: C.border,
    },
    // Both sides have the same width, so that the title is centred.
    side: { minWidth: 76, minHeight: 44, justifyContent: 'center' },
    right: { alignItems: 'flex-end' },
    pressed: { opacity: 0.5 },
    cancelText: { fontSize: 16, color: C.muted },
    actionText: { fontSize: 16, fontWeight: '600' },
    middle: { flex: 1 },
    title: { fontSize: 17, textAlign: 'center', color: C.text },
  }) as const;
