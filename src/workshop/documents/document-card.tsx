import type { PropsWithChildren, ReactNode } from 'react';
import { View } from 'react-native';

import { Card } from '@/core/ui/card';
import { FieldLabel } from '@/core/ui/field-label';

type Props = PropsWithChildren<{ label: string; action?: ReactNode }>;

/** One section of a document, under a small label. */
export const DocumentCard = ({ label, action, children }: Props) => (
  <Card>
    <View style={[styles.top, !!action && styles.withAction]}>
      <FieldLabel text={label} />
      {action}
    </View>
    {children}
  </Card>
);

const styles = {
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  // The action's room for a finger takes none from the rest.
  withAction: { marginVertical: -12 },
} as const;
