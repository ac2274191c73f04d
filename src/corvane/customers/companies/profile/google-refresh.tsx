/*
 * Looks up a place by typed text and copies the chosen one into the company and location drafts.
 * Choosing a suggestion starts a job that fetches the details, fills in the drafts and then saves
 * the company before the location. Only known values are copied, so gaps in the place data don't
 * erase what the drafts hold.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { OddAnswer } from '@/core/api/answers';
import { SavingContext } from '@/core/ui/saving-context';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { FormField } from '@/corvane/kit/ui/forms/form-field';
import { LookupInput } from '@/corvane/kit/ui/forms/lookup-input';
import { PlaceSuggestions } from '@/corvane/records/places/place-suggestions';
import { placeDetails, type PlaceSuggestion } from '@/corvane/records/places/places';
import { usePlaces } from '@/corvane/records/places/use-places';

import type { CompanyForm } from './use-company-form';

/** A search field that fills in a company and its location from Google's place data. */
export function GoogleRefresh({ form: { company, site } }: { form: CompanyForm }) {
  const [search, setSearch] = useState('');
  const lookup = usePlaces(search);
  const { id, name: title } = company.fields;
  const { busy, run } = useJobs(`place of company ${id}`, title || 'Company');

  const pullFromGoogle = (suggestion: PlaceSuggestion) => {
    // Emptying the search text at once ends the lookup for it, without waiting for the details.
    setSearch('');
    const pull = async () => {
      const place = await placeDetails(suggestion.place_id);
      // This comes before the first change to a draft, so a place without details leaves both as
      // they were.
      if (!place) throw new OddAnswer();
      // Fields that Google has no value for are kept, including edits made during the request.
      const { street, city, state, zipcode, phone } = place;
      // The details' own name goes first, then the suggestion's. If both are empty the result is
      // null, which whatIsKnown drops, so the company keeps its name.
      const name = place.google_business_name || suggestion.name || null;
      const fillInSite = () => site.set(whatIsKnown({ street, city, state, zipcode }));
      company.set(whatIsKnown({ name, phone }));
      // A location with an id exists already, so filling it in early can't lead to a second one.
      if (site.fields.id) fillInSite();
      await company.save();
      // Fill in a new location only once the company is saved. Closing the form during that save
      // would create the location, and the next request would create it again.
      if (!site.fields.id) fillInSite();
      // These values are passed to the save directly, as the form has no inputs for them. The
      // place id falls back to the one from the suggestion.
      await site.save({
        google_place_id: place.google_place_id || suggestion.place_id,
        google_business_name: name || company.fields.name,
        formatted_address: place.formatted_address,
        latitude: place.latitude,
        longitude: place.longitude,
      });
    };
    const whyNot = 'Google could not be asked. Please try again.';
    void run(`pull ${suggestion.place_id}`, pull, 'Nothing was changed', { whyNot });
  };

  // The raised zIndex applies only while there are suggestions, so that their list can lie over
  // the fields that follow.
  return (
    <View style={lookup.places.length > 0 && { zIndex: 1 }}>
      <FormField label="Update from Google">
        <PlaceSuggestions
          lookup={lookup}
          maxHeight={260}
          icon="business-outline"
          endIcon="download-outline"
          onChoose={pullFromGoogle}
        >
          <SavingContext value={busy}>
            <LookupInput
              icon="search"
              busy={lookup.searching || busy}
              value={search}
              onChangeText={setSearch}
              placeholder="Search Google to refresh data…"
            />
          </SavingContext>
        </PlaceSuggestions>
      </FormField>
    </View>
  );
}

type Texts<Name extends string> = Record<Name, string | null | undefined>;

/**
 * Drops null and undefined but keeps empty strings: { street: "Main St", city: null, state: "" }
 * becomes { street: "Main St", state: "" }. The cast is needed because Object.fromEntries loses
 * the field names.
 */
const whatIsKnown = <Name extends string>(fields: Texts<Name>) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value != null)) as Partial<
    Record<Name, string>
  >;
