import { useState, type Ref } from 'react';
import { View, type TextInput } from 'react-native';

import { Input } from '@/core/ui/input';
import { ChoiceButton } from '@/workshop/ui/choice-button';

import { ChoiceLayer } from './choice-layer';
import { COUNTRIES, DEFAULT_COUNTRY, findCountry, type Country } from './countries';
import { fold } from './fold';
import { joinPhone, splitPhone, typedPhone } from './phone-number';

type Props = {
  /** The input of the phone number, so that the parent can focus it. */
  ref?: Ref<TextInput>;
  kind: 'country' | 'phone';
  /**
   * A country's ISO code, or a phone such as "+52.5512345", depending on `kind`. Empty if there is
   * none.
   */
  value: string;
  onChange: (value: string) => void;
  /**
   * For a phone number without a calling code: the country whose code is added. The user can pick
   * or type another code.
   */
  country?: string;
  /** Shows the field in the error style. */
  wrong?: boolean;
};

/** A field for a country or for an international phone number. */
export function CountryPhone({ kind, ...field }: Props) {
  return kind === 'country' ? <CountryField {...field} /> : <PhoneField {...field} />;
}

type FieldProps = Omit<Props, 'kind'>;

function CountryField({ value, onChange, wrong }: FieldProps) {
  const [picking, setPicking] = useState(false);
  const chosen = value ? (findCountry(value) ?? DEFAULT_COUNTRY) : undefined;
  return (
    <>
      <ChoiceButton
        label="Seleccionar país"
        chosen={chosen?.name}
        placeholder="Selecciona tu país"
        wrong={wrong}
        onPress={() => setPicking(true)}
      />
      {picking && (
        <CountryLayer onChoose={({ code }) => onChange(code)} onClose={() => setPicking(false)} />
      )}
    </>
  );
}

function PhoneField({ ref, value, onChange, country = '', wrong }: FieldProps) {
  const [picking, setPicking] = useState(false);
  /** The country that was picked in this field, or recognised from a typed calling code. */
  const [own, setOwn] = useState<string>();
  const { prefix, number } = splitPhone(
    value,
    (findCountry(own ?? country) ?? DEFAULT_COUNTRY).prefix,
  );

  const type = (text: string) => {
    const typed = typedPhone(text, prefix);
    if (typed.country) setOwn(typed.country);
    onChange(typed.value);
  };
  const choose = (chosen: Country) => {
    setOwn(chosen.code);
    onChange(joinPhone(chosen.prefix, number.replace(/\D/g, '')));
  };

  return (
    <View style={styles.row}>
      <ChoiceButton
        label="Cambiar prefijo telefónico"
        chosen={`+${prefix}`}
        onPress={() => setPicking(true)}
      />
      <Input
        ref={ref}
        style={styles.number}
        value={number}
        onChangeText={type}
        aria-label="Número de teléfono"
        placeholder="Número de teléfono"
        wrong={wrong}
        keyboardType="phone-pad"
        autoComplete="tel"
      />
      {picking && <CountryLayer onChoose={choose} onClose={() => setPicking(false)} />}
    </View>
  );
}

type LayerProps = { onChoose: (country: Country) => void; onClose: () => void };

function CountryLayer({ onChoose, onClose }: LayerProps) {
  return (
    <ChoiceLayer
      title="Selecciona un país"
      closeLabel="Cerrar selector de país"
      searchLabel="Buscar país o prefijo"
      choices={COUNTRIES.map(({ code, name, prefix }) => ({
        key: code,
        text: name,
        detail: `+${prefix}`,
        words: fold(`${name} ${code} +${prefix}`),
      }))}
      empty="No encontramos ese país."
      onChoose={(code) => {
        onChoose(findCountry(code)!);
        onClose();
      }}
      onClose={onClose}
    />
  );
}

const styles = {
  row: { flexDirection: 'row', gap: 8 },
  number: { flex: 1 },
} as const;
