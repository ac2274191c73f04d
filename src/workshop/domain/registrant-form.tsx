/*
 * Builds one control for each entry of `REGISTRANT_FIELDS`, in that order, with values and errors
 * read from the wizard. Edits go straight to the wizard, which also drops the errors of the fields
 * that changed. The button has the wizard validate everything: it either moves on to the consent
 * step or returns the errors, and the first of these directs the focus.
 */
import { useRef } from 'react';
import { View, type TextInput } from 'react-native';

import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { FieldLabel } from '@/core/ui/field-label';
import { Campo } from '@/core/ui/text-field';
import { CountryPhone } from '@/workshop/countries/country-phone';
import { RegionSelect } from '@/workshop/countries/region-select';

import { REGISTRANT_FIELDS, type RegistrantField } from './registrant';
import type { DomainWizard } from './use-domain-wizard';

type Props = { domain: string; wizard: DomainWizard };

/** The form for the contact details of the domain's owner. */
export function RegistrantForm({ domain, wizard }: Props) {
  const { contact, errors, changeContact } = wizard;
  // The inputs by field, so that `review` can focus one. A ref suffices because nothing drawn
  // depends on it.
  const fields = useRef(new Map<RegistrantField, TextInput | null>());
  const country = contact.CountryCode ?? '';

  // The errors are taken from the return value, since `errors` still holds those of the current
  // render.
  const review = () => {
    const found = wizard.review();
    // Focus the first invalid field, which may have been scrolled out of view.
    const first = REGISTRANT_FIELDS.find(([field]) => found[field]);
    // Country and region register no input, so for them this does nothing.
    if (first) fields.current.get(first[0])?.focus();
  };

  // React passes null when an input goes away, which overwrites the stale one. `void` discards the
  // Map that `set` returns, as a ref callback shouldn't return it.
  const keep = (field: RegistrantField) => (input: TextInput | null) =>
    void fields.current.set(field, input);

  const control = (field: RegistrantField) => {
    const value = contact[field] ?? '';
    const change = (text: string) => changeContact({ [field]: text });
    const wrong = !!errors[field];
    switch (field) {
      case 'PhoneNumber':
        return (
          <CountryPhone
            ref={keep(field)}
            kind="phone"
            value={value}
            onChange={change}
            country={country}
            wrong={wrong}
          />
        );
      // A region belongs to its country, so choosing another country empties it in the same
      // update. "Puebla" left over from MX would be rejected under CA.
      case 'CountryCode':
        return (
          <CountryPhone
            kind="country"
            value={value}
            onChange={(code) => changeContact({ CountryCode: code, State: '' })}
            wrong={wrong}
          />
        );
      case 'State':
        return <RegionSelect country={country} value={value} onChange={change} wrong={wrong} />;
      // Undefined tells the list below to draw an ordinary text field, which brings its own label
      // and error text.
      default:
        return undefined;
    }
  };

  return (
    <>
      <AppText kind="muted">
        Usa un correo al que ya tengas acceso para verificar la titularidad. Tu nuevo correo
        profesional será admin@{domain}.
      </AppText>
      {REGISTRANT_FIELDS.map(([field, label]) => {
        const choice = control(field);
        return choice ? (
          <View key={field} style={styles.field}>
            <FieldLabel text={label} />
            {choice}
            {!!errors[field] && <AppText kind="error">{errors[field]}</AppText>}
          </View>
        ) : (
          <Campo
            key={field}
            ref={keep(field)}
            etiqueta={label}
            placeholder={label}
            valor={contact[field] ?? ''}
            onChange={(text) => changeContact({ [field]: text })}
            autoCapitalize={field === 'Email' ? 'none' : 'words'}
            teclado={field === 'Email' ? 'email-address' : 'default'}
            error={errors[field]}
          />
        );
      })}
      <Button title="Revisar pedido →" onPress={review} />
    </>
  );
}

const styles = { field: { gap: 8 } } as const;
