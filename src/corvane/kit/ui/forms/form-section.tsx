import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { spacing } from '@/corvane/kit/theme/tokens';
import { SectionTitle } from '@/corvane/kit/ui/section-title';

/** Fields of a long form that belong together. */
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
