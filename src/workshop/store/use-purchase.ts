import { useLayoutEffect, useRef, useState } from 'react';

import { httpStatus, isUnanswered } from '@/core/api/errors';
import { tellNews } from '@/core/api/news';
import { openInApp } from '@/core/device/links';
import { useAuth } from '@/core/session/auth-provider';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

import { purchaseErrorMessage } from './api';
import { startCheckout } from './start-checkout';

type Outcome = { failure?: string };

/** Takes who is signed in to the page where a product is paid, and says how that went. */
export function usePurchase(productId: number, quantity: number) {
  const userId = useAuth().user?.id;
  const { busy, run } = useOneAtATime();
  const [outcome, setOutcome] = useState<Outcome | null>(null);

  /** Who is here now; nobody once the panel is gone. */
  const present = useRef<number>(undefined);
  useLayoutEffect(() => {
    present.current = userId;
    return () => void (present.current = undefined);
  }, [userId]);

  const buy = async () => {
    if (!userId) return;
    const { url } = await startCheckout(userId, productId, quantity);
    if (present.current !== userId) {
      throw new Error('La sesión cambió. Consulta tus pedidos al volver a entrar.');
    }
    if (!(await openInApp(url))) {
      throw new Error('No se pudo abrir la página de pago. Inténtalo de nuevo.');
    }
    // It was paid there, or not.
    tellNews(true);
  };

  return {
    busy,
    outcome,
    canBuy: !!userId,
    purchase: () =>
      run(async () => {
        setOutcome(null);
        const failure = await buy().then(() => undefined, whyNotPaid);
        setOutcome({ failure });
      }),
  };
}

function whyNotPaid(failure: unknown): string {
  if (isUnanswered(failure) && !httpStatus(failure)) {
    return 'La tienda no respondió. Revisa tu conexión e inténtalo de nuevo: tu pedido no se duplicará.';
  }
  const ownText = failure instanceof Error && !('response' in failure) ? failure.message : '';
  return ownText || purchaseErrorMessage(failure);
}
