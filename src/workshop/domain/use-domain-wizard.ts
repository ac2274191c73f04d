import { useRouter } from 'expo-router';
import { useState } from 'react';

import { mayBeDone, spanishMessage } from '@/core/api/errors';
import { showAlert } from '@/core/device/dialogs';
import { useDraft } from '@/core/session/use-draft';
import { useForgetOnLeave } from '@/core/session/use-forget-on-leave';
import { useJobs } from '@/core/ui/use-jobs';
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
const NOT_DONE = 'No se pudo continuar';

export type DomainWizard = ReturnType<typeof useDomainWizard>;

/**
 * The steps of ordering a domain, from its name to the registrant's consent. `readOrders` refetches
 * the orders and resolves to whether there is a current one. It throws if they can't be fetched.
 */
export function useDomainWizard(readOrders: () => Promise<boolean>) {
  const [step, setStep] = useState<1 | 2 | 3>(1);
  const { draft: domain, setDraft: setDomain } = useDraft('domain to order', '');
  const [answer, setAnswer] = useState<Disponibilidad | null>(null);
  const [errors, setErrors] = useState<RegistrantErrors>({});
  const [authorised, setAuthorised] = useState(false);
  // The owner's details. They are kept after an order while the screen is open, so that the user
  // needn't type them again if the registration fails.
  const registrant = useDraft('domain registrant', NOBODY);
  const checking = useOneAtATime();
  const { busy, failed, run } = useJobs('order of the own domain', 'Dominio web');
  useForgetOnLeave(() => {
    if (busy || failed) return;
    setDomain('');
    registrant.clear();
  });
  const router = useRouter();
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

  const order = async (quote: string) => {
    // First check whether an earlier attempt has placed the order although its response was lost. A
    // second order would be charged again.
    if (!(await readOrders())) {
      await correo.comprarDominio(quote, contact).catch(async (failure) => {
        if (!mayBeDone(failure) || !(await readOrders())) throw failure;
      });
      await readOrders().catch(() => false);
    }
    changeDomain('');
    setStep(1);
  };

  const refuse = (failure: unknown) => {
    const refused = refusedFields(failure);
    if (Object.keys(refused).length) {
      setErrors(refused);
      setStep(2);
    }
    tell(failure);
  };
  const placeOrder = () =>
    answer &&
    run('order', () => order(answer.quote_id), NOT_DONE, {
      inline: refuse,
      whyNot: (failure) => Object.values(refusedFields(failure)).join('\n') || reasonOf(failure),
      open: () => router.push('/taller/dominio'),
    });

  return {
    step,
    domain,
    answer,
    contact,
    errors,
    authorised,
    busy: checking.busy || busy,
    changeDomain,
    check: () => checking.run(check),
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
    /** Validates the owner's details, and goes to the last step if there are no errors. */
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
    order: () => void placeOrder(),
  };
}

function tell(failure: unknown): void {
  const refused = Object.values(refusedFields(failure));
  if (refused.length) return showAlert('Revisa tus datos', refused.join('\n'));
  showAlert(NOT_DONE, reasonOf(failure));
}

const reasonOf = (failure: unknown) => spanishMessage(failure, 'Intenta de nuevo.');
