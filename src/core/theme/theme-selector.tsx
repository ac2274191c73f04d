/*
 * Shows one card for each listed theme and saves the one that the member taps. The saved
 * preference decides which card is marked, so the selector keeps no choice of its own, only the
 * status message. A tap goes through `choose`, which runs the save as a job. While that job runs,
 * its theme id tells the cards which of them shows the spinner, and all of them are disabled.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { ActivityIndicator, Pressable, Text, useWindowDimensions, View } from 'react-native';

import { FittedText } from '@/core/device/fitted-text';
import { usePreferencias } from '@/core/preferences/use-preferences';
import { AppText } from '@/core/ui/app-text';
import { RetryText } from '@/core/ui/retry-text';
import { useJobs } from '@/core/ui/use-jobs';

import { useThemeStyles } from './theme-provider';
import { ThemeSample } from './theme-sample';
import { TEMAS, temaValido, type Tema, type ThemeId } from './themes';

/**
 * The order here is the order of the cards. A theme that is added to `TEMAS` but not to this list
 * gets no card, and the type checker doesn't report it.
 */
const DESCRIPTIONS: [id: ThemeId, es: string, en: string][] = [
  ['original', 'Negro y dorado', 'Black and gold'],
  ['original_light', 'Blanco y dorado', 'White and gold'],
  ['noche', 'Azul noche y oro', 'Midnight and gold'],
  ['industrial', 'Grafito y contraste', 'Graphite and contrast'],
  ['claro', 'Blanco y limpio', 'Clean white'],
  ['editorial', 'Papel y tinta', 'Paper and ink'],
];

/**
 * Lets the member choose the theme of the whole app, which changes at once. An error shows below
 * the cards. If that may be out of view, scroll there in `onFailure`.
 */
export function SelectorTema({ onFailure }: { onFailure?: () => void }) {
  const { C, st } = useThemeStyles(styles);
  const { width, fontScale } = useWindowDimensions();
  const { preferencias, t, guardar, isPending, isError, refetch } = usePreferencias();
  const [message, setMessage] = useState('');
  const { running, run } = useJobs('own theme', ['Apariencia', 'Appearance']);
  // Also true while the preferences are pending, so that no card can be tapped before the current
  // choice is known or during another save.
  const busy = !!running || isPending;
  // A width of 350 dp still gets two columns, while 349 dp or a font scale of 1.31 gets one. Both
  // values come from a hook, so the layout follows a rotation or a new font size.
  const inOneColumn = width < 350 || fontScale > 1.3;

  const choose = async (tema: ThemeId) => {
    // Cleared first, so that an old result doesn't stand next to a new attempt, and so that the
    // same text counts as a change when it is set again.
    setMessage('');
    // Sets the text before it calls `onFailure`, which may scroll to it.
    const tellHere = () => {
      setMessage(t('No se pudo guardar. Inténtalo de nuevo.', 'Could not save. Please try again.'));
      onFailure?.();
    };
    const notSaved = t('No se pudo guardar', 'Could not save');
    const isSaved = await run(tema, () => guardar({ tema }), notSaved, { inline: tellHere });
    // There is no `else`, because the failure text comes from `tellHere`.
    if (isSaved) setMessage(t('Tema guardado', 'Theme saved'));
  };

  // A load error replaces the cards, so nothing can be chosen until a retry succeeds. The saved id
  // passes through `temaValido`, so an unknown one such as `neon` marks the `industrial` card.
  return (
    <View style={st.selector}>
      <View style={st.intro}>
        <View style={st.words}>
          <AppText kind="title">{t('Hazlo tuyo', 'Make it yours')}</AppText>
          <AppText kind="detail">
            {t(
              'Colores, letras y formas para toda la app.',
              'Colors, type and shapes for the whole app.',
            )}
          </AppText>
        </View>
        {busy && <ActivityIndicator size="small" color={C.accent} />}
      </View>
      {isError ? (
        <RetryText
          text={t('No se pudieron cargar los temas. Reintentar', 'Could not load themes. Retry')}
          onRetry={refetch}
        />
      ) : (
        <View style={st.cards} role="radiogroup">
          {DESCRIPTIONS.map(([id, es, en]) => (
            <ThemeCard
              key={id}
              tema={TEMAS[id]}
              description={t(es, en)}
              chosen={id === temaValido(preferencias.tema)}
              disabled={busy}
              saving={id === running}
              wide={inOneColumn}
              onPress={() => void choose(id)}
            />
          ))}
        </View>
      )}
      <Text style={st.message} accessibilityLiveRegion="polite">
        {message}
      </Text>
    </View>
  );
}

type CardProps = {
  tema: Tema;
  description: string;
  chosen: boolean;
  /**
   * True for all the cards at once while the selector is busy, unlike `saving`.
   */
  disabled: boolean;
  /**
   * Whether this theme is being saved. The card shows it too, since the status line may be scrolled
   * out of sight.
   */
  saving: boolean;
  wide: boolean;
  onPress: () => void;
};

function ThemeCard({ tema, description, chosen, disabled, saving, wide, onPress }: CardProps) {
  // These are the styles of the active theme. The card's own `tema` only supplies its name and the
  // sample, so the frames of all the cards match.
  const { C, st } = useThemeStyles(styles);
  // Later styles win: `wide` overrides the card's 48% width and `chosen` its border colour. The
  // spinner is as large as the icon it replaces, so the caption doesn't shift.
  return (
    <Pressable
      role="radio"
      aria-label={`${tema.nombre}, ${description}`}
      aria-checked={chosen}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        st.card,
        wide && st.wide,
        chosen && st.chosen,
        pressed && st.pressed,
      ]}
    >
      <ThemeSample tema={tema} />
      <View style={st.caption}>
        <View style={st.nameLine}>
          <View style={st.words}>
            <FittedText style={st.name}>{tema.nombre}</FittedText>
          </View>
          {saving ? (
            <ActivityIndicator size={20} color={C.accent} />
          ) : (
            <Ionicons
              name={chosen ? 'checkmark-circle' : 'ellipse-outline'}
              size={20}
              color={chosen ? C.accent : C.muted}
              aria-hidden
            />
          )}
        </View>
        <AppText kind="detail">{description}</AppText>
      </View>
    </Pressable>
  );
}

/**
 * Kept outside the components, so that the selector and its cards share one cached result for each
 * theme. Two cards of 48% leave a 4% gap: in 300 dp, 144 + 144 leaves 12. The card's radius of 14
 * is only a starting value, since `themedStyles` replaces radii from 6 to 24, here with 4 in
 * `industrial`.
 */
const styles = (C: Tema) =>
  ({
    selector: { gap: 12 },
    intro: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    words: { flex: 1, gap: 2 },
    cards: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 12 },
    card: {
      width: '48%',
      overflow: 'hidden',
      borderWidth: 2,
      borderColor: C.border,
      borderRadius: 14,
      backgroundColor: C.card,
    },
    wide: { width: '100%' },
    chosen: { borderColor: C.accent },
    pressed: { opacity: 0.75 },
    caption: { paddingHorizontal: 12, paddingVertical: 8 },
    nameLine: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    name: { fontSize: 15, lineHeight: 21, fontWeight: '700', color: C.text },
    // Always rendered, so that screen readers announce its changes.
    message: { minHeight: 20, fontSize: 14, lineHeight: 20, fontWeight: '600', color: C.text },
  }) as const;
