/*
 * Draws the round controls of the message bar: a glass circle whose icon and spoken label the
 * caller picks, and a brand-coloured send button. Both leave the action to `onPress` and keep no
 * state, so the parent decides when they are busy or disabled. Their sizes derive from, or add up
 * to, the shared bar height, which keeps them level with a one-line text field.
 */
import { ActivityIndicator, Pressable, StyleSheet } from 'react-native';

import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { colors } from '@/corvane/kit/theme/tokens';
import { GlassSurface } from '@/corvane/kit/ui/glass-surface';
import { uiStyles } from '@/corvane/kit/ui/styles';

/** The height of the composer's controls while the text has one line, in dp. */
export const BAR_HEIGHT = 44;

type GlassProps = {
  icon: IconName;
  label: string;
  color?: string;
  disabled?: boolean;
  onPress: () => void;
};

export function GlassButton({ icon, label, color = colors.text, disabled, onPress }: GlassProps) {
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

type SendProps = { busy?: boolean; disabled?: boolean; onPress: () => void };

/**
 * While `busy`, a spinner replaces the arrow and presses are blocked, but the button keeps its
 * full opacity; it dims when it is disabled without being busy.
 */
export function SendButton({ busy = false, disabled = false, onPress }: SendProps) {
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
 * The send circle fills the bar height through its margins: 34 + 2 × 5 = 44.
 */
const styles = StyleSheet.create({
  circle: {
    width: BAR_HEIGHT,
    height: BAR_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BAR_HEIGHT / 2,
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
