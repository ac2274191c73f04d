/*
 * Offers companies to link in one list whose content depends on the search text. Below two
 * characters it lists the companies already fetched; from two on, it shows what `findCompanies`
 * returns for known companies and Google places. Tapping a known company selects it directly,
 * while a place first goes through `companyOfPlace`, and the form for manual entry reports its new
 * company itself. All three paths end in `select`, which hands over the company and closes the
 * picker.
 */
import { useEffect, useRef, useState } from 'react';

import { showAlert } from '@/core/device/dialogs';
import { listOf } from '@/corvane/kit/data/list-of';
import { rowsAtHand, rowsOfQuery, searchedRows } from '@/corvane/kit/data/row-source';
import { useJobs } from '@/corvane/kit/data/use-jobs';
import { useLookup } from '@/corvane/kit/data/use-lookup';
import { useQuery } from '@/corvane/kit/data/use-query';
import type { IconName } from '@/corvane/kit/icons/icon';
import { PickLabel } from '@/corvane/kit/ui/pick-label';
import { PickRow } from '@/corvane/kit/ui/pick-row';
import { PickerSheet } from '@/corvane/kit/ui/picker-sheet';
import type { PlaceSuggestion } from '@/corvane/records/places/places';

import { AddCompanyModal } from './add-company-modal';
import { AddressNotSaved, companyOfPlace, findCompanies } from './api';
import type { Company } from './company';

type Props = {
  visible: boolean;
  onClose: () => void;
  /** Called with the chosen company, before the picker closes. */
  onSelect: (company: Company) => void;
};

/** Lets the user find a company, or create one from a Google place or by hand. */
export function CompanyPicker({ visible, ...props }: Props) {
  // `Picker` is mounted only while visible, so each opening starts with an empty search and a
  // closed form, and hiding it runs the cleanup that blocks late selections.
  return visible && <Picker {...props} />;
}

type Row = {
  key: string;
  title: string;
  subtitle?: string | null;
  icon?: IconName;
  addsIt?: boolean;
  onPress?: () => void;
};

function Picker({ onClose, onSelect }: Omit<Props, 'visible'>) {
  const [search, setSearch] = useState('');
  const [typing, setTyping] = useState(false);
  const all = useQuery('admin/companies', { per_page: 100 }, listOf<Company>);
  const { found: answer, searching } = useLookup(search, findCompanies);
  const { busy, run } = useJobs('new company', 'New company');
  const typed = search.trim();

  const open = useRef(true);
  // Setup sets the ref to true again because React's Strict Mode runs cleanup and setup a second
  // time in development. With the initial value alone, `select` would then ignore every choice.
  useEffect(() => {
    open.current = true;
    return () => {
      open.current = false;
    };
  }, []);

  // Creating a company can finish after the picker has gone. The company then still exists, but
  // neither callback is called.
  const select = (company: Company) => {
    if (!open.current) return;
    onSelect(company);
    onClose();
  };
  // `AddressNotSaved` means that the company itself was created, so it is selected after the
  // alert. Other failures are thrown on to `run`, whose `inline` handler opens the form. `typed`
  // is the text at the time of the tap and serves as the name if Google gives none.
  const choosePlace = async (place: PlaceSuggestion) => {
    const make = async () => {
      try {
        select(await companyOfPlace(place, typed));
      } catch (failure) {
        if (!(failure instanceof AddressNotSaved)) throw failure;
        showAlert('Address not saved', failure.message);
        select(failure.company);
      }
    };
    await run(`of ${place.place_id}`, make, 'Could not create company', {
      // If the company can't be created, open the form to enter it by hand. The answer "Don't save it
      // again" doesn't count as a failure.
      inline: () => {
        setTyping(true);
        return true;
      },
    });
  };

  // The prefixes in the keys keep companies, places and headings apart, since all of them can be
  // in the same list.
  const companyRow = (company: Company): Row => ({
    key: `company ${company.id}`,
    icon: 'business',
    title: company.name || `Company #${company.id}`,
    subtitle: company.phone,
    onPress: () => select(company),
  });
  // A place without a name has its address as the title, so the subtitle is left out to avoid
  // showing the address twice.
  const placeRow = (place: PlaceSuggestion): Row => ({
    key: `place ${place.place_id}`,
    icon: 'business-outline',
    title: place.name || place.formatted_address,
    subtitle: place.name ? place.formatted_address : null,
    addsIt: true,
    onPress: () => choosePlace(place),
  });

  // A heading is a row without an icon, which is how `PickerRow` recognizes it. Without rows there
  // is no heading either, so `matches` is empty only if both sections are: one company alone gives
  // two entries.
  const section = (title: string, rows: Row[]) =>
    rows.length > 0 ? [{ key: title, title }, ...rows] : [];
  const matches = [
    ...section('In your CRM', (answer?.companies ?? []).map(companyRow)),
    ...section('Add from Google', (answer?.places ?? []).map(placeRow)),
  ];
  const byHand: Row = {
    key: 'by hand',
    icon: 'add-circle-outline',
    title: `Not found — add “${typed}” manually`,
    onPress: () => setTyping(true),
  };
  // Surrounding spaces don't count: " J " has a length of 1 and still shows the fetched companies.
  const short = typed.length < 2;
  // The row for manual entry appears only when nothing matches and the search is over. Until then
  // the list stays empty, so that the user isn't told "Not found" too early.
  const found = matches.length > 0 || searching ? matches : [byHand];
  const rows = short ? (all.data ?? []).map(companyRow) : found;

  return (
    <>
      <PickerSheet
        title="Link a company"
        search={search}
        onSearch={setSearch}
        searchPlaceholder="Search your CRM or Google…"
        searching={searching || busy}
        searchFirst
        list={short ? { ...searchedRows(rowsOfQuery(all)), items: rows } : rowsAtHand(rows)}
        keyOf={({ key }) => key}
        empty={short ? 'Type to search companies' : 'Searching…'}
        emptyIcon="business-outline"
        renderRow={(row) => <PickerRow row={row} resting={busy} />}
        onClose={onClose}
      />
      <AddCompanyModal
        visible={typing}
        initialName={typed}
        onClose={() => setTyping(false)}
        onCreated={select}
      />
    </>
  );
}

function PickerRow({ row, resting }: { row: Row; resting: boolean }) {
  const { title, subtitle, icon, addsIt, onPress } = row;
  if (!icon) return <PickLabel>{title}</PickLabel>;
  return (
    <PickRow
      icon={icon}
      title={title}
      titleLines={2}
      subtitle={subtitle}
      endIcon={addsIt ? 'add' : undefined}
      disabled={resting}
      onPress={onPress}
    />
  );
}
