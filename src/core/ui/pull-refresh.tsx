import { useRef, useState } from 'react';
import type { RefreshControlProps } from 'react-native';

import { lookAgain } from '@/core/api/news';
import { RefreshControl } from '@/core/device/refresh-control';
import { useAppTheme } from '@/core/theme/theme-provider';

/** The shortest time that the spinner shows, in ms, so that the pull has a visible effect. */
const MINIMUM_MS = 650;

/** The state of a pull-to-refresh control. A pull while one is running is ignored. */
export function usePullRefresh(action: () => unknown) {
  const running = useRef(false);
  const [refreshing, setRefreshing] = useState(false);

  const onRefresh = async () => {
    if (running.current) return;
    running.current = true;
    setRefreshing(true);
    const minimum = new Promise((resolve) => setTimeout(resolve, MINIMUM_MS));
    const run = async () => action();
    await run().finally(async () => {
      await minimum;
      running.current = false;
      setRefreshing(false);
    });
  };
  return { refreshing, onRefresh };
}

type Props = {
  /** Called on a pull. By default, refetches all data of the screen. */
  actualizar?: () => unknown;
  /** Also shows the spinner during a refresh that wasn't started by a pull. */
  busy?: boolean;
} & Omit<RefreshControlProps, 'refreshing' | 'onRefresh'>;

/** The pull-to-refresh control of a list. The list adds further props to it. */
export function Recargar({ actualizar = lookAgain, busy = false, ...fromTheList }: Props) {
  const C = useAppTheme();
  const { refreshing, onRefresh } = usePullRefresh(actualizar);
  return (
    <RefreshControl
      {...fromTheList}
      refreshing={refreshing || busy}
      // The screen shows fetch errors itself; this control only has the spinner.
      onRefresh={() => void onRefresh().catch(() => undefined)}
      colors={[C.accent]}
      tintColor={C.accent}
      progressBackgroundColor={C.card}
    />
  );
}
