/*
 * Shows one list of radio options for two settings, the account's language or its time zone. The
 * route decides which, and that choice fixes the field to save, the options and the texts, while
 * the rest of the screen is shared. A press on a row goes to `choose`, which saves the one changed
 * field as a job and reports the result in the line above the list. The mark on a row follows the
 * stored preferences, not the press. Rows are disabled while the job runs or the preferences are
 * pending, so a second choice can't overlap the first.
 */
import { useState } from 'react';
import { ActivityIndicator, Pressable, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';
import { zoneName } from '@/core/format/formatters';
import { useRouteTexts } from '@/core/navigation/route-params';
import { usePreferencias } from '@/core/preferences/use-preferences';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import { RecycledList } from '@/core/ui/recycled-list';
import { RetryText } from '@/core/ui/retry-text';
import { SearchField } from '@/core/ui/search-field';
import { Vacio } from '@/core/ui/states';
import { PantallaTaller } from '@/core/ui/titled-screen';
import { useJobs } from '@/core/ui/use-jobs';
import { useListSearch } from '@/core/ui/use-list-search';

import { timeZones, zoneMatches } from './time-zones';

/**
 * `value` is what gets saved, compared with the stored preference and used as the list key.
 * `label` is only shown or read aloud.
 */
type Option = { value: string; label: string };

const LANGUAGES: Option[] = [
  { value: 'es', label: 'Español' },
  { value: 'en', label: 'English' },
];
/**
 * Built once, when the module loads, so that a search only has to filter it. The zone that the
 * device had at that moment stays first until the app is loaded again.
 */
const ZONES: Option[] = timeZones().map((value) => ({ value, label: zoneName(value) }));

/**
 * The screen for choosing the language, if the route has `tipo=idioma`, or otherwise the time zone.
 */
export function PreferenciasCuenta() {
  const { C, st } = useThemeStyles(styles);
  const { bottom } = useSafeAreaInsets();
  const ofLanguage = useRouteTexts().tipo === 'idioma';
  const { preferencias, t, guardar, isPending, isError, refetch } = usePreferencias();
  const { search, find, atTop } = useListSearch<Option>();
  const [message, setMessage] = useState('');
  // This name both reads the stored value and is the key of the saved change, so it must match the
  // field's name in the preferences.
  const field = ofLanguage ? 'idioma' : 'zona_horaria';
  // The job's name contains the field, which keeps the jobs of the two settings apart.
  const { busy: saving, run } = useJobs(
    `own ${field}`,
    ofLanguage ? ['Idioma', 'Language'] : ['Zona horaria', 'Time zone'],
  );
  // An empty search keeps all zones, since every string includes the empty string. The two
  // languages are never filtered.
  const options = ofLanguage ? LANGUAGES : ZONES.filter(({ value }) => zoneMatches(value, search));
  const busy = saving || isPending;

  // Clears the last message first, so that an old "Guardado" isn't taken for the result of this
  // choice.
  const choose = async (value: string) => {
    setMessage('');
    const changed = { [field]: value };
    // The success text is in the language that applies after the save. Choosing `en` in a Spanish
    // app gives "Saved", and choosing a time zone keeps the language already in `preferencias`.
    // `t` can't be used here, because it still belongs to the render before the change.
    const done = { ...preferencias, ...changed }.idioma === 'en' ? 'Saved' : 'Guardado';
    // After a failure the language is still the current one, so here `t` is right.
    const notSaved = t(
      'No se pudo guardar. Inténtalo de nuevo.',
      'Could not save. Please try again.',
    );
    // The two outcomes reach the message line by different ways: a failure through `inline`, a
    // success through the result of `run`.
    const isSaved = await run(
      value,
      () => guardar(changed),
      t('No se pudo guardar', 'Could not save'),
      { inline: () => setMessage(notSaved) },
    );
    if (isSaved) setMessage(done);
  };

  // `extraData` holds what the rows depend on besides `data`. For the languages `data` is the same
  // array in each render, so without it the rows could keep an old mark or stay disabled. With
  // `keyboardShouldPersistTaps="handled"`, a tap on a zone chooses it even while the search
  // keyboard is open, instead of only closing the keyboard.
  return (
    <PantallaTaller titulo={ofLanguage ? t('Idioma', 'Language') : t('Zona horaria', 'Time zone')}>
      <View style={st.head}>
        <AppText kind="muted">
          {ofLanguage
            ? t('Elige el idioma de tu cuenta.', 'Choose your account language.')
            : t('Se aplica a las horas de tu agenda.', 'Used for your calendar times.')}
        </AppText>
        {!ofLanguage && (
          <SearchField
            value={search}
            onChange={find}
            label={t('Buscar zona horaria', 'Search time zones')}
            placeholder={t('Buscar ciudad o región', 'Search city or region')}
          />
        )}
        <View style={st.state}>
          <Text style={st.message} accessibilityLiveRegion="polite">
            {message}
          </Text>
          {busy && <ActivityIndicator size="small" color={C.accent} />}
        </View>
      </View>
      {isError ? (
        <RetryText
          text={t(
            'No se pudieron cargar las preferencias. Reintentar',
            'Could not load preferences. Retry',
          )}
          onRetry={refetch}
        />
      ) : (
        <View style={st.list} role="radiogroup">
          <RecycledList
            {...atTop}
            data={options}
            extraData={[preferencias[field], busy]}
            keyExtractor={({ value }) => value}
            keyboardShouldPersistTaps="handled"
            keyboardDismissMode={HIDE_KEYBOARD_ON_DRAG}
            contentContainerStyle={{ paddingHorizontal: 16, paddingBottom: bottom + 16 }}
            ListEmptyComponent={
              <Vacio
                texto={t('Ninguna zona horaria tiene ese nombre.', 'No time zone has that name.')}
              />
            }
            renderItem={({ item }) => (
              <OptionRow
                option={item}
                chosen={item.value === preferencias[field]}
                disabled={busy}
                onChoose={(value) => void choose(value)}
              />
            )}
          />
        </View>
      )}
    </PantallaTaller>
  );
}

type OptionProps = {
  option: Option;
  chosen: boolean;
  disabled: boolean;
  /**
   * Receives the option's `value`, not its label.
   */
  onChoose: (value: string) => void;
};

/**
 * Keeps no state, so the mark moves only when the parent passes a new `chosen`. The `aria-label`
 * makes a screen reader read the label without the "✓", since `aria-checked` already tells that
 * state.
 */
function OptionRow({ option, chosen, disabled, onChoose }: OptionProps) {
  const { st } = useThemeStyles(styles);
  return (
    <Pressable
      role="radio"
      aria-label={option.label}
      aria-checked={chosen}
      disabled={disabled}
      onPress={() => onChoose(option.value)}
      style={({ pressed }) => [st.option, chosen && st.chosen, pressed && st.pressed]}
    >
      <Text style={st.optionText}>{option.label}</Text>
      {chosen && <Text style={st.check}>✓</Text>}
    </Pressable>
  );
}

/**
 * The head's gap of 12 and the top margin of -8 leave 4 points between the status line and what
 * stands above it.
 */
const styles = (C: Tema) =>
  ({
    head: { gap: 12, paddingHorizontal: 16, paddingTop: 4 },
    // The line for status messages has a fixed height, so that the options below it don't move.
    state: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      height: 32,
      marginTop: -8,
    },
    message: { flexShrink: 1, fontSize: 14, fontWeight: '600', color: C.text },
    list: { flex: 1 },
    option: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: 52,
      marginBottom: 8,
      paddingHorizontal: 16,
      borderRadius: 12,
      borderWidth: 1,
      borderColor: C.border,
      backgroundColor: C.card,
    },
    chosen: { borderColor: C.accent },
    pressed: { backgroundColor: C.accentSoft },
    optionText: { flex: 1, fontSize: 16, color: C.text },
    check: { fontSize: 18, fontWeight: '700', color: C.accent },
  }) as const;
