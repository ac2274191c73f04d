import { useState } from 'react';

import { mayBeDone, serverMessage } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { useDraft } from '@/core/session/use-draft';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';
import { correo } from '@/workshop/mail/correo';
import type { Disponibilidad } from '@/workshop/mail/types';

import {
  refusedFields,
  reviewRegistrant,
  trimmedContact,
  type RegistrantContact,
  type RegistrantErrors,
} from './registrant';

const NOBODY: RegistrantContact = {};

export type DomainWizard = ReturnType<typeof useDomainWizard>;

/**
 * The order of a domain, from its name to the registrant's consent. `readOrders` reads the orders again
 * and tells whether one of them is under way.
 */
export function useDomainWizard(readOrders: () => Promise<boolean>) {
  const [step, setStep] = useState<1 | 2 | 3>(1);
  const [domain, setDomain] = useState('');
  const [answer, setAnswer] = useState<Disponibilidad | null>(null);
  const [errors, setErrors] = useState<RegistrantErrors>({});
  const [authorised, setAuthorised] = useState(false);
  // Nine fields are too many to write them twice.
  const registrant = useDraft('domain registrant', NOBODY);
  const { busy, run } = useOneAtATime();
  const contact = registrant.draft;

  const changeDomain = (text: string) => {
    setDomain(text.toLowerCase().trim());
    setAnswer(null);
    setAuthorised(false);
  };

  const check = async () => {
    try {
      setAnswer(await correo.disponibilidad(domain));
    } catch (failure) {
      tell(failure);
    }
  };

  const order = async () => {
    if (!answer) return;
    try {
      await correo.comprarDominio(answer.quote_id, contact);
    } catch (failure) {
      // Unconfirmed, the order may stand all the same, and a second one would cost a second time.
      const isPlaced = mayBeDone(failure) && (await readOrders());
      if (!isPlaced) return refuse(failure);
    }
    await readOrders();
    changeDomain('');
    setStep(1);
    registrant.clear();
  };

  const refuse = (failure: unknown) => {
    const refused = refusedFields(failure);
    if (Object.keys(refused).length) {
      setErrors(refused);
      setStep(2);
    }
    tell(failure);
  };

  return {
    step,
    domain,
    answer,
    contact,
    errors,
    authorised,
    busy,
    changeDomain,
    check: () => run(check),
    goTo: setStep,
    changeContact: (changed: RegistrantContact) => {
      registrant.setDraft((before) => ({ ...before, ...changed }));
      setErrors((before) => {
        const fields = Object.keys(changed);
        return Object.fromEntries(
          Object.entries(before).filter(([field]) => !fields.includes(field)),
        );
      });
    },
    /** Goes on to the last step, or says what is wrong. */
    review: (): RegistrantErrors => {
      const found = reviewRegistrant(contact);
      setErrors(found);
      if (!Object.keys(found).length) {
        registrant.setDraft(trimmedContact(contact));
        setStep(3);
      }
      return found;
    },
    toggleAuthorised: () => setAuthorised(!authorised),
    order: () => run(order),
  };
}

function tell(failure: unknown): void {
  const refused = Object.values(refusedFields(failure));
  if (refused.length) return showAlert('Revisa tus datos', refused.join('\n'));
  showAlert(
    'No se pudo continuar',
    serverMessage(failure) ?? 'Revisa tu conexión e intenta de nuevo.',
  );
}
