/*
 * Lays out an optional attach button and a glass pill with the text field and the send button. It
 * keeps no text of its own: typing goes out through `onChangeText` and comes back as `value`, and
 * the send button calls `onSend`. The return key adds a line, so only the button sends. The lower
 * padding follows the keyboard and the safe area.
 */
import type { ComponentProps, Ref } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, TextInput, View } from 'react-native';
import { useKeyboardState } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { GROWS_WITH_TEXT } from '@/core/device/grows-with-text';
import { Icon, type IconName } from '@/corvane/icons/icon';
import { colors, fonts, spacing } from '@/corvane/theme/tokens';
import { GlassSurface } from '@/corvane/ui/glass-surface';
import { uiStyles } from '@/corvane/ui/styles';

import type { OutgoingFile } from './outgoing-file';

type Props = {
  value: string;
  onChangeText: (text: string) => void;
  /**
   * Gets no text, because the screen already holds it as `value`; clearing the field afterwards is
   * also up to the screen.
   */
  onSend: () => void;
  /** With it there is a button for what else can be sent. */
  onAttach?: () => void;
  /** Takes a voice note. */
  onSendAudio?: (file: OutgoingFile) => void;
  /** Takes what was dictated, in place of what was typed. */
  onDictateText?: (text: string) => void;
  /** The microphone writes down what is said, where `onDictateText` takes it. */
  dictation?: boolean;
  /**
   * Also read out as the field's accessible name.
   */
  placeholder?: string;
  /**
   * Shows a spinner in place of the arrow and blocks both buttons, so a message can't be sent
   * twice. The field stays editable meanwhile.
   */
  sending?: boolean;
  /**
   * Locks the field and the send button, but not the attach button, which looks at `sending`
   * alone.
   */
  disabled?: boolean;
  /** For a place that keeps clear of the screen's lower edge by itself. */
  flushBottom?: boolean;
  /**
   * Lets the screen focus the field, for instance when a reply begins.
   */
  inputRef?: Ref<TextInput>;
};

/** The bar at the foot of a conversation. What is typed belongs to the screen, which also sends it. */
export function Composer(props: Props) {
  const { value, onChangeText, onSend, onAttach } = props;
  const { placeholder = 'Message', sending = false, disabled = false } = props;
  const { flushBottom = false, inputRef } = props;
  const { bottom } = useSafeAreaInsets();
  // Selecting just the visibility keeps other keyboard changes, such as its height, from rendering
  // the bar again.
  const keyboard = useKeyboardState(({ isVisible }) => isVisible);
  // With the keyboard up, the safe area lies beneath it and 8 is enough. Otherwise an inset of 34
  // gives 32, and an inset of 0 gives the minimum of 16.
  const paddingBottom = flushBottom || keyboard ? 8 : Math.max(16, bottom - 2);

  return (
    <View style={[styles.bar, { paddingBottom }]}>
      {onAttach && <GlassButton icon="add" label="Attach" disabled={sending} onPress={onAttach} />}
      <GlassSurface sheen={0.08} style={styles.pill}>
        <TextInput
          ref={inputRef}
          aria-label={placeholder}
          placeholder={placeholder}
          placeholderTextColor={colors.textMuted}
          value={value}
          onChangeText={onChangeText}
          editable={!disabled}
          multiline
          submitBehavior="newline"
          keyboardAppearance="dark"
          style={[styles.input, GROWS_WITH_TEXT]}
        />
        <SendButton busy={sending} disabled={disabled || !value.trim()} onPress={onSend} />
      </GlassSurface>
    </View>
  );
}

type ButtonProps = {
  icon: IconName;
  label: string;
  color?: string;
  disabled?: boolean;
  onPress: () => void;
};

/**
 * The press feedback and the dimming sit on the outer `Pressable`, so they apply to glass and icon
 * together.
 */
function GlassButton({ icon, label, color = colors.text, disabled, onPress }: ButtonProps) {
  return (
    <Pressable
      role="button"
      aria-label={label}
      disabled={disabled}
      hitSlop={8}
      style={({ pressed }) => [pressed && uiStyles.pressed, disabled && styles.resting]}
      onPress={onPress}
    >
      <GlassSurface sheen={0.08} style={styles.circle}>
        <Icon name={icon} size={22} color={color} />
      </GlassSurface>
    </Pressable>
  );
}

/**
 * Takes the types of `disabled` and `onPress` from `Pressable`, so they can be passed on
 * unchanged.
 */
type SendProps = { busy?: boolean } & Pick<
  ComponentProps<typeof Pressable>,
  'disabled' | 'onPress'
>;

/**
 * Busy and disabled both block presses, but only disabled dims the button, so the spinner stays at
 * full strength. Text of nothing but spaces counts as empty and disables it.
 */
function SendButton({ busy = false, disabled, onPress }: SendProps) {
  return (
    <Pressable
      role="button"
      aria-label="Send"
      aria-busy={busy}
      disabled={busy || disabled}
      hitSlop={5}
      style={({ pressed }) => [
        styles.send,
        pressed && uiStyles.pressed,
        disabled && !busy && styles.resting,
      ]}
      onPress={onPress}
    >
      {busy ? (
        <ActivityIndicator size="small" color={colors.onBrand} />
      ) : (
        <Icon name="arrow-up" size={20} color={colors.onBrand} strokeWidth={2.5} />
      )}
    </Pressable>
  );
}

/**
 * The height of a one-line bar, which other sizes add up to: the field is 22 of line height plus
 * 11 above and below, and the send button is 34 with a margin of 5 all round. Change them
 * together, or the parts no longer line up. As the text grows, `flex-end` keeps the buttons at the
 * bottom.
 */
const HEIGHT = 44;

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: spacing.sm,
    paddingHorizontal: 10,
    paddingTop: spacing.sm,
  },
  circle: {
    width: HEIGHT,
    height: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: HEIGHT / 2,
  },
  pill: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'flex-end',
    minHeight: HEIGHT,
    borderRadius: HEIGHT / 2,
  },
  input: {
    flex: 1,
    minWidth: 0,
    maxHeight: 120,
    paddingLeft: spacing.lg,
    paddingRight: spacing.sm,
    paddingVertical: 11,
    outlineStyle: 'solid',
    outlineWidth: 0,
    fontFamily: fonts.regular,
    fontSize: 16,
    lineHeight: 22,
    color: colors.text,
  },
  send: {
    width: 34,
    height: 34,
    margin: 5,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 17,
    backgroundColor: colors.brand,
  },
  resting: { opacity: 0.4 },
});
