/*
 * Joins the button for the current space with the menu that leads to the others. Opening the menu
 * shows the cached list and refreshes it. A choice goes from `SpaceList` to `choose`, which leaves
 * the switch to `switchSpace` and lends it the callbacks for closing the menu and opening the
 * space's screen. The community takes a shorter path, with navigation only. The screen's
 * `negocioId`, not the state of this component, decides which space counts as current.
 */
import Ionicons from '@expo/vector-icons/Ionicons';
import { useQueryClient } from '@tanstack/react-query';
import { useRouter } from 'expo-router';
import { useState } from 'react';
import { ActivityIndicator, Pressable, ScrollView, Text } from 'react-native';

import { useAuth } from '@/core/session/auth-provider';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AnchoredMenu, useAnchoredMenu } from '@/core/ui/anchored-menu';
import { RetryText } from '@/core/ui/retry-text';
import { useOneAtATime } from '@/core/ui/use-one-at-a-time';

import { menuPlace } from './menu-place';
import { SpaceList } from './space-list';
import { SpaceLogo } from './space-logo';
import { switchSpace } from './switch-space';
import { useActiveSpace } from './use-active-space';
import { useSpaces } from './use-spaces';
import type { Workstation } from './workstation';

type Props = {
  /** The id of the space that the screen belongs to. Undefined on the community's screens. */
  negocioId?: number;
  /** A smaller button, for crowded headers. */
  compacto?: boolean;
};

/** Shows the current space, with a menu to switch to another one. */
export function SelectorWorkstation({ negocioId, compacto = false }: Props) {
  const { C, st } = useThemeStyles(styles);
  const router = useRouter();
  const cache = useQueryClient();
  const { user } = useAuth();
  const list = useSpaces();
  // `place` doubles as the open state: the chevron and `aria-expanded` follow it. `control` must
  // stay on the button, because the menu is placed relative to it.
  const { control, place, open, close } = useAnchoredMenu(menuPlace);
  // `switching` disables the business rows and shows the spinner below them while `run` is
  // carrying out a switch.
  const { busy: switching, run } = useOneAtATime();
  // Set when a switch is rejected and cleared when the next one begins, so an old message doesn't
  // stand beside a new attempt.
  const [failed, setFailed] = useState(false);
  useActiveSpace(list.data, negocioId);

  // Undefined on the community's screens, but also while the list is loading or if it lacks the
  // id. The button then shows the app's own name and logo.
  const current = list.data?.find(({ id }) => id === negocioId);
  // A retry after an error counts as reading, so the spinner replaces the error text. A refetch
  // after a success doesn't, so the rows stay in place while the list is refreshed.
  const reading = list.isLoading || (list.isError && list.isFetching);

  // Opens without waiting for the refetch. If that fails, the retry text takes the place of the
  // rows, because `isError` is tested before the data is used.
  const openMenu = () => {
    open();
    void list.refetch();
  };

  const backToTheCommunity = () => {
    close();
    // Go back to the feed if it is in the stack, instead of opening a second one.
    router.dismissTo('/');
  };

  // Choosing the space of this screen only closes the menu: with a `negocioId` of 4, choosing 4
  // starts no switch and opens no second copy of the screen. For another space, the rejection is
  // caught inside `run`, so it ends as the message in the menu and not as an unhandled error.
  const choose = ({ id }: Workstation) => {
    if (id === negocioId) return close();
    return run(async () => {
      setFailed(false);
      await switchSpace({
        space: id,
        userId: user?.id,
        cache,
        closeMenu: close,
        // Pushes, so the present screen stays below and Back returns to it. This differs from the
        // way to the community, which goes back to a feed already in the stack.
        open: (space) => router.push({ pathname: '/negocio/[id]', params: { id: space } }),
      }).catch(() => setFailed(true));
    });
  };

  // The button is drawn as a pill only on the community's screens; `compacto` separately shrinks
  // the logo and the name. During a switch the rows stay visible, with the spinner under the
  // scroll area. The failure text is an alert with a live region, so that screen readers announce
  // it when it appears.
  return (
    <>
      <Pressable
        ref={control}
        role="button"
        aria-label="Cambiar espacio"
        aria-expanded={!!place}
        onPress={openMenu}
        style={({ pressed }) => [
          st.trigger,
          negocioId === undefined && st.pill,
          pressed && st.pressed,
        ]}
      >
        <SpaceLogo space={current} size={compacto ? 28 : 32} />
        <Text style={[st.name, compacto && st.smallName]} numberOfLines={1}>
          {current ? current.company_name : 'Velmora'}
        </Text>
        <Ionicons name={place ? 'chevron-up' : 'chevron-down'} size={16} color={C.muted} />
      </Pressable>

      <AnchoredMenu place={place} onClose={close}>
        <Text style={st.menuLabel}>Tus espacios</Text>
        <ScrollView style={st.list} contentContainerStyle={st.rows}>
          {reading ? (
            <ActivityIndicator style={st.spinner} color={C.accent} />
          ) : list.isError ? (
            <RetryText text="No se pudieron cargar. Reintentar" onRetry={list.refetch} />
          ) : (
            <SpaceList
              spaces={list.data ?? []}
              negocioId={negocioId}
              switching={switching}
              onCommunity={backToTheCommunity}
              onChoose={choose}
            />
          )}
        </ScrollView>
        {switching && <ActivityIndicator style={st.spinner} color={C.accent} />}
        {failed && (
          <Text style={st.failure} role="alert" accessibilityLiveRegion="assertive">
            No se pudo cambiar. Intenta de nuevo.
          </Text>
        )}
      </AnchoredMenu>
    </>
  );
}

/**
 * `list` may shrink but not grow: a short list is as high as its rows, and a long one scrolls when
 * the menu has no more room. In the button, `trigger` and `name` shrink as well, so a long company
 * name is cut to one line before it pushes the chevron out.
 */
const styles = (C: Tema) =>
  ({
    trigger: {
      flexShrink: 1,
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      minHeight: 44,
    },
    pill: {
      paddingLeft: 6,
      paddingRight: 14,
      borderWidth: 1,
      borderColor: C.border,
      borderRadius: 99,
      backgroundColor: C.card,
    },
    pressed: { opacity: 0.6 },
    name: { flexShrink: 1, fontSize: 17, fontWeight: '700', color: C.text },
    smallName: { fontSize: 16, fontWeight: '700' },
    menuLabel: {
      paddingTop: 16,
      paddingHorizontal: 20,
      fontSize: 15,
      fontWeight: '700',
      color: C.text,
    },
    list: { flexGrow: 0, flexShrink: 1 },
    rows: { paddingHorizontal: 8, paddingBottom: 8 },
    spinner: { paddingVertical: 20 },
    failure: {
      paddingVertical: 12,
      paddingHorizontal: 20,
      borderTopWidth: 1,
      borderTopColor: C.border,
      fontSize: 14,
      color: C.text,
    },
  }) as const;
