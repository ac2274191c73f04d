import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { spacing } from '@/corvane/kit/theme/tokens';
import { SectionTitle } from '@/corvane/kit/ui/section-title';

/** A group of related fields in a long form, under a title. */
export const FormSection = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <View>
    <View style={styles.title}>
      <SectionTitle>{title}</SectionTitle>
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  title: { marginTop: spacing.sm, marginBottom: spacing.md },
});
