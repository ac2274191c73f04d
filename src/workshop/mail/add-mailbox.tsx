/*
 * Asks for the part of a new address before the @ and shows the full address as it is typed. The
 * name is a draft that is cleared after a successful creation, or on leaving while nothing is
 * running. Without a domain nothing can be created, and a button leads to the shop instead.
 */
import { useRouter } from 'expo-router';

import { useDraft } from '@/core/session/use-draft';
import { useForgetOnLeave } from '@/core/session/use-forget-on-leave';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { Input } from '@/core/ui/input';

import { OverInbox } from './over-inbox';
import { useMailWords } from './words';

type Props = {
  /** The workshop's web domain. Undefined until it is active. */
  domain: string | undefined;
  busy: boolean;
  onBack: () => void;
  /** Resolves to whether the mailbox was created. */
  onAdd: (name: string) => Promise<boolean>;
};

/** The page for adding a mailbox on the workshop's own domain. */
export function AddMailbox({ domain, busy, onBack, onAdd }: Props) {
  const router = useRouter();
  const { t } = useMailWords();
  // The field lowercases and trims each change before storing it, so "Ventas " is kept as "ventas"
  // and `add` can pass the draft on as it is.
  const { draft: name, setDraft: setName, clear } = useDraft('new mailbox', '');
  useForgetOnLeave(() => {
    if (!busy) clear();
  });
  const add = async () => {
    // After a failure the name stays in the field for another try.
    if (await onAdd(name)) clear();
  };
  // With an empty name the preview shows the sample word before the @, but the button stays
  // disabled until a name is typed.
  return (
    <OverInbox onBack={onBack}>
      <AppText kind="title">{t('Una dirección para cada tarea')}</AppText>
      <AppText kind="muted">{t('Elige un nombre: ventas, facturas o contacto.')}</AppText>
      <Input
        value={name}
        onChangeText={(text) => setName(text.toLowerCase().trim())}
        aria-label={t('Nombre del nuevo buzón')}
        placeholder={t('ventas')}
        autoCapitalize="none"
        autoCorrect={false}
        readOnly={busy}
      />
      <AppText kind="strong">
        {domain
          ? `${name || t('ventas')}@${domain}`
          : t('Configura tu dominio para agregar buzones.')}
      </AppText>
      <Button
        title={t(busy ? 'Creando…' : 'Agregar buzón')}
        disabled={busy || !name || !domain}
        onPress={() => void add()}
      />
      {!domain && (
        <Button
          kind="quiet"
          icon="storefront-outline"
          title={t('Ver dominios en Tienda')}
          onPress={() => router.push('/taller/tienda')}
        />
      )}
    </OverInbox>
  );
}
