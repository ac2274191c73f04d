/*
 * Draws the contact, the checkbox and the order button from the wizard's state, and passes presses
 * back to it. Nothing is kept here, so `authorised` has to change in the wizard for the box to
 * look ticked. The button stays disabled until then, and the checkbox is locked while `busy`, so
 * consent can't be withdrawn during a registration.
 */
import { Pressable } from 'react-native';

import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';

import type { DomainWizard } from './use-domain-wizard';

/**
 * The last step of a domain order: a summary, and the checkbox that authorises the registration.
 */
export function Consent({ wizard }: { wizard: DomainWizard }) {
  const { contact, authorised, busy } = wizard;
  return (
    <>
      <AppText kind="strong">
        {contact.FirstName} {contact.LastName} · {contact.Email}
      </AppText>
      <AppText kind="muted">
        Registraremos tu dominio y configuraremos admin@tu-dominio para tu negocio.
      </AppText>
      <Pressable
        role="checkbox"
        aria-checked={authorised}
        disabled={busy}
        style={styles.row}
        onPress={wizard.toggleAuthorised}
      >
        <AppText>
          {authorised ? '☑' : '☐'} Autorizo registrar este dominio con mis datos por un año. Sin
          renovación automática.
        </AppText>
      </Pressable>
      <Button
        title={busy ? 'Registrando…' : 'Activar mi dominio →'}
        disabled={!authorised}
        onPress={wizard.order}
      />
    </>
  );
}

const styles = { row: { minHeight: 44, justifyContent: 'center' } } as const;
