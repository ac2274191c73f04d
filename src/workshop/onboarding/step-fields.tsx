/*
 * Chooses the inputs for the step that the setup is on. Values are read from `datos` and edits go
 * back through `change` as partial records, so nothing is stored here. The case numbers are
 * indexes into `STEPS`, so reordering the steps means reordering both.
 */
import { Input } from '@/core/ui/input';
import { CountryPhone } from '@/workshop/countries/country-phone';
import DomainSetup from '@/workshop/domain/domain-setup';

import { CurrencyField } from './currency-field';
import { LogoPicker } from './logo-picker';
import type { Setup } from './use-setup';

/** The input fields of the current setup step. */
export function StepFields({ setup }: { setup: Setup }) {
  const { paso, datos, change } = setup;
  switch (paso) {
    // Submitting from the keyboard runs the same `goOn` as the footer button, so an empty name is
    // refused here too.
    case 0:
      return (
        <Input
          value={datos.nombre}
          onChangeText={(nombre) => change({ nombre })}
          aria-label="Nombre de tu negocio"
          placeholder="Nombre de tu negocio"
          maxLength={160}
          enterKeyHint="next"
          onSubmitEditing={setup.goOn}
        />
      );
    // The logo bypasses `change`: it is uploaded on its own and isn't part of the draft.
    case 1:
      return <LogoPicker logo={setup.logo} busy={setup.busy} onChoose={setup.chooseLogo} />;
    case 2:
      return (
        <>
          <Input
            value={datos.direccion}
            onChangeText={(direccion) => change({ direccion })}
            aria-label="Dirección"
            placeholder="Dirección"
            maxLength={255}
          />
          <Input
            value={datos.ciudad}
            onChangeText={(ciudad) => change({ ciudad })}
            aria-label="Ciudad"
            placeholder="Ciudad"
            maxLength={120}
          />
          <CountryPhone kind="country" value={datos.pais} onChange={(pais) => change({ pais })} />
        </>
      );
    // The country chosen in the step before is passed along with the phone number.
    case 3:
      return (
        <CountryPhone
          kind="phone"
          value={datos.telefono}
          country={datos.pais}
          onChange={(telefono) => change({ telefono })}
        />
      );
    case 4:
      return <CurrencyField value={datos.moneda} onChange={(moneda) => change({ moneda })} />;
    // Reached on the domain step, which has no continue button in the footer; `DomainSetup` ends
    // the setup through `finish`.
    default:
      return <DomainSetup onContinue={setup.finish} />;
  }
}
