import { StyleSheet, Text, View } from 'react-native';

import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';

import { Button } from '../button';

export type SaveProps = {
  onSave: () => unknown;
  saveLabel?: string;
  /** The main button's name for screen readers, if its label says too little. */
  saveName?: string;
  saving: boolean;
  /** Disables saving, for example while a required field is empty. */
  disabled?: boolean;
  /** The save error, shown above the buttons. */
  error?: string | null;
  /** A second button that saves in another way, such as "Save & add". */
  otherWay?: { label: string; onPress: () => unknown };
};

type Props = SaveProps & {
  /** Adds a Cancel button, which is disabled during a save. */
  onCancel?: (() => void) | null;
};

/** The error line and buttons at the end of a form. */
export function SaveButtons(props: Props) {
  const { onSave, saveLabel = 'Save', saveName, saving, disabled } = props;
  const { error, otherWay, onCancel } = props;
  const style = otherWay && styles.oneOfThree;
  return (
    <>
      {!!error && !saving && (
        <Text style={styles.error} role="alert" accessibilityLiveRegion="assertive">
          {error}
        </Text>
      )}
      <View style={styles.buttons}>
        {onCancel !== undefined && (
          <Button
            title="Cancel"
            kind="secondary"
            style={style}
            disabled={saving || !onCancel}
            onPress={() => onCancel?.()}
          />
        )}
        {otherWay && (
          <Button
            title={otherWay.label}
            kind="secondary"
            style={style}
            disabled={saving || disabled}
            onPress={otherWay.onPress}
          />
        )}
        <View style={styles.main}>
          <Button
            // With three buttons, keep the label: "Saving…" doesn't fit on a narrow phone.
            title={saving && !otherWay ? 'Saving…' : saveLabel}
            label={saveName}
            style={style}
            disabled={disabled}
            busy={saving}
            onPress={onSave}
          />
        </View>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  error: {
    marginBottom: spacing.md,
    fontFamily: fonts.regular,
    fontSize: 13,
    lineHeight: 20,
    color: colors.danger,
  },
  buttons: { flexDirection: 'row', gap: spacing.md },
  main: { flex: 1 },
  // A smaller padding, with which three buttons fit on a phone that is 320 dp wide.
  oneOfThree: { paddingHorizontal: spacing.sm },
});
