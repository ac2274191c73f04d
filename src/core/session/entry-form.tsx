import { Image } from 'expo-image';
import { useState, type PropsWithChildren, type ReactNode, type Ref } from 'react';
import {
  ActivityIndicator,
  Pressable,
  Text,
  TextInput,
  View,
  type TextInputProps,
} from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import logo from '@/assets/images/velmora-logo.png';
import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

// What the screens before the session are built from.

type PageProps = PropsWithChildren<{ title: string; lead: string; maxWidth: number }>;

/** A calm, centred column under the logo, which scrolls when the keyboard leaves it little room. */
export function EntryPage({ title, lead, maxWidth, children }: PageProps) {
  const { st } = useThemeStyles(styles);
  const { top, bottom } = useSafeAreaInsets();
  return (
    <KeyboardAwareScrollView
      style={st.page}
      contentContainerStyle={[st.content, { paddingTop: top + 24, paddingBottom: bottom + 24 }]}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode={HIDE_KEYBOARD_ON_DRAG}
      // Leaves the button under the field in sight, too.
      bottomOffset={136}
    >
      <View style={[st.column, { maxWidth }]}>
        <Image source={logo} style={st.logo} contentFit="contain" />
        <Text style={st.title} role="heading">
          {title}
        </Text>
        <Text style={st.lead}>{lead}</Text>
        {children}
      </View>
    </KeyboardAwareScrollView>
  );
}

type FieldProps = TextInputProps & {
  label: string;
  ref?: Ref<TextInput>;
  /** A control inside the field, at its right end. */
  end?: ReactNode;
};

export function EntryField({ label, end, ...input }: FieldProps) {
  const { C, st } = useThemeStyles(styles);
  const [focused, setFocused] = useState(false);
  return (
    <View style={st.field}>
      <Text style={st.label}>{label}</Text>
      <View>
        <TextInput
          {...input}
          style={[st.input, !!end && st.inputBesideEnd, focused && st.focused]}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          placeholderTextColor={C.muted}
          aria-label={label}
          autoCapitalize="none"
          autoCorrect={false}
        />
        {end}
      </View>
    </View>
  );
}

/** While the next try runs, the last error leaves its room: no button may move under the finger. */
export function EntryError({ text, busy }: { text: string; busy: boolean }) {
  const { st } = useThemeStyles(styles);
  const [last, setLast] = useState('');
  const kept = text || (busy ? last : '');
  if (kept !== last) setLast(kept);
  if (!kept) return null;
  return (
    <Text style={[st.error, !text && st.unseen]} role={text ? 'alert' : 'none'} aria-hidden={!text}>
      {kept}
    </Text>
  );
}

type SubmitProps = { text: string; busy: boolean; onPress: () => void };

export function EntrySubmit({ text, busy, onPress }: SubmitProps) {
  const { C, st } = useThemeStyles(styles);
  return (
    <Pressable
      role="button"
      aria-label={text}
      aria-busy={busy}
      disabled={busy}
      onPress={onPress}
      style={({ pressed }) => [st.submitButton, (busy || pressed) && st.dimmed]}
    >
      {busy ? <ActivityIndicator color={C.onAccent} /> : <Text style={st.submitText}>{text}</Text>}
    </Pressable>
  );
}

const styles = (C: Tema) =>
  ({
    page: { flex: 1, backgroundColor: C.bg },
    content: { flexGrow: 1, justifyContent: 'center', alignItems: 'center', paddingHorizontal: 24 },
    column: { width: '100%' },
    logo: { width: 84, height: 84, alignSelf: 'center' },
    title: { marginTop: 16, fontSize: C.titleSize, color: C.text, textAlign: 'center' },
    lead: {
      marginTop: 8,
      marginBottom: 16,
      fontSize: 15,
      lineHeight: 22,
      color: C.muted,
      textAlign: 'center',
    },
    field: { marginTop: 16 },
    label: { marginBottom: 8, fontSize: 14, fontWeight: '600', color: C.text },
    input: {
      height: 52,
      paddingHorizontal: 16,
      borderWidth: 1,
      borderColor: C.border,
      borderRadius: 12,
      backgroundColor: C.card,
      color: C.text,
      fontSize: 16,
    },
    inputBesideEnd: { paddingRight: 56 },
    focused: { borderColor: C.muted },
    // The red is too dark for a dark page, so it brings its own light ground.
    error: {
      marginTop: 16,
      paddingHorizontal: 16,
      paddingVertical: 12,
      overflow: 'hidden',
      borderRadius: 12,
      backgroundColor: '#F8EAE8',
      color: '#A13E37',
      fontSize: 14,
      lineHeight: 20,
    },
    unseen: { opacity: 0 },
    submitButton: {
      minHeight: 52,
      marginTop: 16,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 12,
      backgroundColor: C.accent,
    },
    submitText: { fontSize: 16, fontWeight: '700', color: C.onAccent },
    dimmed: { opacity: 0.6 },
  }) as const;
