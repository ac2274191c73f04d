/*
 * A card without state or requests. It doesn't check the domain itself, so the caller must render
 * it only for one that was found available.
 */
import { View } from 'react-native';

import { AppText } from '@/core/ui/app-text';
import { Card } from '@/core/ui/card';

/** Shows that a domain is available, and what its registration includes. */
export const AvailableDomain = ({ domain }: { domain: string }) => (
  <Card>
    <View>
      <AppText kind="strong" style={styles.free}>
        ✓ Disponible
      </AppText>
      <AppText kind="title" selectable>
        {domain}
      </AppText>
    </View>
    <AppText>Registro por 1 año</AppText>
    <AppText kind="detail">Un dominio estándar por negocio. Sin renovación automática.</AppText>
  </Card>
);

const styles = { free: { color: '#50B481' } } as const;
