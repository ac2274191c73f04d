/*
 * Creates a company and then its first address, in two requests of which the second can fail
 * alone. The draft holds the fields together with `made`, the company left from such a failure.
 * While that is set, saving sends only the address, and closing the form hands the company to
 * `onCreated`. A search above the fields suggests places, and `usePlaceFill` copies the chosen one
 * into the draft.
 */
import { useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { showAlert } from '@/core/device/dialogs';
import { inThisSpace } from '@/core/spaces/active-workstation';
import { SavingContext } from '@/core/ui/saving-context';
import { spacing } from '@/corvane/kit/theme/tokens';
import { FormSheet } from '@/corvane/kit/ui/forms/form-sheet';
import { LookupInput } from '@/corvane/kit/ui/forms/lookup-input';
import { TextField } from '@/corvane/kit/ui/forms/text-field';
import { useFormDraft } from '@/corvane/kit/ui/forms/use-form-draft';
import { text } from '@/corvane/kit/ui/styles';
import { PlaceSuggestions } from '@/corvane/records/places/place-suggestions';
import { placeDetails, type PlaceSuggestion } from '@/corvane/records/places/places';
import { usePlaces } from '@/corvane/records/places/use-places';

import { addFirstAddress, AddressNotSaved, createCompany } from './api';
import type { Company } from './company';

type Props = {
  visible: boolean;
  initialName: string;
  onClose: () => void;
  /**
   * Called when saving succeeds, or on closing if the company exists but its address wasn't saved.
   */
  onCreated: (company: Company) => void;
};

const EMPTY = {
  name: '',
  phone: '',
  street: '',
  city: '',
  state: '',
  zipcode: '',
  placeId: '',
  /**
   * The created company, if saving its address failed. Its name and phone can no longer be changed
   * here.
   */
  made: null as Company | null,
};
/**
 * The fields that the user can type in, compared in `usePlaceFill` to find edits. A field that is
 * filled in from a place but missing here would lose what was typed.
 */
const FIELDS = ['name', 'phone', 'street', 'city', 'state', 'zipcode'] as const;

/** The form for a new company, filled in by hand or from a Google place. */
export function AddCompanyModal({ visible, ...props }: Props) {
  // The key starts a new form for another initial name. Without it `search` would keep the old
  // one, since state takes its initial value only once.
  return visible && <CompanyForm key={props.initialName} {...props} />;
}

function CompanyForm({ initialName, onClose, onCreated }: Omit<Props, 'visible'>) {
  const form = useFormDraft({
    place: `new company ${initialName}`,
    title: 'New company',
    start: { ...EMPTY, name: initialName },
    whyNot: (failure) =>
      failure instanceof AddressNotSaved
        ? failure.message
        : 'Could not create company\nPlease try again.',
    onClose,
  });
  const { text: field } = form;
  // Once this is set, the name and phone are locked, because the request that carries them isn't
  // sent again.
  const { made } = form.fields;
  const [search, setSearch] = useState(initialName);
  const lookup = usePlaces(search);

  const choosePlace = usePlaceFill(form, search);

  const create = async () => {
    const { name, phone, street, city, state, zipcode, placeId } = form.fields;
    if (!name.trim()) return showAlert('Name required', 'Enter the company name.');
    // Lives outside `make` so that it survives an error there: if the address fails, the code
    // after the save still knows the company.
    let company = made;
    const make = async () => {
      // Wrapped before the company is awaited, so that the address goes to the same space even if
      // the user switches meanwhile.
      const addAddress = inThisSpace(addFirstAddress);
      const written = { name: name.trim(), phone: phone.trim() || null };
      // On a retry `company` starts as `made`, so this step is skipped and only the address is
      // sent.
      if (!company) {
        // The written values are added because the answer may hold little more than an id: `{ id:
        // 9 }` becomes `{ id: 9, name: 'Orbit', phone: null }`.
        company = { ...(await createCompany(written)), ...written };
      }
      // A state or zipcode alone doesn't count as an address, and the save then ends with the
      // company.
      if (city.trim() || street.trim()) {
        await addAddress(company, {
          street: street.trim(),
          city: city.trim(),
          state: state.trim(),
          zipcode: zipcode.trim(),
          google_place_id: placeId || null,
        });
      }
    };
    // The second function hands the company over after `make` has succeeded, and by then it is
    // set.
    const { failure } = await form.save(make, () => onCreated(company!));
    // Remember a created company, so that a retry doesn't create it twice.
    if (failure) form.change({ made: company });
  };

  // The frame's `onClose` can be absent. The sheet then gets none either, instead of a handler
  // that wouldn't close it.
  const { onClose: close } = form.frame;
  /** Closes the form. A company that was created is passed on, even if its address wasn't saved. */
  const closeWithMade = () => {
    close?.();
    if (made) onCreated(made);
  };

  return (
    <FormSheet
      {...form.frame}
      onClose={close && closeWithMade}
      saveLabel={made ? 'Save address' : 'Create company'}
      onSave={create}
    >
      <PlaceSuggestions lookup={lookup} maxHeight={260} onChoose={choosePlace}>
        <LookupInput
          icon="search"
          busy={lookup.searching}
          value={search}
          onChangeText={setSearch}
          placeholder="Search business on Google…"
          autoCapitalize="words"
        />
      </PlaceSuggestions>
      <View>
        <Text style={[text.muted, styles.hint]}>Not on Google? Enter it manually below.</Text>
        <SavingContext value={form.saving || !!made}>
          <TextField label="Name" required kind="name" {...field('name')} />
          <TextField label="Phone" kind="phone" {...field('phone')} />
        </SavingContext>
        <TextField label="Street" kind="name" {...field('street')} />
        <View style={styles.row}>
          <View style={styles.city}>
            <TextField label="City" kind="name" {...field('city')} />
          </View>
          <View style={styles.state}>
            <TextField label="State" autoCapitalize="characters" {...field('state')} />
          </View>
        </View>
        <TextField label="Zipcode" keyboardType="number-pad" {...field('zipcode')} />
      </View>
    </FormSheet>
  );
}

/** Fills the form in from a Google place, except for fields that the user edits while it loads. */
function usePlaceFill(form: ReturnType<typeof useFormDraft<typeof EMPTY>>, search: string) {
  // A ref rather than state, because a function that is still waiting for details must see a later
  // choice.
  const lastChosen = useRef<PlaceSuggestion>(null);
  return async (place: PlaceSuggestion) => {
    lastChosen.current = place;
    // A snapshot of the fields at the moment of choosing. A field that differs from it later
    // counts as edited by the user.
    const chosen = { ...form.fields, name: place.name || search };
    // Shows the place's name at once, without waiting for the details.
    form.change({ name: chosen.name });
    const details = await placeDetails(place.place_id);
    // Ignore these details if the user has chosen another place meanwhile, or closed the form.
    if (lastChosen.current !== place || !form.isShown()) return;
    // Without details the place's id is still kept, so that it can go out with an address typed by
    // hand.
    if (!details) return form.change({ placeId: place.place_id });
    // Missing details become empty text, so that nothing remains of a place chosen earlier.
    const filled = {
      name: details.google_business_name || chosen.name,
      phone: details.phone ?? '',
      street: details.street ?? '',
      city: details.city ?? '',
      state: details.state ?? '',
      zipcode: details.zipcode ?? '',
    };
    // Uses the function form because `form.fields` here dates from the render in which the place
    // was chosen and lacks later typing.
    form.change((now) => {
      // Keep what the user typed while the details were loading.
      const typed = FIELDS.filter((field) => now[field] !== chosen[field]);
      // If the phone was '' at the choice and is '555-0101' now, `kept` is `{ phone: '555-0101'
      // }`. It is spread after `filled`, so it wins over the phone from the details.
      const kept = Object.fromEntries(typed.map((field) => [field, now[field]]));
      return { ...filled, ...kept, placeId: details.google_place_id ?? place.place_id };
    });
  };
}

const styles = StyleSheet.create({
  hint: { marginVertical: spacing.md },
  row: { flexDirection: 'row', gap: spacing.md },
  city: { flex: 1, minWidth: 0 },
  state: { width: 96 },
});
