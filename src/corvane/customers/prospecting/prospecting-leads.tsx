/*
 * Lets the user pick a city of the state and search its leads. The cities are read first, and the
 * first of them becomes the default; only then does the query for leads get a path. `newLeads`
 * filters and orders what comes back, and the title's count, the ranks and the number of unscored
 * leads are all taken from that one list. Opening a row goes to the lead's own page.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { dataOf, recordsOf } from '@/core/api/answers';
import { formatNumberAs } from '@/core/format/formatters';
import { useDebounce } from '@/core/query/use-debounce';
import { listOf } from '@/corvane/kit/data/list-of';
import { rowsOfQuery } from '@/corvane/kit/data/row-source';
import { useQuery } from '@/corvane/kit/data/use-query';
import { Icon } from '@/corvane/kit/icons/icon';
import { useRouter } from '@/corvane/kit/navigation/router';
import { colors, spacing } from '@/corvane/kit/theme/tokens';
import { RowList } from '@/corvane/kit/ui/row-list';
import { SearchBar } from '@/corvane/kit/ui/search-bar';
import { SelectSheet } from '@/corvane/kit/ui/select-sheet';
import { text, uiStyles } from '@/corvane/kit/ui/styles';

import { JobButtons } from './job-buttons';
import { LeadRow } from './lead-row';
import { newLeads } from './lead-rules';
import type { ProspectLead } from './prospect';
import { CITIES_PATH, LEADS_PATH } from './prospecting-api';

type City = { city: string; total?: number | null };

const citiesIn = (body: unknown) => recordsOf<City>(dataOf<{ cities?: unknown }>(body).cities);

type Props = { workstation: number; state: string };

/** The new leads in one city, highest score first, with buttons to find more. */
export function ProspectingLeads({ workstation, state }: Props) {
  const router = useRouter();
  // Undefined until the cities arrive. The parent gives this component a new key for another
  // workstation or state, so a city pinned for one state can't carry over to the next.
  const [chosenCity, setChosenCity] = useState<string>();
  const [choosing, setChoosing] = useState(false);
  // Kept as typed, so that a space at the end survives while the user is still writing. Only the
  // request gets the trimmed text.
  const [search, setSearch] = useState('');

  const cities = useQuery(CITIES_PATH, { state }, citiesIn);
  // Pin the first default city, so that a refetch in which another has more leads doesn't switch to
  // it.
  const city = chosenCity ?? cities.data?.[0]?.city;
  // Setting state during render makes React render again at once. The condition ends that: on the
  // next pass both are equal. Without any cities both are undefined, and nothing is set.
  if (city !== chosenCity) setChosenCity(city);
  // All leads are asked for at once, because they are filtered, ranked and counted here; a single
  // page would give wrong totals. The text " pizza " is sent as "pizza" after 300 ms without a
  // change, and a blank one becomes undefined.
  const asked = { per_page: 'all', city, search: useDebounce(search.trim(), 300) || undefined };
  const query = useQuery(city ? LEADS_PATH : null, asked, listOf<ProspectLead>);

  // Without a city there is no request for leads, so the list takes its status from the cities
  // instead.
  const source = city ? rowsOfQuery(query) : rowsOfQuery(cities);
  // Leads with a status such as "contacted" are left out, so the title can show fewer than the
  // city's total in the sheet. Ranks are given after the search: two matches are ranked 1 and 2.
  const shown = newLeads(query.data ?? []);
  const place = city ?? state;

  return (
    <>
      <View style={styles.title}>
        <Text style={[text.heading, styles.grows]} role="heading" numberOfLines={1}>
          {`${state} · ${formatNumberAs(shown.length)}`}
        </Text>
        {!!cities.data?.length && (
          <CityPill city={city ?? 'City'} onPress={() => setChoosing(true)} />
        )}
      </View>
      <RowList
        list={{
          ...source,
          items: shown.map((lead, i) => ({ lead, rank: i + 1 })),
        }}
        keyOf={({ lead }) => lead.id}
        view={city}
        headerStays
        header={
          <>
            <SearchBar
              value={search}
              onChangeText={setSearch}
              placeholder="Search restaurants..."
            />
            <JobButtons
              workstation={workstation}
              city={city}
              place={place}
              unscored={shown.filter(({ score }) => score == null).length}
            />
          </>
        }
        loading="Loading leads…"
        empty={`No new prospects in ${place}. Run Scan to fetch more.`}
        emptyIcon="search-outline"
        renderRow={({ lead, rank }) => (
          <LeadRow lead={lead} rank={rank} onOpen={() => router.push(`/prospecting/${lead.id}`)} />
        )}
      />
      <SelectSheet
        visible={choosing}
        title="City"
        options={(cities.data ?? []).map((one) => ({
          id: one.city,
          label: one.total ? `${one.city}  (${one.total})` : one.city,
        }))}
        selectedId={city}
        onSelect={(chosen) => {
          // From here on the user's choice takes precedence over the default, even if the order of
          // the cities changes.
          setChosenCity(chosen);
          setChoosing(false);
        }}
        onClose={() => setChoosing(false)}
      />
    </>
  );
}

/**
 * The label adds "City:" because the visible text is just a name. With 6 points of `hitSlop` above
 * and below, the minimum height of 36 gives a touch area of 48.
 */
const CityPill = ({ city, onPress }: { city: string; onPress: () => void }) => (
  <Pressable
    role="button"
    aria-label={`City: ${city}`}
    hitSlop={6}
    style={({ pressed }) => [styles.pill, pressed && uiStyles.pressed]}
    onPress={onPress}
  >
    <Icon name="location-outline" size={14} color={colors.textSecondary} />
    <Text style={[text.smallName, styles.city]} numberOfLines={1}>
      {city}
    </Text>
    <Icon name="chevron-down" size={14} color={colors.textSecondary} />
  </Pressable>
);

/**
 * The pill stops at 180 points and its name shrinks, so a long city name is cut off and the
 * chevron stays in view.
 */
const styles = StyleSheet.create({
  title: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.md,
    marginHorizontal: spacing.lg,
    marginBottom: spacing.md,
  },
  grows: { flex: 1 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    maxWidth: 180,
    minHeight: 36,
    paddingHorizontal: spacing.md,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: colors.border,
    backgroundColor: colors.surface2,
  },
  city: { flexShrink: 1 },
});
