/*
 * Draws a small, static picture of a workshop screen from the colours, corners and heading font of
 * the theme it is given. The component lays out plain shapes, and the style factory at the end
 * turns the theme into their styles. Only the heading holds real text, in the user's language.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Text, View } from 'react-native';

import { usePreferencias } from '@/core/preferences/use-preferences';

import type { Tema } from './themes';

/** The height at which the sample is drawn before it is scaled down, in dp. */
const HEIGHT = 304;

/**
 * A miniature workshop screen in the given theme. It is drawn in full size and scaled to half, so
 * that corners and letters keep their proportions.
 */
export function ThemeSample({ tema: T }: { tema: Tema }) {
  const { t } = usePreferencias();
  // Calls the factory directly instead of through `useThemeStyles`, which would apply the theme
  // that is active around the sample rather than `T`.
  const st = styles(T);
  // Hidden from screen readers, since the shapes carry no information. The heading ignores the
  // system's font scale and stays on one line, so that it can't outgrow the fixed height.
  return (
    <View style={st.frame} aria-hidden>
      <View style={st.screen}>
        <View style={st.row}>
          <View style={st.mark}>
            <Ionicons name="hammer" size={20} color={T.onAccent} />
          </View>
          <View style={[st.faint, { width: 72 }]} />
          <View style={[st.dot, st.end]} />
        </View>
        <Text style={st.heading} numberOfLines={1} allowFontScaling={false}>
          {t('Mi taller', 'My workshop')}
        </Text>
        <View style={st.row}>
          {[56, 40].map((width) => (
            <View key={width} style={st.box}>
              <View style={[st.faint, { width }]} />
              <View style={[st.bold, { width: width - 12 }]} />
            </View>
          ))}
        </View>
        <View style={[st.row, st.ruled]}>
          <View style={st.dot} />
          <View style={[st.faint, { width: 96 }]} />
          <Ionicons name="chevron-forward" size={20} color={T.muted} style={st.end} />
        </View>
        <View style={st.button}>
          <Ionicons name="add" size={24} color={T.onAccent} />
          <View style={st.buttonText} />
        </View>
      </View>
    </View>
  );
}

/**
 * A transform doesn't change the space that a view takes up in the layout, so `frame` sets the
 * final height itself: 304 / 2 = 152 dp. `screen` is 200% wide and 304 dp high, which at scale 0.5
 * fills the frame exactly, provided that it shrinks towards the top left corner. Change `HEIGHT`
 * rather than one of the two heights. The radius of `mark` is capped at 10, because the 22 of
 * `claro` would turn a 36 dp square into a circle.
 */
const styles = (T: Tema) =>
  ({
    frame: { height: HEIGHT / 2, overflow: 'hidden' },
    screen: {
      width: '200%',
      height: HEIGHT,
      justifyContent: 'space-between',
      padding: 20,
      backgroundColor: T.bg,
      transform: [{ scale: 0.5 }],
      transformOrigin: 'top left',
    },
    row: { flexDirection: 'row', alignItems: 'center', gap: 14 },
    end: { marginLeft: 'auto' },
    mark: {
      width: 36,
      height: 36,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: Math.min(T.radius, 10),
      backgroundColor: T.accent,
    },
    dot: { width: 20, height: 20, borderRadius: 10, backgroundColor: T.accentSoft },
    faint: { height: 8, borderRadius: 4, backgroundColor: T.muted, opacity: 0.5 },
    bold: { height: 12, borderRadius: 6, backgroundColor: T.text },
    heading: {
      fontFamily: T.headingFont,
      fontWeight: T.headingWeight,
      fontSize: T.titleSize,
      lineHeight: 42,
      color: T.text,
    },
    box: {
      flex: 1,
      gap: 10,
      paddingHorizontal: 18,
      paddingVertical: 14,
      borderWidth: 2,
      borderColor: T.border,
      borderRadius: T.radius,
      backgroundColor: T.card,
    },
    ruled: { paddingTop: 14, borderTopWidth: 2, borderTopColor: T.border },
    button: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: 8,
      height: 44,
      borderRadius: T.buttonRadius,
      backgroundColor: T.accent,
    },
    buttonText: { width: 64, height: 8, borderRadius: 4, backgroundColor: T.onAccent },
  }) as const;
