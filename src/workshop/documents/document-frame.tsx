/*
 * The caller supplies the document's texts, its sections and a list of actions; the frame lays
 * them out and runs the actions as jobs. One `busy` flag covers them all, so a second action can't
 * start while one is running. The caller's query also gates the buttons: they wait for the first
 * data and stay disabled after a failed fetch, even if older data is on screen. A background
 * refetch leaves them enabled.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import type { ReactNode } from 'react';
import { ActivityIndicator, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { lookAgain } from '@/core/api/news';
import { FittedText } from '@/core/device/fitted-text';
import { useBackAction } from '@/core/device/use-back-action';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { Chip } from '@/core/ui/chip';
import { Recargar } from '@/core/ui/pull-refresh';
import { RetryText } from '@/core/ui/retry-text';
import { ScreenBar } from '@/core/ui/screen-bar';
import { useJobs } from '@/core/ui/use-jobs';
import { dinero } from '@/workshop/records/money';

type DocumentAction = {
  /**
   * Also serves as the React key and the job's name, so it must be unique among a document's
   * actions.
   */
  title: string;
  primary?: boolean;
  /**
   * Should return its promise if it works asynchronously, because the buttons are enabled again
   * when that promise settles.
   */
  run: () => unknown;
};

type Props = {
  /** The document's name, such as "Orden #512". */
  name: string;
  onBack: () => void;
  /** A control in the title bar, next to the name. */
  control?: ReactNode;
  /**
   * If it is missing or empty, no chip is shown.
   */
  status?: string;
  title: string;
  /**
   * Passed on unformatted: `dinero` makes the text from a number, a text or null.
   */
  total: number | string | null;
  /** The document's query. The actions are disabled while it is pending or has failed. */
  read: Pick<UseQueryResult, 'isPending' | 'isError'>;
  /**
   * Callers can write `condition && { … }`: false and undefined entries are skipped.
   */
  actions: (DocumentAction | false | undefined)[];
  /**
   * The document's own sections, placed between the total and the buttons.
   */
  children: ReactNode;
};

/**
 * The layout shared by quotes and orders: the title bar, the title with the total, and the buttons.
 */
export function DocumentFrame(props: Props) {
  const { name, onBack, control, status, title, total, read, actions, children } = props;
  const { C, st } = useThemeStyles(styles);
  const { top, bottom } = useSafeAreaInsets();
  const { busy, run } = useJobs(name, name);
  // Takes the same callback as the title bar, so both ways back do the same.
  useBackAction(onBack);

  // The async wrapper turns an error thrown directly by `run` into a rejected promise, so
  // immediate and later failures are reported in the same way.
  const start = (action: DocumentAction) =>
    run(action.title, async () => action.run(), 'No se pudo completar', {
      // Gives the same advice for every failure, whatever its cause.
      whyNot: () => 'Revisa la conexión y los datos del documento.',
    });

  return (
    <View style={[st.screen, { paddingTop: top }]}>
      <ScreenBar title={name} onBack={onBack}>
        {control}
      </ScreenBar>
      <ScrollView
        contentContainerStyle={[st.content, { paddingBottom: bottom + 24 }]}
        refreshControl={<Recargar />}
      >
        <View style={st.summary}>
          {!!status && <Chip text={status} />}
          <AppText kind="pageTitle">{title}</AppText>
          <View style={st.totalLine}>
            <FittedText style={st.totalTitle}>{dinero(total)}</FittedText>
            {read.isPending && <ActivityIndicator color={C.accent} />}
          </View>
        </View>
        {read.isError && (
          <RetryText
            inLine
            text="No se pudo actualizar el documento. Desliza hacia abajo para reintentar."
            onRetry={lookAgain}
          />
        )}
        {children}
        <View style={st.actions}>
          {busy && (
            <AppText kind="muted" style={st.busy} accessibilityLiveRegion="polite">
              Preparando…
            </AppText>
          )}
          {actions.map(
            (action) =>
              action && (
                <Button
                  key={action.title}
                  title={action.title}
                  kind={action.primary ? 'primary' : 'secondary'}
                  disabled={busy || read.isPending || read.isError}
                  // The buttons are disabled during the first fetch, but not dimmed, since it is
                  // brief.
                  style={read.isPending && st.plain}
                  onPress={() => void start(action)}
                />
              ),
          )}
        </View>
      </ScrollView>
    </View>
  );
}

/**
 * The total follows the theme's title size: a size of 24 gives 32 for the text and 40 for its
 * line. `plain` sets full opacity to cancel the button's dimming while the first data is on its
 * way.
 */
const styles = (C: Tema) =>
  ({
    screen: { flex: 1, backgroundColor: C.bg },
    content: { gap: 16, padding: 16 },
    summary: { gap: 6 },
    totalLine: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    totalTitle: {
      flex: 1,
      fontSize: C.titleSize + 8,
      lineHeight: (C.titleSize + 8) * 1.25,
      color: C.text,
    },
    actions: { gap: 10 },
    busy: { textAlign: 'center' },
    plain: { opacity: 1 },
  }) as const;
