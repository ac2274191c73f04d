import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { spacing } from '@/corvane/kit/theme/tokens';
import { Card } from '@/corvane/kit/ui/card';

/** A card with fields to fill in, which stand further from its title than facts do. */
export const FieldsCard = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <Card title={title}>
    <View style={styles.fields}>{children}</View>
  </Card>
);

const styles = StyleSheet.create({ fields: { marginTop: spacing.sm } });
