/*
 * Draws a card that lists a client's quotes or orders, with a button to create another. It works
 * for both kinds because the caller passes in the query and the functions that depend on the kind:
 * `lineOf` turns a row into the texts of its line, and `onOpen` gets the whole row back on a tap.
 */
import type { UseQueryResult } from '@tanstack/react-query';
import { Pressable, View } from 'react-native';

import { lookAgain } from '@/core/api/news';
import { useThemeStyles } from '@/core/theme/theme-provider';
import type { Tema } from '@/core/theme/themes';
import { AppText } from '@/core/ui/app-text';
import { Button } from '@/core/ui/button';
import { Chip, type ChipColors } from '@/core/ui/chip';
import { RetryText } from '@/core/ui/retry-text';
import { Cargando } from '@/core/ui/states';
import { DocumentCard } from '@/workshop/documents/document-card';

type Props<Row> = {
  label: string;
  /** The title of the button that creates a quote or an order. */
  action: string;
  onNew: () => void;
  read: UseQueryResult<Row[]>;
  empty: string;
  /**
   * `onPress` is left out because the card sets it itself, from `onOpen` and the row.
   */
  lineOf: (row: Row) => Omit<LineProps, 'onPress'>;
  onOpen: (row: Row) => void;
};

/** The quotes or the orders of a client. */
export function ClientDocuments<Row extends { id: number }>(props: Props<Row>) {
  const { label, action, onNew, read, empty, lineOf, onOpen } = props;
  // The states can overlap. When a refetch fails, the query keeps its earlier data, so the error
  // text stands above the rows already known. The empty text needs a list that has arrived with no
  // rows, so it stays hidden during the first load and after a first load that failed.
  return (
    <DocumentCard
      label={label}
      action={
        <Button
          small
          kind="quiet"
          title={action}
          style={{ paddingHorizontal: 0 }}
          onPress={onNew}
        />
      }
    >
      {read.isPending && <Cargando />}
      {read.isError && (
        <RetryText
          inLine
          text="No se pudieron cargar. Desliza para reintentar."
          onRetry={lookAgain}
        />
      )}
      {read.data?.length === 0 && <AppText kind="muted">{empty}</AppText>}
      {read.data?.map((row) => (
        <DocumentLine key={row.id} {...lineOf(row)} onPress={() => onOpen(row)} />
      ))}
    </DocumentCard>
  );
}

type LineProps = {
  title: string;
  detail: string;
  /**
   * Without it, the line shows just the two texts.
   */
  chip?: { text: string; colors: ChipColors };
  onPress: () => void;
};

/**
 * The texts take the width that the chip leaves, and a long title is cut after two lines.
 */
function DocumentLine({ title, detail, chip, onPress }: LineProps) {
  const { st } = useThemeStyles(styles);
  return (
    <Pressable
      role="button"
      style={({ pressed }) => [st.line, pressed && st.pressed]}
      onPress={onPress}
    >
      <View style={st.texts}>
        <AppText kind="strong" numberOfLines={2}>
          {title}
        </AppText>
        <AppText kind="detail">{detail}</AppText>
      </View>
      {chip && <Chip text={chip.text} colors={chip.colors} style={st.chip} />}
    </Pressable>
  );
}

const styles = (_: Tema) =>
  ({
    line: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
    pressed: { opacity: 0.6 },
    texts: { flex: 1, gap: 2 },
    chip: { alignSelf: 'center' },
  }) as const;
