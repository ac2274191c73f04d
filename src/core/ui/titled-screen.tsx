import { usePathname, useRouter, type Href } from 'expo-router';
import type { PropsWithChildren, ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useTextos } from '@/core/preferences/texts';
import { useAuth } from '@/core/session/auth-provider';
import { useTallerPropio } from '@/core/spaces/own-workshop';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';

import { backRoute, isOfTheWorkshop } from './back-route';
import { Button } from './button';
import { ScreenBar } from './screen-bar';
import { RetryMessage } from './states';

type Props = PropsWithChildren<{
  titulo: string;
  subtitulo?: string | null;
  /** Called by the "Nuevo" button, which is hidden without it. */
  onNuevo?: () => void;
  /** A control between the title and the "Nuevo" button. */
  accionCabecera?: ReactNode;
  /** The route that the Back button opens. */
  onVolverRuta?: Href;
  /** Called by the Back button, instead of leaving the screen. */
  onVolver?: () => void;
}>;

/**
 * The frame of a workshop screen: a bar with a Back button and the title, and the content below it.
 */
export function PantallaTaller(props: Props) {
  const { titulo, subtitulo, onNuevo, accionCabecera, onVolverRuta, onVolver, children } = props;
  const { st } = useThemeStyles(styles);
  const textos = useTextos();
  const { top } = useSafeAreaInsets();
  const router = useRouter();
  const route = usePathname();
  const ofTheWorkshop = isOfTheWorkshop(route);
  const workshop = useTallerPropio({ enabled: ofTheWorkshop }).data?.workstation_id;
  const { isUnknown, recognise } = useAuth();

  const goBack = () => {
    if (onVolver) return onVolver();
    const target = onVolverRuta ?? backRoute(route, workshop, router.canGoBack());
    if (target === 'atras') router.back();
    // Returns to the target if it is already in the stack, rather than opening it twice.
    else router.dismissTo(target);
  };

  return (
    <View style={[st.screen, { paddingTop: top }]}>
      <ScreenBar title={textos(titulo)} detail={subtitulo} onBack={goBack}>
        {accionCabecera}
        {onNuevo && <Button small icon="add" title={textos('Nuevo')} onPress={onNuevo} />}
      </ScreenBar>
      <View style={st.content}>
        {/* After an offline start, the user's id is unknown, so workshop screens can't load. */}
        {ofTheWorkshop && isUnknown ? (
          <RetryMessage texto="No hay conexión con el servidor." onRetry={recognise} />
        ) : (
          children
        )}
      </View>
    </View>
  );
}

const styles = (C: Tema) =>
  ({
    screen: { flex: 1, backgroundColor: C.bg },
    content: { flex: 1 },
  }) as const;
