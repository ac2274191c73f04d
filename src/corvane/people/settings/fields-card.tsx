import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { spacing } from '@/corvane/kit/theme/tokens';
import { Card } from '@/corvane/kit/ui/card';

type Props = PropsWithChildren<{
  title: string;
  /** A save button below the fields. Omit for none. */
  button?: ReactNode;
}>;

/** A card for form fields, which need more space below the title than plain text does. */
export const FieldsCard = ({ title, button, children }: Props) => (
  <Card title={title}>
    <View style={[styles.fields, !button && styles.atEnd]}>{children}</View>
    {button}
  </Card>
);

const styles = StyleSheet.create({
  fields: { marginTop: spacing.sm },
  // Cancels the last field's bottom margin when no button follows.
  atEnd: { marginBottom: -spacing.md },
});
