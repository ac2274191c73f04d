/*
 * Draws the step that the wizard is on and passes input back to it, holding no state of its own.
 * Step 1 checks a name, and the later steps appear only beneath an answer that says the name is
 * available. Editing the name discards that answer, so an owner's details or consent can't be
 * given for a name that hasn't been checked.
 */
import { View } from 'react-native';

import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { Card } from '@/core/ui/card';
import { Input } from '@/core/ui/input';
import { SavingContext } from '@/core/ui/saving-context';
import type { PedidoDominio } from '@/workshop/mail/types';

import { AvailableDomain } from './available-domain';
import { Consent } from './consent';
import { RegistrantForm } from './registrant-form';
import { domainStatus } from './status';
import type { DomainWizard } from './use-domain-wizard';

/**
 * The keys match the wizard's step type, so a step added there without a title here fails type
 * checking.
 */
const TITLES = { 1: 'Elige tu dominio', 2: 'Datos del titular', 3: 'Confirma tu dominio' };

type Props = {
  /**
   * The wizard belongs to the parent, so the owner's details outlast `RegistrantForm`, which
   * unmounts whenever the step changes.
   */
  wizard: DomainWizard;
  /** The workshop's earlier domain orders, which have expired or were refunded. */
  earlier: PedidoDominio[];
};

/** Three steps to a domain: its name, its owner, and the owner's consent. */
export function OrderWizard({ wizard, earlier }: Props) {
  // `answer` is null until a check succeeds, and then neither the refusal nor the later steps
  // show. Going back keeps it, so step 1 offers to continue without another check. The steps
  // receive `answer.domain`, the name the server replied about, instead of the typed text.
  const { step, domain, answer, busy } = wizard;
  return (
    <View style={styles.column}>
      {earlier.length > 0 && (
        <Card>
          {earlier.map((order) => (
            <View key={order.id}>
              <AppText kind="strong">{order.domain}</AppText>
              <AppText kind="detail">{domainStatus(order.status)}</AppText>
            </View>
          ))}
        </Card>
      )}
      <View style={styles.heading}>
        <AppText kind="detail">PASO {step} DE 3</AppText>
        <AppText kind="title">{TITLES[step]}</AppText>
      </View>
      <SavingContext value={busy}>
        {step === 1 && (
          <>
            <Input
              value={domain}
              onChangeText={wizard.changeDomain}
              aria-label="Dominio"
              placeholder="tapiceriasanjose.com"
              autoCapitalize="none"
              autoCorrect={false}
              keyboardType="url"
              enterKeyHint="search"
              onSubmitEditing={() => domain && wizard.check()}
            />
            <Button
              kind={answer?.available ? 'secondary' : 'primary'}
              title={busy ? 'Consultando…' : 'Consultar disponibilidad'}
              label="Consultar disponibilidad"
              disabled={!domain}
              onPress={wizard.check}
            />
          </>
        )}
        {answer && !answer.available && (
          <AppText kind="error">Ese dominio no está disponible. Prueba otro nombre.</AppText>
        )}
        {answer?.available && (
          <>
            <AvailableDomain domain={answer.domain} />
            {step === 1 && <Button title="Continuar →" onPress={() => wizard.goTo(2)} />}
            {step === 2 && <RegistrantForm domain={answer.domain} wizard={wizard} />}
            {step === 3 && <Consent wizard={wizard} />}
            {step !== 1 && (
              <Button
                kind="quiet"
                title="← Volver"
                onPress={() => wizard.goTo(step === 3 ? 2 : 1)}
              />
            )}
          </>
        )}
      </SavingContext>
    </View>
  );
}

const styles = {
  column: { gap: 16 },
  heading: { gap: 4 },
} as const;
