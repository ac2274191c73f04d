import { useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';

import { httpStatus, isUnanswered } from '@/core/api/errors';
import { tellNews } from '@/core/api/news';
import { openInApp } from '@/core/device/links';
import { useAuth } from '@/core/session/auth-provider';
import { useJobs } from '@/core/ui/use-jobs';

import { purchaseErrorMessage } from './api';
import { startCheckout } from './start-checkout';
import type { Producto } from './types';

/** Opens the payment page of a product for the signed-in user, and reports the outcome. */
export function usePurchase({ id, name }: Producto, quantity: number) {
  const userId = useAuth().user?.id;
  const router = useRouter();
  const { busy, failed, forget, run } = useJobs(`purchase of ${id}`, name);
  const [isOver, setOver] = useState(false);

  /** The current user's id; undefined once the panel is unmounted. */
  const present = useRef<number>(undefined);
  useLayoutEffect(() => {
    present.current = userId;
    return () => void (present.current = undefined);
  }, [userId]);

  // Forget a failure on unmount, so that it isn't shown when the product is opened again.
  const tidyUp = useEffectEvent(() => failed && forget(failed));
  useEffect(() => () => void tidyUp(), []);

  const buy = async () => {
    if (!userId) return;
    const { url } = await startCheckout(userId, id, quantity);
    if (!present.current) throw new Error('Tu pedido espera el pago en Mis pedidos.');
    if (present.current !== userId) {
      throw new Error('La sesión cambió. Consulta tus pedidos al volver a entrar.');
    }
    if (!(await openInApp(url))) {
      throw new Error('No se pudo abrir la página de pago. Inténtalo de nuevo.');
    }
    // The user may have paid on that page, so refetch.
    tellNews(true);
  };

  return {
    busy,
    failure: failed?.why,
    isOver,
    canBuy: !!userId,
    purchase: async () => {
      setOver(false);
      const open = () => router.push('/taller/pedidos');
      const how = { inline: true, whyNot: whyNotPaid, open };
      setOver(await run(`buy ${quantity}`, buy, 'El pago no se abrió', how));
    },
  };
}

function whyNotPaid(failure: unknown): string {
  if (isUnanswered(failure) && !httpStatus(failure)) {
    return 'La tienda no respondió. Revisa tu conexión e inténtalo de nuevo: tu pedido no se duplicará.';
  }
  const ownText = failure instanceof Error && !('response' in failure) ? failure.message : '';
  return ownText || purchaseErrorMessage(failure);
}
