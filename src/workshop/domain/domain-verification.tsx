/*
 * Polls the state of a domain's e-mail confirmation every 15 seconds and lets the owner correct
 * the address or have the message sent again. The fetched verification and the order's status
 * together decide which stages, explanations and buttons appear. Both actions go through one
 * helper, which runs them as jobs and puts their outcome, good or bad, into a single notice. The
 * address being edited is a draft keyed by the order's id, and whether it is null decides if the
 * form is open.
 */
import { keepPreviousData } from '@tanstack/react-query';
import { useState } from 'react';
import { View } from 'react-native';

import { errorMessage, httpStatus } from '@/core/api/errors';
import { isEmail } from '@/core/format/email';
import { useQuery } from '@/core/query/use-query';
import { useDraft } from '@/core/session/use-draft';
import { useForgetOnLeave } from '@/core/session/use-forget-on-leave';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { Card } from '@/core/ui/card';
import { SavingContext } from '@/core/ui/saving-context';
import { Campo } from '@/core/ui/text-field';
import { useJobs } from '@/core/ui/use-jobs';
import { correo } from '@/workshop/mail/correo';
import type { PedidoDominio, VerificacionDominio } from '@/workshop/mail/types';

/** The progress of a domain's registration, and the confirmation of its owner's e-mail address. */
export function DomainVerification({ order }: { order: PedidoDominio }) {
  const { id, status } = order;
  // The status is part of the key, so an order that moves on, say from "dns_pending" to "active",
  // is read again at once instead of at the next poll.
  const read = useQuery({
    queryKey: ['domain-verification', id, status],
    queryFn: () => correo.verificacion(id),
    refetchInterval: 15_000,
    // Keep the previous data while the order's next stage loads.
    placeholderData: keepPreviousData,
  });
  // The new e-mail address; null while it isn't being edited.
  const {
    draft: address,
    setDraft: setAddress,
    clear: stopEditing,
  } = useDraft<string | null>(`confirmation of domain ${id}`, null);
  // One text serves success and failure alike, so each new action or edit clears it first.
  const [notice, setNotice] = useState('');
  const { busy, run } = useJobs(`confirmation of domain ${id}`, `Dominio ${order.domain}`);
  // Leaving the screen drops a half-typed address, but not while a job runs: if that change then
  // fails, the draft still holds what was typed.
  useForgetOnLeave(() => {
    if (!busy) stopEditing();
  });

  const verification = read.data;
  // Editing and resending need a registered domain, no address change under way and a closed form.
  // A change that has failed doesn't count as under way, so the buttons come back for another
  // attempt.
  const mayAct = isRegistered(status) && !isUnderWay(verification) && address === null;

  // The action resolves to the text to show. If it throws, `whatFailed` words the failure, so the
  // actions themselves need no error handling.
  const act = (name: string, action: () => Promise<string>) => {
    setNotice('');
    return run(name, async () => setNotice(await action()), 'No se pudo completar', {
      inline: (failure) => setNotice(whatFailed(failure)),
      whyNot: whatFailed,
    });
  };
  // The form closes only after the server has accepted the change. A rejected request skips
  // `stopEditing`, which leaves the typed address in place to be corrected.
  const change = (to: string) =>
    act('change', async () => {
      await correo.corregirEmail(id, to.trim());
      stopEditing();
      return 'Cambio solicitado. Puede requerir confirmar un mensaje en el correo anterior o en el nuevo.';
    });
  // The address may have been confirmed since the last poll, so the answer decides between the two
  // texts.
  const resend = () =>
    act('resend', async () => {
      const { already_verified, email } = await correo.reenviarVerificacion(id);
      return already_verified
        ? 'Tu correo ya está confirmado.'
        : `Correo reenviado a ${email}. Revisa también spam.`;
    });
  // Any text opens the form, even an empty one, because only null means closed. That is why the
  // caller turns a missing address into '' before passing it.
  const edit = (email: string) => {
    setAddress(email);
    setNotice('');
  };

  return (
    <Card title="Configuración">
      <Stages status={status} verification={verification} isUnread={read.isError} />
      {verification && (
        <>
          <View style={styles.address}>
            <View style={styles.texts}>
              <AppText kind="detail">Correo para confirmar el dominio</AppText>
              <AppText kind="strong" selectable>
                {verification.email}
              </AppText>
            </View>
            {mayAct && (
              <Button
                small
                kind="secondary"
                title="Editar"
                disabled={busy}
                onPress={() => edit(verification.email ?? '')}
              />
            )}
          </View>
          <Explanations verification={verification} waits={mayAct} />
          {address !== null && (
            <SavingContext value={busy}>
              <AddressForm
                address={address}
                isNew={isNewAddress(address, verification.email)}
                onChange={setAddress}
                onCancel={stopEditing}
                onSave={() => change(address)}
              />
            </SavingContext>
          )}
          {mayAct && verification.status !== 'DONE' && (
            <Button
              kind="secondary"
              title={busy ? 'Enviando…' : 'Reenviar correo de confirmación'}
              disabled={busy}
              onPress={resend}
            />
          )}
        </>
      )}
      {read.isError && (
        <Button kind="quiet" title="Reintentar consulta" onPress={() => void read.refetch()} />
      )}
      {!!notice && <AppText accessibilityLiveRegion="polite">{notice}</AppText>}
    </Card>
  );
}

type StagesProps = {
  status: PedidoDominio['status'];
  verification: VerificacionDominio | undefined;
  isUnread: boolean;
};

/**
 * A failed read takes precedence over data kept from an earlier one, so a confirmation that was
 * already "DONE" is not shown as such while it can't be checked. Data that hasn't arrived counts
 * as pending, and so does "DONE" while a change of address is under way.
 */
const Stages = ({ status, verification, isUnread }: StagesProps) => (
  <View style={styles.list}>
    <AppText>
      {isRegistered(status) ? '✓ Dominio registrado' : '○ Registro del dominio en proceso'}
    </AppText>
    <AppText>
      {isUnread
        ? '○ No pudimos consultar la confirmación'
        : verification?.status !== 'DONE' || isUnderWay(verification)
          ? '○ Confirmación del correo pendiente'
          : '✓ Correo del titular confirmado'}
    </AppText>
    <AppText>
      {status === 'active'
        ? '✓ Buzón profesional activo'
        : '○ Activación automática del buzón pendiente'}
    </AppText>
  </View>
);

type AddressFormProps = {
  address: string;
  isNew: boolean;
  onChange: (address: string) => void;
  onCancel: () => void;
  onSave: () => void;
};

const AddressForm = ({ address, isNew, onChange, onCancel, onSave }: AddressFormProps) => (
  <>
    <Campo
      etiqueta="Correo de verificación"
      valor={address}
      onChange={onChange}
      teclado="email-address"
      autoCorrect={false}
    />
    <AppText kind="detail">
      Usa un correo al que tengas acceso. El cambio puede necesitar autorización en el correo
      anterior.
    </AppText>
    <View style={styles.pair}>
      <Button kind="secondary" title="Cancelar" style={styles.half} onPress={onCancel} />
      <Button title="Guardar correo" disabled={!isNew} style={styles.half} onPress={onSave} />
    </View>
  </>
);

/**
 * `waits` is true when the owner may act now. It hides the hint to open the link while the address
 * is being edited or changed, or before the domain is registered.
 */
type ExplanationsProps = { verification: VerificacionDominio; waits: boolean };

/** Explains the state of the e-mail confirmation, and what the owner can do about it. */
function Explanations({ verification, waits }: ExplanationsProps) {
  // The two states are independent, so several texts can show together: with "PENDING" and a
  // failed change, the owner sees both the hint and the error.
  const { status, change_status, pending_email } = verification;
  return (
    <>
      {waits && status === 'PENDING' && (
        <AppText kind="muted">
          Abre el enlace del correo de confirmación. Revisa también spam.
        </AppText>
      )}
      {isUnderWay(verification) && (
        <AppText kind="muted">
          {change_status === 'review'
            ? 'Estamos revisando el cambio solicitado. No necesitas volver a enviarlo.'
            : `Cambio a ${pending_email} en proceso. Puede requerir confirmación por correo.`}
        </AppText>
      )}
      {change_status === 'failed' && (
        <AppText kind="error">
          El cambio no se completó. Revisa la dirección y vuelve a intentarlo.
        </AppText>
      )}
      {status === 'EXPIRED' && (
        <AppText kind="error">La confirmación venció. Reenvía el correo para continuar.</AppText>
      )}
    </>
  );
}

/**
 * "dns_pending" counts because the domain itself is registered by then and only the mailbox is
 * outstanding.
 */
const isRegistered = (status: PedidoDominio['status']) =>
  status === 'active' || status === 'dns_pending';

/**
 * "failed", an empty value and a verification that hasn't loaded all count as no change under way.
 */
const isUnderWay = (verification: VerificacionDominio | undefined) =>
  verification?.change_status === 'pending' || verification?.change_status === 'review';

const isNewAddress = (text: string, current: string | null) =>
  isEmail(text) && text.trim().toLowerCase() !== current?.toLowerCase();

/**
 * Without a status, or with one such as 504, the request may still have been carried out, so the
 * text asks for a look at the current state before a retry. A 429 has to be tested by itself,
 * since it would otherwise be worded like other refusals, such as a 422.
 */
function whatFailed(failure: unknown): string {
  const status = httpStatus(failure);
  if (status === 429) return 'Espera unos minutos antes de volver a intentarlo.';
  if (!status || status >= 500) {
    return 'No pudimos confirmar la solicitud. Actualiza el estado antes de volver a intentar.';
  }
  return errorMessage(failure, 'Revisa el correo e intenta de nuevo.');
}

const styles = {
  list: { gap: 6 },
  address: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 2 },
  pair: { flexDirection: 'row', gap: 10 },
  half: { flex: 1 },
} as const;
