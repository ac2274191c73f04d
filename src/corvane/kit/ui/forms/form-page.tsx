import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { KeyboardAwareScrollView } from 'react-native-keyboard-controller';

import { SavingContext } from '@/core/ui/saving-context';
import { spacing, tabBarSpace } from '@/corvane/kit/theme/tokens';

import { PaddedContext } from '../side-margins';
import { PrimaryButton } from './primary-button';
import { useSave, type SaveProps } from './use-save';

/** A form that fills a screen below its header. The field that one types in stays above the keyboard. */
export function FormPage(props: PropsWithChildren<SaveProps>) {
  const { saveLabel = 'Save', disabled, children } = props;
  const { saving, save } = useSave(props);
  return (
    <KeyboardAwareScrollView
      bottomOffset={spacing.xl}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.page}
    >
      <PaddedContext value>
        <SavingContext value={saving}>{children}</SavingContext>
      </PaddedContext>
      <PrimaryButton label={saveLabel} disabled={disabled} loading={saving} onPress={save} />
    </KeyboardAwareScrollView>
  );
}

const styles = StyleSheet.create({ page: { padding: spacing.lg, paddingBottom: tabBarSpace } });
