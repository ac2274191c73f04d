import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';

import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';
import { KeyboardAwareScrollView } from '@/core/device/keyboard';
import { SavingContext } from '@/core/ui/saving-context';
import { spacing, tabBarSpace } from '@/corvane/kit/theme/tokens';

import { PaddedContext } from '../side-margins';
import { SaveButtons, type SaveProps } from './save-buttons';

/** A form that fills a screen below its header. Spread `frame` of `useFormDraft` into its props. */
export function FormPage({ children, ...buttons }: PropsWithChildren<SaveProps>) {
  return (
    <FormScroll>
      <SavingContext value={buttons.saving}>{children}</SavingContext>
      <SaveButtons {...buttons} />
    </FormScroll>
  );
}

/** The scroll view of a screen with fields. Keeps the focused field above the keyboard. */
export function FormScroll({ children }: PropsWithChildren) {
  return (
    <KeyboardAwareScrollView
      bottomOffset={spacing.xl}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode={HIDE_KEYBOARD_ON_DRAG}
      contentContainerStyle={styles.page}
    >
      <PaddedContext value>{children}</PaddedContext>
    </KeyboardAwareScrollView>
  );
}

const styles = StyleSheet.create({ page: { padding: spacing.lg, paddingBottom: tabBarSpace } });
