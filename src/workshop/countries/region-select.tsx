/*
 * Lets the user pick a state or province of a country that the parent supplies. A hint takes the
 * button's place while there is no country or if the country has no regions. The picker identifies
 * regions by code, but the parent stores their `value`, so a choice is translated before it is
 * passed on.
 */
import { useState } from 'react';

import { AppText } from '@/core/ui/app-text';
import { ChoiceButton } from '@/workshop/ui/choice-button';

import { ChoiceLayer } from './choice-layer';
import { fold } from './fold';
import { regionsFor } from './regions';

type Props = {
  /** The code of the chosen country, empty when there is none. */
  country: string;
  /**
   * The `value` of a region: "Córdoba" in Argentina, but "AB" for Alberta, as Canada uses codes.
   */
  value: string;
  onChange: (value: string) => void;
  /** Shows the field in the error style. */
  wrong?: boolean;
};

/** The field for the state or the province of an address. */
export function RegionSelect({ country, value, onChange, wrong }: Props) {
  const [picking, setPicking] = useState(false);
  const regions = regionsFor(country);
  // Undefined if `value` isn't a region of this country, for example after a change of country;
  // the button then has no chosen text.
  const chosen = regions.find((region) => region.value === value);

  if (!country) return <AppText kind="muted">Selecciona primero el país.</AppText>;
  if (!regions.length) return <AppText kind="muted">No requiere estado o provincia.</AppText>;
  return (
    <>
      <ChoiceButton
        label="Seleccionar estado o provincia"
        chosen={chosen && `${chosen.name} (${chosen.code})`}
        placeholder="Selecciona estado / provincia"
        wrong={wrong}
        onPress={() => setPicking(true)}
      />
      {picking && (
        <ChoiceLayer
          title="Estado / provincia"
          searchLabel="Buscar estado o provincia"
          placeholder="Buscar por nombre o código"
          choices={regions.map(({ code, name }) => ({
            key: code,
            text: `${name} · ${code}`,
            words: fold(`${name} ${code}`),
          }))}
          empty="No encontramos ese estado o provincia."
          onChoose={(code) => {
            onChange(regions.find((region) => region.code === code)!.value);
            setPicking(false);
          }}
          onClose={() => setPicking(false)}
        />
      )}
    </>
  );
}
