import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text } from 'react-native';

import { useDebounce } from '@/core/query/use-debounce';
import { listOf } from '@/corvane/kit/data/list-of';
import { usePaginatedList } from '@/corvane/kit/data/use-paginated-list';
import { useQuery } from '@/corvane/kit/data/use-query';
import { Icon, type IconName } from '@/corvane/kit/icons/icon';
import { useRouter } from '@/corvane/kit/navigation/router';
import { colors, fonts, spacing } from '@/corvane/kit/theme/tokens';
import { RowList } from '@/corvane/kit/ui/row-list';
import { SearchBar } from '@/corvane/kit/ui/search-bar';
import type { Company } from '@/corvane/records/companies/company';
import { CompanyCard } from '@/corvane/records/companies/company-card';
import { useCompanyUpdates } from '@/corvane/records/companies/company-updates';

import { rowsOfCompanies, type CompanyRow } from './company-rows';
import { readCityCounts, readStateCounts } from './counts';
import { FilterSheet } from './filter-sheet';

type Props = {
  /** With every new number above 0 the companies are read again. */
  reloadKey?: number;
  /** Learns how many companies there are in all. */
  onCount?: (total: number) => void;
};

/** The firm's customers, a card for each of their places, to be searched and filtered. */
export function CompaniesList({ reloadKey = 0, onCount }: Props) {
  const router = useRouter();
  const [typed, setTyped] = useState('');
  const [state, setState] = useState('');
  const [city, setCity] = useState('');
  const [choosing, setChoosing] = useState<'state' | 'city' | null>(null);
  const search = useDebounce(typed, 300).trim();
  const companies = usePaginatedList(
    'admin/companies',
    { search: search || null, state: state || null, city: city || null },
    listOf<Company>,
  );
  const counts = useQuery('admin/companies/state-counts', undefined, readStateCounts);
  const cities = useQuery(
    'admin/companies/city-counts',
    state ? { state } : undefined,
    readCityCounts,
  );
  const states = counts.data?.states ?? [];
  const total = counts.data?.total ?? 0;

  useCompanyUpdates(companies.refresh);
  const reload = useEffectEvent(companies.refresh);
  useEffect(() => {
    if (reloadKey > 0) reload();
  }, [reloadKey]);
  const tellCount = useEffectEvent((count: number) => onCount?.(count));
  useEffect(() => tellCount(total), [total]);

  const open = ({ company, location }: CompanyRow) =>
    router.push({
      pathname: '/companies/[id]',
      params: {
        id: String(company.id),
        locationId: String(location?.id ?? ''),
        name: company.name ?? '',
        phone: company.phone ?? '',
      },
    });

  const hasStates = states.length > 0;
  const hasCities = !!cities.data?.length;
  return (
    <>
      <SearchBar value={typed} onChangeText={setTyped} placeholder="Search companies..." />
      {(hasStates || hasCities) && (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          style={styles.filters}
          contentContainerStyle={styles.chips}
        >
          {hasStates && (
            <Chip
              label={state || 'All States'}
              icon="chevron-down"
              active={!!state}
              onPress={() => setChoosing('state')}
            />
          )}
          {hasCities && (
            <Chip
              label={city || 'All Cities'}
              icon="chevron-down"
              active={!!city}
              onPress={() => setChoosing('city')}
            />
          )}
          {(state || city) && (
            <Chip
              label="Clear"
              icon="close"
              onPress={() => {
                setState('');
                setCity('');
              }}
            />
          )}
        </ScrollView>
      )}
      <RowList
        list={{ ...companies, items: rowsOfCompanies(companies.items) }}
        keyOf={({ rowKey }) => rowKey}
        view={`${state} ${city} ${search}`}
        loading="Loading companies…"
        empty="No companies found"
        emptyIcon="business-outline"
        drawing={TALL_ROWS}
        renderRow={(row) => (
          <CompanyCard company={row.company} location={row.location} onPress={() => open(row)} />
        )}
      />
      {choosing === 'state' && (
        <FilterSheet
          title="Filter by State"
          searchPlaceholder="Search states…"
          all="All States"
          total={total}
          options={states}
          chosen={state}
          onChoose={setState}
          onClose={() => setChoosing(null)}
        />
      )}
      {choosing === 'city' && (
        <FilterSheet
          title="Filter by City"
          searchPlaceholder="Search cities…"
          all="All Cities"
          total={total}
          options={cities.data ?? []}
          chosen={city}
          onChoose={setCity}
          onClose={() => setChoosing(null)}
        />
      )}
    </>
  );
}

/** Few cards fill a screen. */
const TALL_ROWS = { initialNumToRender: 6, maxToRenderPerBatch: 6, windowSize: 7 };

type ChipProps = { label: string; icon: IconName; active?: boolean; onPress: () => void };

function Chip({ label, icon, active = false, onPress }: ChipProps) {
  const ink = active ? colors.onBrand : colors.textSecondary;
  return (
    <Pressable
      role="button"
      hitSlop={6}
      style={[styles.chip, active && styles.activeChip]}
      onPress={onPress}
    >
      <Text style={[styles.chipText, { color: ink }]} numberOfLines={1}>
        {label}
      </Text>
      <Icon name={icon} size={14} color={ink} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  filters: { flexGrow: 0, flexShrink: 0 },
  chips: { gap: spacing.sm, paddingHorizontal: spacing.lg, paddingBottom: spacing.md },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    maxWidth: 220,
    minHeight: 34,
    paddingHorizontal: spacing.md,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: colors.borderSubtle,
  },
  activeChip: { borderColor: colors.brand, backgroundColor: colors.brand },
  chipText: { flexShrink: 1, fontFamily: fonts.medium, fontSize: 13, lineHeight: 19 },
});
