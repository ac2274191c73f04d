import type { PropsWithChildren, ReactNode } from 'react';
import { View } from 'react-native';

import { Card } from '@/core/ui/card';
import { FieldLabel } from '@/core/ui/field-label';

type Props = PropsWithChildren<{ label: string; action?: ReactNode }>;

/** A card with a small label, for one section of a quote, an order or a client's profile. */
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
  // Negative margins, so that the height of the button's touch target doesn't make the card taller.
  withAction: { marginVertical: -12 },
} as const;
