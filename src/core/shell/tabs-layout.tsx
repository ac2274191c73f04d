/*
 * Builds the tab bar and its screens from the `TABS` table. Each entry becomes one `Tabs.Screen`,
 * with its title picked by `t` and its colours taken from the theme. The layout of every screen
 * gives it its own `InFrontProvider` and `Guarded`, so the screens themselves needn't add them.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { Tabs } from 'expo-router/js-tabs';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { FittedText } from '@/core/device/fitted-text';
import { InFrontProvider } from '@/core/navigation/use-in-front';
import { usePreferencias } from '@/core/preferences/use-preferences';
import { useThemeStyles } from '@/core/theme/theme-provider';
import { Guarded } from '@/core/ui/error-boundary';
import type { IconName } from '@/core/ui/icon-name';

/**
 * One row of the `TABS` table. `name` is both the React key and the route name, so it must be
 * unique and match a route beside this layout.
 */
type Tab = {
  name: string;
  /**
   * The order matters: the pair is spread into `t` as its arguments, Spanish first. Both are
   * required, even where they are the same word.
   */
  title: [es: string, en: string];
  icon: IconName;
  /** Hides the screen's button in the tab bar. Other screens link to it. */
  hidden?: boolean;
};

/**
 * The order here is the order of the buttons. Seven screens are listed and two are hidden, which
 * leaves the five labels that share the width. One more visible entry makes each label narrower.
 */
const TABS: Tab[] = [
  { name: 'index', title: ['Feed', 'Feed'], icon: 'home-outline' },
  { name: 'directorio', title: ['Directorio', 'Directory'], icon: 'people-outline' },
  { name: 'cotizar', title: ['Cotizar', 'Cotizar'], icon: 'calculator-outline' },
  { name: 'mensajes', title: ['Mensajes', 'Messages'], icon: 'chatbubbles-outline' },
  { name: 'taller', title: ['Mi taller', 'My workshop'], icon: 'hammer-outline', hidden: true },
  { name: 'ranking', title: ['Ranking', 'Ranking'], icon: 'trophy-outline' },
  {
    name: 'cuenta',
    title: ['Mi cuenta', 'My account'],
    icon: 'person-circle-outline',
    hidden: true,
  },
];

export function TabsLayout() {
  const { C, st } = useThemeStyles(styles);
  const { t } = usePreferencias();
  // The inset at the bottom edge of the window. It is added to the bar's height, so an inset of 34
  // gives 56 + 34 = 90 and the buttons keep their 56.
  const { bottom } = useSafeAreaInsets();

  return (
    <Tabs
      screenLayout={({ children }) => (
        <InFrontProvider>
          <Guarded>{children}</Guarded>
        </InFrontProvider>
      )}
      screenOptions={{
        headerShown: false,
        tabBarActiveTintColor: C.accent,
        tabBarInactiveTintColor: C.muted,
        tabBarStyle: {
          // The default height would cut off the labels.
          height: 56 + bottom,
          backgroundColor: C.bg,
          borderTopColor: C.border,
          elevation: 0,
          shadowOpacity: 0,
        },
        tabBarLabelPosition: 'below-icon',
        // Labels shrink to fit, because five of them share the width at any system font size.
        tabBarLabel: ({ color, children }) => (
          <FittedText style={[st.label, { color }]} maxFontSizeMultiplier={1.3}>
            {children}
          </FittedText>
        ),
      }}
    >
      {TABS.map(({ name, title, icon, hidden }) => (
        <Tabs.Screen
          key={name}
          name={name}
          options={{
            title: t(...title),
            // The same icon serves both states, and only `color` tells the active tab apart. In
            // the next line a visible tab spreads `undefined`, which adds nothing, while a hidden
            // one gets `href: null`: it loses its button but keeps its route.
            tabBarIcon: ({ color, size }) => <Ionicons name={icon} size={size} color={color} />,
            ...(hidden && { href: null }),
          }}
        />
      ))}
    </Tabs>
  );
}

/**
 * Takes no theme, because the label's colour comes from the tab bar. `as const` keeps values such
 * as 'center' as literal types, which the style props require.
 */
const styles = () =>
  ({
    label: {
      alignSelf: 'stretch',
      marginTop: 2,
      fontSize: 11,
      lineHeight: 15,
      fontWeight: '500',
      textAlign: 'center',
    },
  }) as const;
