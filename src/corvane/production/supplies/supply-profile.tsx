/*
 * Frames the details of one material or vendor with a header, an edit button and an edit form. One
 * query feeds them all: RecordView passes its answer to the children, while rowOf takes the record
 * out of the same answer for the button and the form. A local flag mounts the form, and the form's
 * onClose clears it.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { HIDE_KEYBOARD_ON_DRAG } from '@/core/device/hide-keyboard-on-drag';
import { KeyboardAwareScrollView } from '@/core/device/keyboard';
import type { Query } from '@/corvane/kit/data/use-query';
import type { Href } from '@/corvane/kit/navigation/router';
import { spacing, tabBarSpace } from '@/corvane/kit/theme/tokens';
import { IconButton } from '@/corvane/kit/ui/icon-button';
import { RecordView } from '@/corvane/kit/ui/record-view';
import { Screen } from '@/corvane/kit/ui/screen';
import { ScreenHeader } from '@/corvane/kit/ui/screen-header';

import type { Supply, SupplyKind } from './supply';

/**
 * Answer and Row are separate types because the response may hold more than the record: the
 * children get the whole answer, the form just the row.
 */
type Props<Answer, Row extends Supply> = {
  kind: SupplyKind<Row>;
  query: Query<Answer>;
  title: string;
  loading: string;
  missing: string;
  fallbackHref: Href;
  /** Extracts the record from the query's data. */
  rowOf: (answer: Answer) => Row;
  /**
   * Called only while editing, so the form mounts anew at each opening and its state starts from
   * the row as it is then.
   */
  renderForm: (row: Row, onClose: () => void) => ReactNode;
  children: (answer: NonNullable<Answer>) => ReactNode;
};

/** The screen around the details of one material or vendor, with a button to edit it. */
export function SupplyProfile<Answer, Row extends Supply>(props: Props<Answer, Row>) {
  const { kind, query, title, fallbackHref, rowOf, renderForm, children } = props;
  const [editing, setEditing] = useState(false);
  // Stays empty until the query has data, which keeps both the edit button and the form off the
  // screen.
  const row = query.data && rowOf(query.data);

  return (
    <Screen>
      <ScreenHeader
        title={title}
        fallbackHref={fallbackHref}
        right={
          !!row?.id && (
            <IconButton
              atEdge
              icon="create-outline"
              label={`Edit ${kind.noun}`}
              onPress={() => setEditing(true)}
            />
          )
        }
      />
      <RecordView query={query} loading={props.loading} missing={props.missing}>
        {(answer) => (
          <KeyboardAwareScrollView
            bottomOffset={spacing.xl}
            keyboardShouldPersistTaps="handled"
            keyboardDismissMode={HIDE_KEYBOARD_ON_DRAG}
            contentContainerStyle={styles.content}
          >
            {children(answer)}
          </KeyboardAwareScrollView>
        )}
      </RecordView>
      {editing && row && renderForm(row, () => setEditing(false))}
    </Screen>
  );
}

const styles = StyleSheet.create({ content: { paddingBottom: tabBarSpace } });
