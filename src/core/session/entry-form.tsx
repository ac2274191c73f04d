import { Image } from 'expo-image';
import { useState, type PropsWithChildren, type ReactNode, type Ref } from 'react';
import { Text, View, type TextInput, type TextInputProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import logo from '@/assets/images/velmora-logo.png';
import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';
import { KeyboardAwareScrollView } from '@/core/device/keyboard';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { Button } from '@/core/ui/button';
import { Input } from '@/core/ui/input';

// Shared views of the sign-in and forgot-password screens.

type PageProps = PropsWithChildren<{ title: string; lead: string; maxWidth: number }>;

/**
 * The layout of a sign-in screen: a centred column below the logo. Scrolls if the keyboard leaves
 * too little room.
 */
export function EntryPage({ title, lead, maxWidth, children }: PageProps) {
  const { st } = useThemeStyles(styles);
  const { top, bottom } = useSafeAreaInsets();
  return (
    <KeyboardAwareScrollView
      style={st.page}
      contentContainerStyle={[st.content, { paddingTop: top + 24, paddingBottom: bottom + 24 }]}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode={HIDE_KEYBOARD_ON_DRAG}
      // Leaves room above the keyboard for the button below the focused field.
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
  const { st } = useThemeStyles(styles);
  return (
    <View style={st.field}>
      <Text style={st.label}>{label}</Text>
      <View>
        <Input
          {...input}
          style={[st.tall, !!end && st.besideEnd]}
          aria-label={label}
          autoCapitalize="none"
          autoCorrect={false}
        />
        {end}
      </View>
    </View>
  );
}

/**
 * The error message of a sign-in form. During a retry it is hidden but keeps its space, so that the
 * buttons don't move.
 */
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
  return (
    <Button title={text} busy={busy} onPress={onPress} style={{ minHeight: 52, marginTop: 16 }} />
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
    tall: { minHeight: 52, paddingHorizontal: 16 },
    besideEnd: { paddingRight: 56 },
    // Red text is unreadable on a dark theme, so the error has a light background.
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
  }) as const;
