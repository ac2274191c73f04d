/*
 * Renders the input for one field of the business record, whose value and error belong to the
 * parent. The country, the e-mail address and the web domain have inputs of their own, which
 * `ChosenField` surrounds with a label and an error. Any other field becomes a `Campo`, adjusted
 * by the field's name. The domain is the exception to the flow through `value` and `onChange`: it
 * is read from `business` and never reports a change.
 */
import { useRouter } from 'expo-router';
import type { ReactNode } from 'react';
import { View, type KeyboardTypeOptions } from 'react-native';

import { useTextos } from '@/core/preferences/texts';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { FieldLabel } from '@/core/ui/field-label';
import { Campo } from '@/core/ui/text-field';
import type { CampoNegocio, DatosNegocio } from '@/workshop/business/types';
import { CountryPhone } from '@/workshop/countries/country-phone';

import { MailboxPicker } from './mailbox-picker';
import { textsOf } from './sections';

/**
 * A field that isn't listed gets `undefined`, which leaves the choice of keyboard to `Campo`.
 */
const KEYBOARDS: Partial<Record<CampoNegocio, KeyboardTypeOptions>> = {
  telefono: 'phone-pad',
  whatsapp: 'phone-pad',
};

type Props = {
  field: CampoNegocio;
  value: string;
  onChange: (value: string) => void;
  error: string | undefined;
  business: DatosNegocio;
};

/**
 * The input for one field of the business record: a text field, or a picker where the field has
 * one.
 */
export function BusinessField({ field, value, onChange, error, business }: Props) {
  const { label, placeholder } = textsOf(field);
  // All three elements are created on each render, but only the one looked up by `field` is
  // mounted, so the hooks of the others don't run.
  const chosen: Partial<Record<CampoNegocio, ReactNode>> = {
    pais: <CountryPhone kind="country" value={value} onChange={onChange} wrong={!!error} />,
    email: <MailboxPicker mailboxes={business.buzones ?? []} chosen={value} onChoose={onChange} />,
    web: <OwnDomain domain={business.dominio} />,
  };
  // An element is truthy whatever it will render. So `web` takes this branch even without a
  // domain, when `OwnDomain` shows its button.
  if (chosen[field]) {
    return (
      <ChosenField label={label} error={error}>
        {chosen[field]}
      </ChosenField>
    );
  }

  // The description is the only multiline field and may have 2000 characters; the others stop at
  // 255.
  const isLong = field === 'descripcion';
  // Account names are typed as they are, so the keyboard must not capitalise their first letter.
  const isName = field === 'instagram' || field === 'facebook';
  return (
    <Campo
      etiqueta={label}
      valor={value}
      onChange={onChange}
      placeholder={placeholder}
      teclado={KEYBOARDS[field]}
      autoCapitalize={isName ? 'none' : 'sentences'}
      multilinea={isLong}
      maxLength={isLong ? 2000 : 255}
      error={error}
    />
  );
}

type ChosenProps = { label: string; error: string | undefined; children: ReactNode };

function ChosenField({ label, error, children }: ChosenProps) {
  // `error` goes through `textos` before it is shown. An empty string counts as no error, just
  // like `undefined`.
  const textos = useTextos();
  return (
    <View style={{ gap: 8 }}>
      <FieldLabel text={label} />
      {children}
      {!!error && <AppText kind="error">{textos(error)}</AppText>}
    </View>
  );
}

/** The workshop's web domain, which can't be edited here, or a button to order one. */
function OwnDomain({ domain }: { domain: string | null | undefined }) {
  const { st } = useThemeStyles(styles);
  const router = useRouter();
  // Null, undefined and an empty string all lead to the button. The hooks have to stay above this
  // return, so that their order is the same with and without a domain.
  if (!domain) {
    return (
      <Button
        kind="secondary"
        title="Elegir dominio →"
        label="Elegir dominio"
        onPress={() => router.push('/taller/dominio')}
      />
    );
  }
  return (
    <View style={st.domainInput}>
      <AppText selectable>{domain}</AppText>
    </View>
  );
}

/**
 * `as const` keeps values such as 'center' as literals; widened to `string`, they would not fit
 * React Native's style types.
 */
const styles = (C: Tema) =>
  ({
    domainInput: {
      minHeight: 48,
      justifyContent: 'center',
      paddingHorizontal: 14,
      paddingVertical: 10,
      borderRadius: 12,
      borderWidth: 1,
      borderColor: C.border,
    },
  }) as const;
